import { order } from '@/services/shopify/normalizers/order'
import {
  CustomerOrderHistoryDocument,
  type CustomerOrderHistoryQuery,
} from '@/services/shopify/sdk/generated/graphql'

// Runs in the browser, put there by `orders.ts`.

type Page = { data: CustomerOrderHistoryQuery }
const ordersOf = (pages: string[]) =>
  pages
    .map((page): Page => JSON.parse(page))
    .flatMap(({ data }) => data.customer?.orders.edges.map(({ node }) => node) ?? [])

const kRuns = 100

/**
 * Milliseconds for reading the answers, and then for making our records of the orders in them. Each run has
 * fresh answers, as the app has. Other work on the machine only adds to a time, so the least one counts. Of several
 * histories, a browser's coarse clock times the sum.
 */
function measure(histories: string[][]) {
  const least = { orders: 0, parse: Number.POSITIVE_INFINITY, normalize: Number.POSITIVE_INFINITY }
  for (let run = 0; run < kRuns; run += 1) {
    const start = performance.now()
    const answers = histories.map(ordersOf)
    const parsed = performance.now()
    const records = answers.map((orders) => orders.map((node) => order(node, 'Ada')))
    const end = performance.now()
    least.orders = records[0]!.length
    least.parse = Math.min(least.parse, (parsed - start) / histories.length)
    least.normalize = Math.min(least.normalize, (end - parsed) / histories.length)
  }
  return least
}

/** Asks for all orders of a customer, 250 at a time, and measures with each answer alone and with all. */
async function measureOrders(url: string, headers: Record<string, string>, customerAccessToken: string) {
  const pages: string[] = []
  const switches = { includeInventory: true, includeProductTags: true, includeStoreAvailability: true }
  for (let after: string | undefined, isLast = false; !isLast; ) {
    const variables = { customerAccessToken, first: 250, after, ...switches }
    const body = JSON.stringify({ query: CustomerOrderHistoryDocument.toString(), variables })
    const page = await (await fetch(url, { method: 'POST', headers, body })).text()
    pages.push(page)
    const { customer } = (JSON.parse(page) as Page).data
    after = customer?.orders.edges.at(-1)?.cursor
    isLast = !customer?.orders.pageInfo.hasNextPage
  }
  return [measure(pages.map((page) => [page])), measure([pages])] as const
}

Object.assign(globalThis, { measureOrders })
