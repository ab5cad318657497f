import { shopifyDataSource } from '@/services/shopify'
import type { CartRecord, ProductRecord } from '@/types'
import { type CartChange, findLine } from './cartKeeper'
import { countOf, settleDoubt } from './doubts'

/** A change that asks for pieces, of which the service may have fewer. */
export type GoodsRequest = CartChange & {
  /** How many of them the cart has got. */
  countReceived(after: CartRecord): number
}

export function addition(variantId: string, quantity: number, product?: ProductRecord): GoodsRequest {
  let others = 0
  return {
    addedId: variantId,
    async send(cart, seen) {
      // Pieces that the shopper does not know of come from an earlier try that was told as failed.
      others = Math.min(countOf(cart, variantId), seen)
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
  /** It was ordered, or removed in another tab: nothing is left to be changed. */
  let isGone = false
  return {
    async send(cart) {
      const line = findLine(cart, lineId)
      isGone = !line
      if (!line) return cart
      wanted = variantId ?? line.variant?.id
      others = countOf(cart, wanted) - (line.variant?.id === wanted ? line.quantity : 0)
      settleDoubt(wanted)
      return variantId
        ? shopifyDataSource.replaceCartItem(line.itemId, variantId, quantity)
        : shopifyDataSource.updateCartItemQty(line.itemId, quantity)
    },
    isDone(before, after) {
      const line = findLine(after, lineId)
      if (line?.quantity === quantity && line.variant?.id === wanted) return true
      // The service cuts a quantity to the stock, and joins two lines of one variant.
      const gain = countOf(after, wanted) - countOf(before, wanted)
      isGone = !line && gain <= 0
      return isGone || (variantId ? gain > 0 : gain !== 0)
    },
    countReceived: (after) => (isGone ? quantity : countOf(after, wanted) - others),
  }
}
