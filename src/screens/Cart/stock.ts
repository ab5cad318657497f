import type { CartItemRecord } from '@/types'

export const isOutOfStock = ({ inventory }: CartItemRecord) => !inventory?.orderable

/** How many there are, when that is less than the line asks for: no checkout would take it. */
export function findShortage({ variant, quantity }: CartItemRecord) {
  const stock = variant?.inventory?.stock
  return stock !== undefined && stock < quantity ? stock : undefined
}

const byStock = (one: CartItemRecord, other: CartItemRecord) =>
  Number(isOutOfStock(one)) - Number(isOutOfStock(other))

/** What can be bought comes first. Sorts the given list itself. */
export const sortCartItemsByInStock = (lines: CartItemRecord[]) => lines.sort(byStock)

/** What has to go before the checkout comes first. */
export const sortCartItemsByOutOfStock = (lines: readonly CartItemRecord[]) =>
  [...lines].sort((one, other) => byStock(other, one))

export const hasOutOfStockItems = (lines: readonly CartItemRecord[] = []) => lines.some(isOutOfStock)
