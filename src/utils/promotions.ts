import type { PromotionEntry } from '@/types'

/**
 * The promotion message that a shopper sees, and whether signing in would bring a better one. A member
 * sees the members' promotion, when there is one, in place of the public one.
 */
export function findProductPromo(
  promotions: readonly PromotionEntry[] | undefined,
  isSignedIn: boolean,
): [message: string | undefined, signInForMore: boolean] {
  const forMembers = promotions?.find((promotion) => promotion.isPrivate)
  const forAll = promotions?.find((promotion) => !promotion.isPrivate)
  const shown = isSignedIn && forMembers ? forMembers : forAll
  return [shown?.message, !isSignedIn && forMembers !== undefined]
}
