/*
 * Computes the fade in animated styles, so scrolling updates the bar without a React render. All
 * three styles read the same source and range, which keeps background, title and icon grounds in
 * step; BarContent receives the finished styles.
 */
import Animated, {
  Extrapolation,
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors } from '@/theme/colors'
import { BarContent, type FadingTopBarProps } from './BarContent'
import { FadingTopBarStyles, kClearBackground, kFadeDistance, kTopBarBaseHeight } from './styles'

const kRange = [0, kFadeDistance]

/** The same bar for a scroll position that lives on the UI thread. */
export function FadingTopBarReanimated({
  scrollY,
  alwaysVisible,
  ...rest
}: FadingTopBarProps<SharedValue<number>>) {
  const { top = 0 } = useSafeAreaInsets()
  // Undefined stands for a bar that is fully shown: the styles then use the full fade distance.
  // That covers alwaysVisible as well as a caller that passes no scroll position.
  const source = alwaysVisible ? undefined : scrollY
  // Both name the scroll position themselves: a style only follows values that stand in its own function.
  const $background = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(source ? source.value : kFadeDistance, kRange, [
      kClearBackground,
      colors.systemBackgroundPrimary,
    ]),
  }))
  // At a scroll of 150 this gives 0.75, and the style below 0.25; clamping keeps both within 0 and
  // 1 when the list bounces.
  const $fade = useAnimatedStyle(() => ({
    opacity: interpolate(source ? source.value : kFadeDistance, kRange, [0, 1], Extrapolation.CLAMP),
  }))
  const $fadeOut = useAnimatedStyle(() => ({
    opacity: interpolate(source ? source.value : kFadeDistance, kRange, [1, 0], Extrapolation.CLAMP),
  }))
  // The height depends on the safe area and not on the scroll, so it stays a plain style.
  return (
    <Animated.View style={[FadingTopBarStyles.topBar, { height: kTopBarBaseHeight + top }, $background]}>
      <BarContent
        {...rest}
        FadingView={Animated.View}
        $fade={$fade}
        $fadeOut={$fadeOut}
        arrowColor={colors.textPrimary}
      />
    </Animated.View>
  )
}
