import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { useReducedMotion } from 'react-native-reanimated'
import { colors } from '@/theme/colors'
import { timing } from '@/theme/layout'
import { isAndroid } from '@/utils/platform'

const kDelay = isAndroid ? 2 * timing.longest : timing.long

/** Moves aside once, so that the next page looks out, and comes back. */
export function PeekingPage({ children, width }: { children: ReactNode; width: number }) {
  const reducedMotion = useReducedMotion()
  const peek = {
    animationName: {
      from: { transform: [{ translateX: 0 }], animationTimingFunction: 'ease-out' },
      '50%': { transform: [{ translateX: -0.75 * width }], animationTimingFunction: 'ease-in-out' },
      to: { transform: [{ translateX: 0 }] },
    },
    animationDelay: kDelay,
    animationDuration: 2 * timing.medium,
  } as const
  return <Animated.View style={[$peekingPage.ground, !reducedMotion && peek]}>{children}</Animated.View>
}

// Without a ground of its own, a page that moves shows a dark edge on some screens.
const $peekingPage = StyleSheet.create({ ground: { backgroundColor: colors.systemBackgroundPrimary } })
