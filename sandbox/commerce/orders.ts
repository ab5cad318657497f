import type { Cart, Customer, Order, World } from '../types.ts'
import { nextNumber } from '../world/index.ts'
import { makeOrder } from '../world/makeOrder.ts'
import { findVariant, fullTitle, traits } from '../world/products.ts'
import { purchasePoints } from './points.ts'
import { bestCode, cartTotals, lineTotal, orderTotals, pricedLines } from './totals.ts'

/** Points that one dollar of credit costs. */
const kPointsPerDollar = 50

/** The cart whose checkout address ends in `key`. */
export const cartByKey = (world: World, key: string): Cart | undefined =>
  [...world.carts.values()].find((cart) => cart.key === key)

/** The brands in a cart that do not ship to a state ("NY"), each once. */
export const restrictedBrands = (world: World, cart: Cart, state: string): string[] => [
  ...new Set(
    cart.lines.flatMap((line) => {
      const product = findVariant(world, line.variant)?.product
      return product && traits(product).noShipping.includes(state.toUpperCase()) ? [product.brand] : []
    }),
  ),
]

type Terms = {
  /** The customer who orders, by number; without one the cart's, if it has one. */
  customer?: number
  /** The discount codes; without them those of the cart. */
  codes?: string[]
  /** The rewards credit to spend, in dollars. */
  credit?: number
  /** Where the confirmation goes; without it to the customer. */
  email?: string
}

/**
 * Turns a cart into an order: it stands in the customer's history, its pieces leave the stock, points are
 * earned and spent, and the cart is gone. An order without a customer belongs to number 0.
 */
export function placeOrder(
  world: World,
  cart: Cart,
  { customer: number = cart.customer ?? 0, codes = cart.codes, credit = 0, email }: Terms = {},
): Order {
  const now = new Date()
  const order = makeOrder(
    {
      id: nextNumber(world, 'orders'),
      customer: number,
      lines: pricedLines(world, cart).map(({ variant, quantity, price, discounts }) => ({
        variant,
        quantity,
        price,
        discounts,
      })),
      code: bestCode(codes),
      credit,
      ...(email && { email }),
      tax: cartTotals(world, cart, { codes, taxed: true }).tax ?? 0,
    },
    world,
    now,
  )
  world.orders.set(order.id, order)
  world.carts.delete(cart.id)
  for (const { variant, quantity } of order.lines) {
    const found = findVariant(world, variant)
    if (found) found.variant.stock = Math.max(0, found.variant.stock - quantity)
  }
  world.revision += 1 // what is sold out has changed

  const customer = world.customers.get(number)
  if (customer?.member && !customer.optedOut) settlePoints(world, customer, order)
  return order
}

function settlePoints(world: World, customer: Customer, order: Order) {
  const earned = purchasePoints(world, orderTotals(order).subtotal)
  const createdTime = order.placedAt
  const add = (event: { points: number; name: string; activityId: string }, products: unknown[] = []) => {
    customer.points += event.points
    customer.events.unshift({
      ...event,
      orderId: `${order.id}`,
      createdTime,
      approvedTime: createdTime,
      additionalData: { products },
    })
  }

  if (order.credit > 0) {
    const points = -order.credit * kPointsPerDollar
    add({ points, name: `$${order.credit} reward`, activityId: 'redeemed_reward' })
    customer.rewards = customer.rewards?.filter((reward) => reward.numericRewardValue !== order.credit)
  }
  const products = order.lines.flatMap((line) => {
    const product = findVariant(world, line.variant)?.product
    const points = purchasePoints(world, lineTotal(line))
    return product ? [{ points, title: product.title, name: fullTitle(product) }] : []
  })
  add({ points: earned, name: 'Purchase', activityId: 'made_a_purchase' }, products)
}
