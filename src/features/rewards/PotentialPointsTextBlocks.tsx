/*
 * Lays out the points of one product: the icon, and next to it up to three texts in the order
 * display, points, minimum spend. The first and the last open the same explanation, but each keeps
 * its own sheet state. The sentence on the points is always there.
 */
import { type ImageStyle, View } from 'react-native'
import { type PotentialItem, useLoyaltyAccent, useLoyaltyAccentTint } from '@/store/loyalty'
import type { LoyaltyTierInfo } from '@/types'
import { BonusPotentialText } from './BonusPotentialText'
import { PotentialPointsIcon } from './PotentialPointsIcon'
import { type MoreInfoStyle, PotentialPointsText } from './PotentialPointsText'
import { $rewardsPotential } from './styles'

type Props = {
  potentialItem: PotentialItem
  tier?: LoyaltyTierInfo
  /** The size of the tier's badge */
  iconStyle?: ImageStyle
  /**
   * Left undefined, it falls back to the default in PotentialPointsText, which is none.
   */
  moreInfoStyle?: MoreInfoStyle
  onMoreInfo?: () => void
}

/** The points of a product: a bonus, the points themselves, and what more it takes for extra points. */
export function PotentialPointsTextBlocks({
  potentialItem,
  tier,
  iconStyle,
  moreInfoStyle,
  onMoreInfo,
}: Props) {
  // The iconStyle in here is a tint for the info icons. It is not the prop of that name, which
  // goes to the tier's badge.
  const looks = { textStyle: useLoyaltyAccent(tier?.id), iconStyle: useLoyaltyAccentTint(tier?.id) }
  const { bonus, display, minSpendDisplay, tooltipText } = potentialItem
  return (
    <View style={$rewardsPotential.content}>
      <PotentialPointsIcon bonus={bonus} tier={tier} iconStyle={iconStyle} />
      <View style={$rewardsPotential.texts}>
        {display && <BonusPotentialText text={display} tooltipText={tooltipText} {...looks} />}
        <PotentialPointsText
          potentialItem={potentialItem}
          moreInfoStyle={moreInfoStyle}
          onMoreInfo={onMoreInfo}
          {...looks}
        />
        {minSpendDisplay && (
          <BonusPotentialText text={minSpendDisplay} tooltipText={tooltipText} {...looks} />
        )}
      </View>
    </View>
  )
}
