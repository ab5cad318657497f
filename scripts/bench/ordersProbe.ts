import { order } from '@/services/shopify/normalizers/order'
import {
  CustomerOrderHistoryDocument,
  type CustomerOrderHistoryQuery,
} from '@/services/shopify/sdk/generated/graphql'
import { timeOf } from './timeOf'

// Runs in the browser, put there by `orders.ts`.

type Page = { data: CustomerOrderHistoryQuery }
const ordersOf = (pages: string[]) =>
  pages
    .map((page): Page => JSON.parse(page))
    .flatMap(({ data }) => data.customer?.orders.edges.map(({ node }) => node) ?? [])

function measure(pages: string[]) {
  const orders = ordersOf(pages)
  return {
    orders: orders.length,
    parse: timeOf(() => pages.map((page) => JSON.parse(page))),
    normalize: timeOf(() => orders.map((node) => order(node, 'Ada'))),
  }
}

/** Asks for all orders of a customer, 250 at a time, and measures with the first answer and with all. */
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
  return [measure(pages.slice(0, 1)), measure(pages)] as const
}

Object.assign(globalThis, { measureOrders })
