import { addDays } from 'date-fns/addDays'
import { useState } from 'react'
import { formatDate } from '@/i18n'
import { colors } from '@/theme/colors'
import type { LoyaltyPointExpiration, LoyaltyReward, LoyaltyTierInfo } from '@/types'
import { useAppDispatch, useAppSelector } from '../store'
import { dismissRewardAvailableReminder } from './loyaltyActionFunctions'
import type { RewardReminderScreen } from './loyaltySlice'
import {
  selectDismissedRewardReminders,
  selectExpirationSchedule,
  selectLoyaltyTier,
  selectLoyaltyTiers,
  selectUsableRewards,
} from './selectors'

const place = (tier?: LoyaltyTierInfo) => tier?.order ?? Number.MAX_SAFE_INTEGER

/** The lowest tier first; tiers that the program does not have come last, as empty entries. */
export function useLoyaltyTiersOrdered() {
  const tiers = useAppSelector(selectLoyaltyTiers)
  return tiers && Object.values(tiers).sort((one, other) => place(one) - place(other))
}

/** Colors texts like a tier. */
export const useLoyaltyAccent = (tierId?: string) => ({
  color: useAppSelector(selectLoyaltyTier(tierId))?.accent ?? colors.textPrimary,
})

/** Colors icons like a tier. */
export const useLoyaltyAccentTint = (tierId?: string) => ({
  tintColor: useAppSelector(selectLoyaltyTier(tierId))?.accent,
})

/** Rewards that cost no points are never recalled; of equal ones the first is. */
const findHighestReward = (rewards: readonly LoyaltyReward[] = []) =>
  rewards.reduce<LoyaltyReward | undefined>(
    (highest, reward) => (reward.redeemPoints > (highest?.redeemPoints ?? 0) ? reward : highest),
    undefined,
  )

/**
 * The reward that one place of the app recalls, and how it is dismissed there. It is given although it was dismissed:
 * the last value tells.
 */
export function useHighestRewardNotDismissed(placement: RewardReminderScreen) {
  const dispatch = useAppDispatch()
  const reward = findHighestReward(useAppSelector(selectUsableRewards))
  const dismissed = useAppSelector(selectDismissedRewardReminders)[placement]
  const dismiss = reward && (() => dismissRewardAvailableReminder(dispatch, reward.id, placement))
  return [reward, dismiss, dismissed] as const
}

const kSoon = 30

const expiresSoon = ({ expirationDate }: Partial<LoyaltyPointExpiration> = {}) =>
  expirationDate !== undefined && addDays(new Date(), kSoon) > expirationDate

/** What the next expiry takes away. The dismissal lasts as long as the component that made it. */
export function usePointsExpiring() {
  const next = useAppSelector(selectExpirationSchedule)?.[0]
  const [isDismissed, setDismissed] = useState(false)
  return [
    expiresSoon(next),
    next?.points ?? 0,
    formatDate(next?.expirationDate, 'MMM d'),
    () => setDismissed(true),
    isDismissed,
  ] as const
}
