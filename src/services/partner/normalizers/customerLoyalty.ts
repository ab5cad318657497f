import { accentMap, giftboxMap, iconMap, logoMap } from '@/theme/tierArt'
import {
  type CustomerLoyalty,
  type LoyaltyPointExpiration,
  type LoyaltyReward,
  type LoyaltyStaticConfig,
  LoyaltyTier,
  type LoyaltyTierInfo,
} from '@/types'
import { makeDate } from './makeDate'

type ServedExpiration = { points: number; expirationDate?: string }

type ServedProfile = Omit<CustomerLoyalty, 'loyaltyEnrollDate' | 'expirationSchedule' | 'currentRewards'> & {
  loyaltyEnrollTime?: string
  expirationSchedule?: ServedExpiration[]
  currentRewards?: LoyaltyReward[]
}

export const loyaltyPointExpiration = ({
  points,
  expirationDate,
}: ServedExpiration): LoyaltyPointExpiration => ({ points, expirationDate: makeDate(expirationDate) })

export function customerLoyalty({
  loyaltyEnrollTime,
  expirationSchedule,
  currentRewards,
  ...served
}: ServedProfile): CustomerLoyalty {
  return {
    ...served,
    eligibleActivities: served.eligibleActivities ?? [],
    loyaltyEnrollDate: makeDate(loyaltyEnrollTime),
    expirationSchedule: expirationSchedule?.map(loyaltyPointExpiration) ?? [],
    currentRewards: currentRewards?.map((reward) => ({ ...reward, isBannerDismissed: false })),
  }
}

type ServedTier = {
  id: LoyaltyTier
  name: string
  bounds?: { min?: number; max?: number }
  benefits?: string[]
  hideTierFromUser?: boolean
}

export type ServedStaticConfig = Omit<LoyaltyStaticConfig, 'loyaltyTiers'> & { tiers?: ServedTier[] }

const tier = (
  { id, name, bounds, benefits = [], hideTierFromUser = false }: ServedTier,
  order: number,
): LoyaltyTierInfo => ({
  order,
  id,
  name,
  range: [bounds?.min, bounds?.max],
  perks: benefits,
  secret: hideTierFromUser,
  accent: accentMap[id],
  icon: iconMap[id],
  logo: logoMap[id],
  giftboxIcon: giftboxMap[id],
})

export function loyaltyTiers({ tiers = [] }: ServedStaticConfig): LoyaltyStaticConfig['loyaltyTiers'] {
  const { ELITE, MEMBER, SECRET, SELECT } = LoyaltyTier
  const known = { [ELITE]: undefined, [MEMBER]: undefined, [SECRET]: undefined, [SELECT]: undefined }
  return { ...known, ...Object.fromEntries(tiers.map((served, order) => [served.id, tier(served, order)])) }
}

export const customerBirthday = ({ birthday }: { birthday?: string }) => ({ birthday: makeDate(birthday) })

export const customerAnniversary = ({ anniversary }: { anniversary?: string }) => ({
  anniversary: makeDate(anniversary),
})
