import type { Cart, Order, OrderLine, World } from '../types.ts'
import { findVariant } from '../world/products.ts'
import { discountsOf } from './promotions.ts'

// Sums are made in cents, so that they come out even.
const toCents = (dollars: number) => Math.round(dollars * 100)
const toDollars = (cents: number) => cents / 100

const percentages: Record<string, number> = { SAVE10: 10, SAVE20: 20 }
const kTaxPercentage = 8

/** What a code takes off, in percent; 0 for any that the shop does not know. */
export const codePercentage = (code = '') => percentages[code.toUpperCase()] ?? 0

/** Codes do not add up: the best one counts. */
export const bestCode = (codes: string[]): string | undefined =>
  codes.reduce<string | undefined>(
    (best, code) => (codePercentage(code) > codePercentage(best) ? code : best),
    undefined,
  )

const percentOf = (cents: number, percentage: number) => Math.round((cents * percentage) / 100)

type Priced = Pick<OrderLine, 'price' | 'quantity' | 'discounts'>

const lineCents = ({ price, quantity, discounts = [] }: Priced) =>
  discounts.reduce((left, { amount }) => left - toCents(amount), toCents(price)) * quantity

/** What all pieces of a line cost after its own discounts. */
export const lineTotal = (line: Priced) => toDollars(lineCents(line))

/** The lines as they would be ordered now. A variant that left the shop leaves the cart. */
export const pricedLines = (world: World, { lines, customer }: Cart) =>
  lines.flatMap((line) => {
    const found = findVariant(world, line.variant)
    if (!found) return []
    const { price } = found.variant
    return { ...line, found, price, discounts: discountsOf(found.product, price, customer !== undefined) }
  })

export type Totals = {
  /** All lines after their own discounts, before any code */
  subtotal: number
  discount: number
  /** Null until it is known where the parcel goes. */
  tax: number | null
  total: number
}

/** What a cart costs, in dollars. */
export function cartTotals(
  world: World,
  cart: Cart,
  { codes = cart.codes, taxed = hasDefaultAddress(world, cart) } = {},
): Totals {
  const subtotal = pricedLines(world, cart).reduce((sum, line) => sum + lineCents(line), 0)
  const discount = percentOf(subtotal, codePercentage(bestCode(codes)))
  const tax = taxed ? percentOf(subtotal, kTaxPercentage) : null
  return {
    subtotal: toDollars(subtotal),
    discount: toDollars(discount),
    tax: tax === null ? null : toDollars(tax),
    total: toDollars(subtotal - discount + (tax ?? 0)),
  }
}

const hasDefaultAddress = (world: World, cart: Cart) =>
  world.customers.get(cart.customer ?? 0)?.addresses.some((address) => address.preferred) ?? false

/** What an order came to, in dollars; the code's discount also as the part of each line. */
export function orderTotals(order: Order) {
  const lines = order.lines.map(lineCents)
  const full = lines.reduce((sum, line) => sum + line, 0)
  const discount = percentOf(full, codePercentage(order.code))
  let left = discount
  const lineDiscounts = lines.map((line, index) => {
    const part = index === lines.length - 1 ? left : Math.round((discount * line) / (full || 1))
    left -= part
    return toDollars(part)
  })
  const subtotal = full - discount
  return {
    /** After the code */
    subtotal: toDollars(subtotal),
    discount: toDollars(discount),
    lineDiscounts,
    /** Before the rewards credit */
    total: toDollars(subtotal + toCents(order.shipping) + toCents(order.tax)),
  }
}
