/**
 * "Something went wrong!" invites to press again, though what was to be added may be in the cart by then. So for a minute
 * after such a failure the same wish counts as the same, whatever the cart has shown since.
 */
import type { CartRecord } from '@/types'

const kRepeatTime = 60_000

/** When the addition of a variant failed, and how many pieces of it the shopper had before */
type Doubt = { at: number; seen: number }
const doubts = new Map<string, Doubt>()

export const countOf = (cart: CartRecord | undefined, variantId?: string) =>
  (cart?.items ?? []).reduce(
    (sum, { variant, quantity }) => sum + (variant?.id === variantId ? quantity : 0),
    0,
  )

export function findDoubt(variantId = '') {
  const doubt = doubts.get(variantId)
  return doubt && Date.now() - doubt.at < kRepeatTime ? doubt : undefined
}

export function raiseDoubt(variantId: string, seen: number): Doubt {
  const doubt = { at: Date.now(), seen }
  doubts.set(variantId, doubt)
  return doubt
}

/** The shopper knows how many pieces there are. */
export const settleDoubt = (variantId = '') => doubts.delete(variantId)

/** The pieces that have come by a failed addition: whoever asks for more of them means these. */
export function countUnseen(cart?: CartRecord, variantId?: string) {
  const doubt = findDoubt(variantId)
  return doubt ? Math.max(countOf(cart, variantId) - doubt.seen, 0) : 0
}

/** These pieces have left the cart by an order. */
export function takeFromDoubts(pieces: Record<string, number>) {
  for (const [variantId, doubt] of doubts) doubt.seen = Math.max(doubt.seen - (pieces[variantId] ?? 0), 0)
}
