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

/** Milliseconds for reading the answers, and then for making our records of the orders in them. */
function time(histories: string[][]) {
  const start = performance.now()
  const answers = histories.map(ordersOf)
  const parsed = performance.now()
  answers.map((orders) => orders.map((node) => order(node, 'Ada')))
  const end = performance.now()
  return { parse: parsed - start, normalize: end - parsed }
}

/**
 * The usual one of several runs, each with fresh answers, as the app has. What is compared is done back to back, since other
 * work on the machine, a fuller memory and faster code come and go.
 */
function usual(run: () => number) {
  const values = Array.from({ length: kRuns }, run)
  return values.sort((one, other) => one - other)[kRuns / 2]!
}

/** Asks for all orders of a customer, 250 at a time, and measures with each answer alone and with all at once. */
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
  const parts = pages.map((page) => [page])
  return {
    toParse: usual(() => {
      const { normalize, parse } = time(parts)
      return normalize / parse
    }),
    // The same orders both times: a browser's clock is too coarse for one part.
    growth: usual(() => (parts.length * time([pages]).normalize) / time(parts).normalize),
  }
}

Object.assign(globalThis, { measureOrders })
