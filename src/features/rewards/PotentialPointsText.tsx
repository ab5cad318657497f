/*
 * Builds one sentence on the points of a purchase and ends it with a link, an info icon or
 * nothing. The pieces are nested in one outer Text, so they wrap together as a paragraph.
 */
import type { ImageStyle, StyleProp, TextStyle } from 'react-native'
import { InlineLink } from '@/components/InlineLink'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import type { PotentialItem } from '@/store/loyalty'
import { InfoIcon } from './InfoIcon'

export type MoreInfoStyle = 'icon' | 'text' | 'none'

type Props = {
  potentialItem: PotentialItem
  moreInfoStyle?: MoreInfoStyle
  onMoreInfo?: () => void
  textStyle?: StyleProp<TextStyle>
  iconStyle?: StyleProp<ImageStyle>
}

/**
 * The default of originalPoints reads points, so points has to come first in the pattern. With 150
 * and 120 the text shows 150 struck through and then 120; with 120 alone nothing is struck. An
 * item with a display text gets no icon here, even if the caller asks for one.
 */
export function PotentialPointsText({
  potentialItem: { points = 0, originalPoints = points, display },
  moreInfoStyle = 'none',
  onMoreInfo,
  textStyle,
  iconStyle,
}: Props) {
  return (
    <Text type="bodySm" style={textStyle}>
      {translate('rewardsPotential.standard.prePts')}
      {originalPoints !== points && ' '}
      {originalPoints !== points && (
        <Text type="bodySm" strikethrough text={String(originalPoints)} style={textStyle} />
      )}{' '}
      <Text type="bodySmSemiBold" style={textStyle}>
        {translate('rewardsStatus.pointCount', { count: points })}{' '}
      </Text>
      {translate('rewardsPotential.standard.postPts')}{' '}
      {moreInfoStyle === 'text' && (
        <InlineLink
          type="bodySm"
          tx="rewardsPotential.standard.learnMore"
          onPress={onMoreInfo}
          style={textStyle}
        />
      )}
      {moreInfoStyle === 'icon' && !display && (
        <InfoIcon label={translate('a11y.ui.learnMore')} onPress={onMoreInfo} style={iconStyle} />
      )}
    </Text>
  )
}
