import { shopifyDataSource } from '@/services/shopify'
import type { CartItemRecord, CartRecord } from '@/types'
import { createQueue } from '@/utils/async'
import { reportError } from '@/utils/errors'

const kEmpty: CartRecord = { items: [] }

/** The cart as the service last gave it. */
let lastCart = kEmpty
const queue = createQueue()

const lineRequest = ({ inventory, variant, product, quantity }: CartItemRecord) =>
  inventory?.orderable && variant ? [{ variantId: variant.id, product, quantity }] : []

/**
 * Runs a piece of work that gives the cart. The service drops carts that lie too long, and then answers with another
 * one: what the shopper had put into the old cart is put into that one.
 */
export const keepLines = (work: () => Promise<CartRecord>): Promise<CartRecord> =>
  queue(async () => {
    const cart = await work()
    const lost = cart.id === lastCart.id ? [] : lastCart.items.flatMap(lineRequest)
    try {
      lastCart = lost.length > 0 ? await shopifyDataSource.restoreCart(lost, cart.id) : cart
      return lastCart
    } catch (error) {
      if (!cart.id) throw error
      reportError(error) // the next change tries again
      return cart
    }
  })

/** By which the line is found again in another cart. */
export const variantOfLine = (lineId: string) =>
  lastCart.items.find(({ itemId }) => itemId === lineId)?.variant?.id

/** The cart has served: nothing of it comes back. */
export const forgetLines = (work: () => Promise<CartRecord>): Promise<CartRecord> =>
  queue(async () => {
    lastCart = kEmpty
    return work()
  })

/** The cart goes to the checkout. Should the service drop it now, that was an order, unless it is seen again before. */
export function expectOrder() {
  lastCart = { ...lastCart, items: [] }
}
