import { accentMap, giftboxMap, iconMap, logoMap } from '@/theme/tierArt'
import { type LoyaltyStaticConfig, LoyaltyTier, type LoyaltyTierInfo } from '@/types'
import { asNumber, asText, readList, readTexts, required, type Served } from '@/utils/answers'
import { loyaltyActivity } from './customerLoyalty'

function loyaltyTier({ bounds, ...served }: Served, order: number): LoyaltyTierInfo {
  const id = required(asText(served.id), 'id of a tier') as LoyaltyTier
  return {
    order,
    id,
    name: asText(served.name) ?? '',
    range: [asNumber(bounds?.min), asNumber(bounds?.max)],
    perks: readTexts(served.benefits),
    secret: served.hideTierFromUser === true,
    accent: accentMap[id],
    icon: iconMap[id],
    logo: logoMap[id],
    giftboxIcon: giftboxMap[id],
  }
}

function loyaltyTiers(served: Served[]): LoyaltyStaticConfig['loyaltyTiers'] {
  const { ELITE, MEMBER, SECRET, SELECT } = LoyaltyTier
  const known = { [ELITE]: undefined, [MEMBER]: undefined, [SECRET]: undefined, [SELECT]: undefined }
  let order = 0
  const tiers = readList(served, (tier) => loyaltyTier(tier, order++))
  return { ...known, ...Object.fromEntries(tiers.map((tier) => [tier.id, tier])) }
}

function surveyConfig(served?: Served): LoyaltyStaticConfig['surveyConfig'] {
  const [link, userIdParam, sourceParam] = [served?.link, served?.userIdParam, served?.sourceParam].map(
    asText,
  )
  return link && userIdParam && sourceParam ? { link, userIdParam, sourceParam } : undefined
}

export const loyaltyStaticConfig = (served: Served): LoyaltyStaticConfig => ({
  loyaltyTiers: loyaltyTiers(served.tiers),
  surveyConfig: surveyConfig(served.surveyConfig),
  guestActivities: readList(served.guestActivities, loyaltyActivity),
})
