import type { ImageRequireSource } from 'react-native'
import type { ActivityId, LoyaltyTier, ProductPotentialBonusType } from './partnerEnums'

export type LoyaltyActivity = {
  id: ActivityId
  /** "bonus_multiplier" for points per dollar */
  type: string
  points?: number
  bonusMultiplier?: number
  /** False once it was done, or while it cannot be done. */
  isAvailableToUser: boolean
  alwaysPressable?: boolean
}

export type LoyaltyReward = {
  id: string
  name: string
  /** As shown: "$10" */
  rewardValue: string
  numericRewardValue?: number
  /** 0 for a reward that comes with the tier */
  redeemPoints: number
  bounds?: { subtotal?: { greaterThanOrEqualTo?: number } }
  eligibleTiersList?: string[]
  isBannerDismissed: boolean
}

export type LoyaltyPointExpiration = { points: number; expirationDate?: Date }

/** A member of the rewards program. */
export type CustomerLoyalty = {
  userId: string
  referralCode?: string
  availablePoints?: number
  hasOptedOut: boolean
  loyaltyTierId?: LoyaltyTier
  loyaltyTierName?: string
  loyaltyEnrollDate?: Date
  currentRewards?: LoyaltyReward[]
  nextReward?: { pointsNeeded: number }
  /** Absent in the last tier */
  nextTier?: { id?: LoyaltyTier; pointsNeeded?: number }
  eligibleActivities: LoyaltyActivity[]
  /** The next ones first */
  expirationSchedule: LoyaltyPointExpiration[]
}

/** A picture with the size it is drawn at. */
export type TierArt = { image: ImageRequireSource; width: number; height: number }

export type LoyaltyTierInfo = {
  /** Its place among the tiers, from 0 */
  order: number
  id: LoyaltyTier
  name: string
  range: [min: number | undefined, max: number | undefined]
  perks: string[]
  /** Not named as a goal */
  secret: boolean
  accent?: string
  icon?: TierArt
  logo?: TierArt
  giftboxIcon?: TierArt
}

export type LoyaltyStaticConfig = {
  /** Holds a key for each known tier, without a value when the program does not have it. */
  loyaltyTiers: Record<LoyaltyTier, LoyaltyTierInfo | undefined>
  surveyConfig?: { link: string; userIdParam: string; sourceParam: string }
  guestActivities?: LoyaltyActivity[]
}

/** More points above a certain cart value. */
export type LoyaltyCampaign = {
  rules: { comparator: string; match: number }[]
  cartDisplay?: string
  /** With "{}" for the missing amount */
  cartProximity?: string
  display?: string
  tooltip?: string
}

export type LoyaltyPotentialItem = {
  /** The variant, or "transaction" */
  id: string
  points?: number
  originalPoints?: number
  display?: string
  bonus?: { type: ProductPotentialBonusType; value: number }
  tooltipText?: string
}

/** The points that a purchase would earn. */
export type ProductLoyaltyPotential = {
  points: number
  originalPoints: number
  /** By the global id of the variant */
  items: Record<string, LoyaltyPotentialItem>
  transaction?: LoyaltyPotentialItem
}

export type LoyaltyHistoryQuery = { page?: number; limit?: number; startDate?: string; endDate?: string }

/** A product of an order that has earned points */
export type CreditedProduct = { points: number; title: string }

export type LoyaltyHistoryItem = {
  points: number
  name: string
  orderId?: string
  activityId?: ActivityId
  products: CreditedProduct[]
  createdDate?: Date
  /** Absent until the points are approved */
  approvedDate?: Date
  autoApprovalDate?: Date
  pointsExpirationDate?: Date
}

export type LoyaltyHistoryPage = {
  total: number
  totalPages: number
  hasNextPage: boolean
  hasPrevPage: boolean
  page: number
  limit?: number
  startDate?: Date
  endDate?: Date
  results: LoyaltyHistoryItem[]
}

/** The e-mails that an address gets. */
export type CommunicationPreferences = {
  profile: { email: string; [field: string]: string | null | undefined }
  campaigns: boolean
  dailyFinds: boolean
  surveys: boolean
  liveStreams: boolean
}

export type PushSubscription = { channelId: string; active: boolean }
export type PushSubscriptions = Record<string, PushSubscription>
