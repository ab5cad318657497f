/*
 * Draws the mark beside a text about points. A bonus wins over the tier's badge, and with neither
 * a bonus nor a tier icon nothing is drawn.
 */
import { Image, type ImageStyle, View } from 'react-native'
import { Text } from '@/components/Text'
import { useLoyaltyAccentTint } from '@/store/loyalty'
import { rewardsAssets } from '@/theme/generated/pictures'
import { type LoyaltyPotentialItem, LoyaltyTier, type LoyaltyTierInfo, PartnerTypes } from '@/types'
import { $bonusPotential, $rewardsPotential } from './styles'

type Bonus = NonNullable<LoyaltyPotentialItem['bonus']>
type Props = { bonus?: Bonus; tier?: LoyaltyTierInfo; iconStyle?: ImageStyle }

/** A diamond that tells of extra points, else the badge of the tier. */
export function PotentialPointsIcon({ bonus, tier, iconStyle }: Props) {
  // The iconStyle prop is for the badge alone; the diamond is drawn by shared styles and the
  // tier's tint.
  if (bonus) return <BonusDiamond bonus={bonus} tierId={tier?.id} />
  if (!tier?.icon) return null
  return (
    <View style={$rewardsPotential.badge}>
      <Image source={tier.icon.image} style={iconStyle} />
    </View>
  )
}

/**
 * A component of its own, so that the tint hook isn't called behind a condition. A multiplier with
 * the value 2 puts 2X on the diamond, and other bonus types get the plus. Without a tier the tint
 * is that of MEMBER.
 */
function BonusDiamond({ bonus, tierId = LoyaltyTier.MEMBER }: { bonus: Bonus; tierId?: LoyaltyTier }) {
  const $tint = useLoyaltyAccentTint(tierId)
  return (
    <View style={$bonusPotential.container}>
      <Image source={rewardsAssets.bonusDiamond} style={$tint} />
      {bonus.type === PartnerTypes.ProductPotentialBonusType.Multiplier ? (
        <View style={$bonusPotential.multiplier}>
          <Text
            type="captionSmSemiBold"
            center
            text={`${bonus.value}X`}
            style={$bonusPotential.multiplierText}
          />
        </View>
      ) : (
        <Image source={rewardsAssets.bonusPlus} style={$bonusPotential.plus} />
      )}
    </View>
  )
}
