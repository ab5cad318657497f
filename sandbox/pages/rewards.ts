import { profileOf } from '../partner/profile.ts'
import type { Customer } from '../types.ts'

/** The dollars that a member can take off an order of this size. */
export function creditChoices(customer: Customer | undefined, subtotal: number): number[] {
  if (!customer?.member || customer.optedOut) return []
  return profileOf(customer)
    .currentRewards.filter((reward) => subtotal >= (reward.bounds?.subtotal?.greaterThanOrEqualTo ?? 0))
    .map((reward) => Number(reward.numericRewardValue))
}
