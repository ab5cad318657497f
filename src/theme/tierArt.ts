/*
 * Looks up color and artwork by loyalty tier. Each table is a `TierTable`, so a new tier does not
 * compile until every table has an entry for it.
 */
import { colors } from '@/theme/colors'
import { rewardsDataAssets } from '@/theme/generated/pictures'
import { LoyaltyTier, type TierArt } from '@/types'

type TierTable<T> = Record<LoyaltyTier, T>
const { MEMBER, SELECT, ELITE, SECRET } = LoyaltyTier

/**
 * The size is written out by hand beside the picture; a picture of other proportions needs new
 * numbers here.
 */
const art = (key: keyof typeof rewardsDataAssets, width: number, height: number): TierArt => ({
  image: rewardsDataAssets[key],
  width,
  height,
})

export const accentMap: TierTable<string> = {
  [MEMBER]: colors.loyaltyAccentMemberTier,
  [SELECT]: colors.loyaltyAccentSelectTier,
  [ELITE]: colors.loyaltyAccentEliteTier,
  [SECRET]: colors.loyaltyAccentSecretTier,
}

/**
 * All are 24 high and differ in width alone, from 24 to 72.
 */
export const iconMap: TierTable<TierArt> = {
  [MEMBER]: art('rewardsMember', 24, 24),
  [SELECT]: art('rewardsSelect', 48, 24),
  [ELITE]: art('rewardsElite', 72, 24),
  [SECRET]: art('rewardsSecret', 56, 24),
}

/** The width that the account's status line keeps free for the badge. */
export const iconBasisMap: TierTable<number> = { [MEMBER]: 24, [SELECT]: 48, [ELITE]: 64, [SECRET]: 64 }

export const logoMap: TierTable<TierArt> = {
  [MEMBER]: art('rewardsMemberLogo', 230, 18),
  [SELECT]: art('rewardsSelectLogo', 220, 18),
  [ELITE]: art('rewardsEliteLogo', 215, 18),
  [SECRET]: art('rewardsSecretLogo', 255, 18),
}

/**
 * `SECRET` shares the box of `ELITE`, so a new picture under that key changes both.
 */
export const giftboxMap: TierTable<TierArt> = {
  [MEMBER]: art('giftboxMember', 32, 32),
  [SELECT]: art('giftboxSelect', 32, 32),
  [ELITE]: art('giftboxElite', 32, 32),
  [SECRET]: art('giftboxElite', 32, 32),
}
