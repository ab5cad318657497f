import { shopifyDataSource } from '@/services/shopify'
import { type CartRecord, KvoError, type ProductRecord } from '@/types'
import { type CartChange, findLine } from './cartKeeper'

const countOf = ({ items }: CartRecord, variantId?: string) =>
  items.reduce((sum, { variant, quantity }) => sum + (variant?.id === variantId ? quantity : 0), 0)

export const addition = (variantId: string, quantity: number, product?: ProductRecord): CartChange => ({
  async send(cart, shown) {
    // Pieces that the shopper has not seen yet come from an earlier try that was told as failed.
    const missing = quantity - Math.max(countOf(cart, variantId) - countOf(shown, variantId), 0)
    return missing > 0 ? shopifyDataSource.addToCart(variantId, missing, product) : cart
  },
  isDone: (before, after) => countOf(after, variantId) > countOf(before, variantId),
})

export const removal = (lineId: string): CartChange => ({
  async send(cart) {
    const line = findLine(cart, lineId)
    return line ? shopifyDataSource.removeCartItem(line.itemId) : cart
  },
  isDone: (_before, after) => !findLine(after, lineId),
})

/** Gives a line another quantity and, when one is named, another variant. */
export function lineUpdate(lineId: string, quantity: number, variantId?: string): CartChange {
  const isDone: CartChange['isDone'] = (before, after) => {
    const line = findLine(after, lineId)
    const wanted = variantId ?? line?.variant?.id
    if (line?.quantity === quantity && line.variant?.id === wanted) return true
    // The service cuts a quantity to the stock, and joins two lines of one variant.
    const gain = countOf(after, wanted) - countOf(before, wanted)
    return variantId ? gain > 0 : line !== undefined && gain !== 0
  }
  return {
    async send(cart, shown) {
      const line = findLine(cart, lineId)
      if (!line) {
        if (isDone(shown, cart)) return cart
        throw new KvoError('lineUpdate', { message: 'The line has left the cart' })
      }
      return variantId
        ? shopifyDataSource.replaceCartItem(line.itemId, variantId, quantity)
        : shopifyDataSource.updateCartItemQty(line.itemId, quantity)
    },
    isDone,
  }
}
