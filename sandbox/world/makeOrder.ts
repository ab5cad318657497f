/*
 * Completes a sparse order entry, taking email, prices and return rules from the world, so
 * customers and products must be there first.
 */
import type { Order, OrderLine, World } from '../types.ts'
import { findVariant, traits } from './products.ts'

export type OrderEntry = Partial<Omit<Order, 'lines'>> & {
  id: number
  lines?: (Partial<OrderLine> & { variant: number })[]
}

const kCanvasTote = 10401
const kReturnTime = 30 * 86_400_000

export function makeOrder(entry: OrderEntry, world: World, now: Date): Order {
  const { customer = 7001, placedAt = now.toISOString(), lines = [{ variant: kCanvasTote }] } = entry
  return {
    customer,
    email: world.customers.get(customer)?.email,
    credit: 0,
    shipping: 0,
    tax: 0,
    returnUntil: new Date(Date.parse(placedAt) + kReturnTime).toISOString(),
    ...entry,
    placedAt,
    lines: lines.map((line) => {
      // An unknown variant is no error: its line costs 0 and is not a final sale, unless the line
      // itself says otherwise.
      const found = findVariant(world, line.variant)
      return {
        quantity: 1,
        price: found?.variant.price ?? 0,
        finalSale: found ? !traits(found.product).returnable : false,
        ...line,
      }
    }),
  }
}
