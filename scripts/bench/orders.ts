import { sandboxConfig } from '../../sandbox/config.ts'
import type { World } from '../../sandbox/types.ts'
import { mergeData } from '../../sandbox/world/index.ts'
import { withProbe } from './probes.ts'

export type OrdersResult = {
  /** Making our records of 250 orders, as a multiple of reading their answer as JSON. */
  toParse: number
  /** The time for 1,000 orders, as a multiple of that for 250. */
  growth: number
}

const kCount = 1000
/** A customer without orders of her own. */
const kCustomer = 7009
const variants = [10101, 10201, 10301, 10501, 11201, 11701, 11901]

/** Orders with everything that an order can have. */
const orders = () =>
  Array.from({ length: kCount }, (_, index) => ({
    id: 50_001 + index,
    customer: kCustomer,
    placedAt: new Date(Date.now() - (kCount - index) * 3_600_000).toISOString(),
    code: 'SAVE10',
    credit: 10,
    shipping: 5,
    tax: 8,
    card: { method: 'Visa', lastFour: '4242' },
    lines: [0, 1, 2].map((line) => ({
      variant: variants[(index + line) % variants.length],
      quantity: line + 1,
      tracking: `${index}-${line}`,
    })),
  }))

function signIn(world: World) {
  const token = 'bench'
  world.customerTokens.set(token, { customer: kCustomer, expiresAt: '2999-01-01T00:00:00Z' })
  return token
}

/** How much the records of orders cost beside reading the answer that they are made of. */
export const benchOrders = (): Promise<OrdersResult> =>
  withProbe('orders', async (page, { port, world }) => {
    mergeData(world, { orders: orders() })
    const { SHOPIFY_URL, SHOPIFY_API_VERSION, SHOPIFY_ACCESS_TOKEN } = sandboxConfig(port)
    const headers = {
      'Content-Type': 'application/json',
      'X-Shopify-Storefront-Access-Token': SHOPIFY_ACCESS_TOKEN!,
    }
    return page.evaluate((values) => (globalThis as any).measureOrders(...values), [
      `${SHOPIFY_URL}/api/${SHOPIFY_API_VERSION}/graphql.json`,
      headers,
      signIn(world),
    ] as const)
  })
