/*
 * Draws one carousel arrow: `direction` picks its place, its chevron and its translated label,
 * while the caller decides what a press does.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { translate } from '@/i18n'
import { Touchable } from '../Touchable'
import { $multiCarousel } from './styles'

type Props = {
  direction: 'previous' | 'next'
  onPress: () => void
  onBlur?: () => void
  containerStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

/**
 * Each pair holds the place of the touch area first and the chevron second; `Arrow` destructures
 * them in that order.
 */
const looks = {
  previous: [$multiCarousel.goToPrev, $multiCarousel.buttonPrevIcon],
  next: [$multiCarousel.goToNext, $multiCarousel.buttonNextIcon],
}

export function Arrow({ direction, onPress, onBlur, containerStyle, style }: Props) {
  const [$place, $chevron] = looks[direction]
  return (
    <Touchable
      accessibilityLabel={translate(`accessibility.${direction}`)}
      activeOpacity={0.5}
      onPress={onPress}
      onBlur={onBlur}
      style={[$place, containerStyle]}
    >
      <View style={[$chevron, style]} />
    </Touchable>
  )
}
