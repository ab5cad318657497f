/**
 * "Something went wrong!" invites to press again, though what was to be added may be in the cart by then. So for a minute
 * after such a failure the same wish counts as the same, whatever the cart has shown since.
 */
import { shopifyDataSource } from '@/services/shopify'
import type { CartRecord } from '@/types'
import { reportError } from '@/utils/errors'
import type { CartDoubts } from '@/utils/persistentStorage'

const kRepeatTime = 60_000

const { persistentStorage } = shopifyDataSource
const doubts: CartDoubts = {}
let recalled: Promise<unknown> | undefined

/** They outlast the run of the app: a shopper who is told of a failure may well load the page anew. */
export function recallDoubts() {
  recalled ??= persistentStorage.getCartDoubts().then((stored) => Object.assign(doubts, stored), reportError)
  return recalled
}

const keepDoubts = () => void persistentStorage.setCartDoubts(doubts).catch(reportError)

export const countOf = (cart: CartRecord | undefined, variantId?: string) =>
  (cart?.items ?? []).reduce(
    (sum, { variant, quantity }) => sum + (variant?.id === variantId ? quantity : 0),
    0,
  )

export function findDoubt(variantId = '') {
  const doubt = doubts[variantId]
  return doubt && Date.now() - doubt.at < kRepeatTime ? doubt : undefined
}

export function raiseDoubt(variantId: string, seen: number) {
  const doubt = { at: Date.now(), seen }
  doubts[variantId] = doubt
  keepDoubts()
  return doubt
}

/** The shopper knows how many pieces there are. */
export function settleDoubt(variantId = '') {
  if (!doubts[variantId]) return
  delete doubts[variantId]
  keepDoubts()
}

/** The pieces that have come by a failed addition: whoever asks for more of them means these. */
export function countUnseen(cart?: CartRecord, variantId?: string) {
  const doubt = findDoubt(variantId)
  return doubt ? Math.max(countOf(cart, variantId) - doubt.seen, 0) : 0
}

/** These pieces have left the cart by an order. */
export function takeFromDoubts(pieces: Record<string, number>) {
  for (const [variantId, doubt] of Object.entries(doubts)) {
    doubt.seen = Math.max(doubt.seen - (pieces[variantId] ?? 0), 0)
  }
  keepDoubts()
}
