import type { Money, PromotionEntry } from '@/types'
import { currency } from './money'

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

/**
 * The message of a promotion, followed by what the chosen variant then costs. That is sure only where the message is
 * nothing but a percentage: any other has a condition, or comes on top of something else.
 */
export function getPromoTextWithCalculation(message: string, variant?: { price?: Money }) {
  const percentage = Number(/^(\d+(?:\.\d+)?)\s*%\s*off$/i.exec(message)?.[1])
  if (!variant?.price || !(percentage > 0 && percentage < 100)) return message
  const { value, currencyCode } = variant.price
  const price = { value: value.times(100 - percentage).div(100), currencyCode }
  return `${message} (${currency(price)})`
}
