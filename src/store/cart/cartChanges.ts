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

/**
 * The service joins two lines of one variant. Of a line that may have gone by that: the variant, and how many of it there
 * were. The shopper goes on with the line when the answer got lost or there were too few.
 */
const joinedLines = new Map<string, { variantId?: string; others: number }>()

/**
 * Gives a line another quantity. Where it has another variant than the one that is named, it gets that too. Of a line that
 * is gone nothing is left to be changed.
 */
export function lineUpdate(lineId: string, quantity: number, variantId?: string): GoodsRequest {
  let wanted = variantId
  let others = 0
  let isExchange = false
  return {
    async send(cart) {
      const line = findLine(cart, lineId)
      wanted = variantId ?? line?.variant?.id
      isExchange = line?.variant?.id !== wanted
      others = countOf(cart, wanted) - (line && !isExchange ? line.quantity : 0)
      const other = isExchange && cart.items.find(({ variant }) => variant?.id === wanted)
      if (!line) {
        const joined = joinedLines.get(lineId)
        if (!other || !joined || joined.variantId !== wanted) return cart
        others = joined.others
        return shopifyDataSource.updateCartItemQty(other.itemId, others + quantity)
      }
      if (other) joinedLines.set(lineId, { variantId: wanted, others })
      settleDoubt(wanted)
      return variantId && isExchange
        ? shopifyDataSource.replaceCartItem(line.itemId, variantId, quantity)
        : shopifyDataSource.updateCartItemQty(line.itemId, quantity)
    },
    isDone(before, after) {
      const line = findLine(after, lineId)
      if (line?.quantity === quantity && line.variant?.id === wanted) return true
      // The service cuts a quantity to the stock, and joins two lines of one variant.
      const gain = countOf(after, wanted) - countOf(before, wanted)
      return isExchange ? gain > 0 : gain !== 0
    },
    countReceived: (after) => countOf(after, wanted) - others,
  }
}
