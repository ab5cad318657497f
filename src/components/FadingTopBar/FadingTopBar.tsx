/*
 * Derives the bar's background and the opacities of its parts from one Animated value, then hands
 * them to BarContent as styles.
 */
import { Animated } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors } from '@/theme/colors'
import { BarContent, type FadingTopBarProps } from './BarContent'
import { FadingTopBarStyles, kClearBackground, kFadeDistance, kTopBarBaseHeight } from './styles'

/**
 * Rests at the end of the fade, so the bar is fully shown. All bars of this kind share it, so it
 * must not be animated.
 */
const shown = new Animated.Value(kFadeDistance)

/** Lies over the top of a screen and appears as its content scrolls up. */
export function FadingTopBar({ scrollY = shown, alwaysVisible, ...rest }: FadingTopBarProps<Animated.Value>) {
  const { top = 0 } = useSafeAreaInsets()
  const amount = alwaysVisible ? shown : scrollY
  // Takes numbers and colors alike. For fade(0, 1), a scroll of 50 gives 0.25, and a pull to -30
  // is clamped to 0.
  const fade = <T extends number | string>(from: T, to: T) =>
    amount.interpolate<T>({ inputRange: [0, kFadeDistance], outputRange: [from, to], extrapolate: 'clamp' })
  const $bar = {
    height: kTopBarBaseHeight + top,
    backgroundColor: fade(kClearBackground, colors.systemBackgroundPrimary),
  }
  return (
    <Animated.View style={[FadingTopBarStyles.topBar, $bar]}>
      <BarContent
        {...rest}
        FadingView={Animated.View}
        $fade={{ opacity: fade(0, 1) }}
        $fadeOut={{ opacity: fade(1, 0) }}
        arrowColor={colors.iconActive}
      />
    </Animated.View>
  )
}
