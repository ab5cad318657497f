import type {
  CustomerLoyalty,
  LoyaltyActivity,
  LoyaltyPointExpiration,
  LoyaltyReward,
  LoyaltyTier,
} from '@/types'
import { asId, asNumber, asText, readList, readTexts, required, type Served } from '@/utils/answers'
import { makeDate } from './makeDate'

export const loyaltyActivity = (served: Served): LoyaltyActivity => ({
  id: required(asText(served.id), 'id of an activity') as LoyaltyActivity['id'],
  type: asText(served.type) ?? '',
  points: asNumber(served.points),
  bonusMultiplier: asNumber(served.bonusMultiplier),
  isAvailableToUser: served.isAvailableToUser === true,
  alwaysPressable: served.alwaysPressable === true,
})

const loyaltyReward = ({ bounds, ...served }: Served): LoyaltyReward => ({
  id: required(asId(served.id), 'id of a reward'),
  name: asText(served.name) ?? '',
  rewardValue: required(asText(served.rewardValue), 'value of a reward'),
  numericRewardValue: asNumber(served.numericRewardValue),
  redeemPoints: required(asNumber(served.redeemPoints), 'points of a reward'),
  bounds: { subtotal: { greaterThanOrEqualTo: asNumber(bounds?.subtotal?.greaterThanOrEqualTo) } },
  eligibleTiersList: readTexts(served.eligibleTiersList),
  isBannerDismissed: false,
})

export const loyaltyPointExpiration = (served: Served): LoyaltyPointExpiration => ({
  points: required(asNumber(served.points), 'points that expire'),
  expirationDate: makeDate(served.expirationDate),
})

const asTier = (value: unknown) => asText(value) as LoyaltyTier | undefined

export function customerLoyalty({ nextReward, nextTier, ...served }: Served): CustomerLoyalty {
  const pointsToReward = asNumber(nextReward?.pointsNeeded)
  return {
    userId: asId(served.userId) ?? '',
    referralCode: asText(served.referralCode),
    availablePoints: asNumber(served.availablePoints),
    hasOptedOut: served.hasOptedOut === true,
    loyaltyTierId: asTier(served.loyaltyTierId),
    loyaltyTierName: asText(served.loyaltyTierName),
    loyaltyEnrollDate: makeDate(served.loyaltyEnrollTime),
    currentRewards: readList(served.currentRewards, loyaltyReward),
    nextReward: pointsToReward === undefined ? undefined : { pointsNeeded: pointsToReward },
    nextTier:
      nextTier === undefined
        ? undefined
        : { id: asTier(nextTier.id), pointsNeeded: asNumber(nextTier.pointsNeeded) },
    eligibleActivities: readList(served.eligibleActivities, loyaltyActivity),
    expirationSchedule: readList(served.expirationSchedule, loyaltyPointExpiration),
  }
}

export const customerBirthday = ({ birthday }: Served) => ({ birthday: makeDate(birthday) })

export const customerAnniversary = ({ anniversary }: Served) => ({ anniversary: makeDate(anniversary) })
