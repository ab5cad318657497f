/*
 * Renders the points of a cart as a single HTML text that ends in an info icon. The icon in front
 * gets no bonus, so it is the tier's badge or nothing.
 */
import { type ImageStyle, View } from 'react-native'
import { HTMLText } from '@/components/HTMLText'
import { translate } from '@/i18n'
import { type PotentialItem, useLoyaltyAccent, useLoyaltyAccentTint } from '@/store/loyalty'
import type { LoyaltyTierInfo } from '@/types'
import { InfoIcon } from './InfoIcon'
import { PotentialPointsIcon } from './PotentialPointsIcon'
import { $rewardsPotential } from './styles'

type Props = {
  potentialItem: PotentialItem
  tier?: LoyaltyTierInfo
  iconStyle?: ImageStyle
  onMoreInfo?: () => void
}

/**
 * Drops the empty parts before joining, so that no double spaces arise: the strike-through is
 * false when both numbers agree, and cartDisplay may be missing. Points of 120 with an original
 * 150 give 150 struck out, then 120 in bold, then the ending and the campaign's words. The numbers
 * carry their style as tags, since the whole is one string.
 */
const paragraph = ({ points = 0, originalPoints = points, cartDisplay }: PotentialItem) =>
  [
    translate('rewardsPotential.standard.prePts'),
    originalPoints !== points && `<strikethrough>${originalPoints}</strikethrough>`,
    `<strong>${translate('rewardsStatus.pointCount', { count: points })}</strong>`,
    translate('rewardsPotential.standard.postPts'),
    cartDisplay,
  ]
    .filter(Boolean)
    .join(' ')

/** The points of a member's cart, with what the current campaign says. */
export function PotentialPointsTextParagraph({ potentialItem, tier, iconStyle, onMoreInfo }: Props) {
  const $accent = useLoyaltyAccent(tier?.id)
  const $tint = useLoyaltyAccentTint(tier?.id)
  return (
    <View style={$rewardsPotential.content}>
      <PotentialPointsIcon tier={tier} iconStyle={iconStyle} />
      <HTMLText
        type="bodySm"
        body={`${paragraph(potentialItem)} `}
        style={[$rewardsPotential.texts, $accent]}
        SuffixComponent={
          <InfoIcon
            label={translate('a11y.ui.learnMore')}
            onPress={onMoreInfo}
            style={[$rewardsPotential.smallIcon, $tint]}
          />
        }
      />
    </View>
  )
}
