import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'
import { iconRegistry } from '@/theme/generated/pictures'

export enum SpinnerColorType {
  light,
  dark,
}

const swirls = {
  [SpinnerColorType.light]: iconRegistry.loadingSwirlLight,
  [SpinnerColorType.dark]: iconRegistry.loadingSwirlDark,
}

type Props = { color?: SpinnerColorType; containerStyle?: StyleProp<ViewStyle> }

export const Spinner = ({ color = SpinnerColorType.light, containerStyle }: Props) => (
  <Animated.View style={[$spinner.box, containerStyle, $spinner.turning]}>
    <Image source={swirls[color]} resizeMode="contain" style={$spinner.swirl} />
  </Animated.View>
)

const $spinner = {
  ...StyleSheet.create({
    box: { height: 24, aspectRatio: 1, alignItems: 'center' },
    swirl: { width: '100%', height: '100%', aspectRatio: 1 },
  }),
  turning: {
    animationName: { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } },
    animationDuration: 1000,
    animationIterationCount: 'infinite' as const,
    animationTimingFunction: 'linear' as const,
  },
}
