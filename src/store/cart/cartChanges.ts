import { shopifyDataSource } from '@/services/shopify'
import { type CartRecord, KvoError, type ProductRecord } from '@/types'
import { type CartChange, findLine } from './cartKeeper'

/** A change that asks for pieces, of which the service may have fewer. */
export type GoodsRequest = CartChange & {
  /** How many of them the cart has got. */
  countReceived(after: CartRecord): number
}

const countOf = ({ items }: CartRecord, variantId?: string) =>
  items.reduce((sum, { variant, quantity }) => sum + (variant?.id === variantId ? quantity : 0), 0)

export function addition(variantId: string, quantity: number, product?: ProductRecord): GoodsRequest {
  let others = 0
  return {
    async send(cart, shown) {
      // Pieces that the shopper has not seen yet come from an earlier try that was told as failed.
      others = Math.min(countOf(cart, variantId), countOf(shown, variantId))
      const missing = quantity - (countOf(cart, variantId) - others)
      return missing > 0 ? shopifyDataSource.addToCart(variantId, missing, product) : cart
    },
    isDone: (before, after) => countOf(after, variantId) > countOf(before, variantId),
    countReceived: (after) => countOf(after, variantId) - others,
  }
}

export const removal = (lineId: string): CartChange => ({
  async send(cart) {
    const line = findLine(cart, lineId)
    return line ? shopifyDataSource.removeCartItem(line.itemId) : cart
  },
  isDone: (_before, after) => !findLine(after, lineId),
})

/** Gives a line another quantity and, when one is named, another variant. */
export function lineUpdate(lineId: string, quantity: number, variantId?: string): GoodsRequest {
  let wanted = variantId
  let others = 0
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
      wanted = variantId ?? line.variant?.id
      others = countOf(cart, wanted) - (line.variant?.id === wanted ? line.quantity : 0)
      return variantId
        ? shopifyDataSource.replaceCartItem(line.itemId, variantId, quantity)
        : shopifyDataSource.updateCartItemQty(line.itemId, quantity)
    },
    isDone,
    countReceived: (after) => countOf(after, wanted) - others,
  }
}
