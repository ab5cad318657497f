import { LinearGradient } from 'expo-linear-gradient'
import { type ComponentRef, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { useReducedMotion } from 'react-native-reanimated'
import { useAppSize } from '@/platform/appSize'
import { colors } from '@/theme/colors'
import { timing } from '@/theme/layout'

const white = colors.systemBackgroundPrimary
const kLight = [`${white}00`, `${white}B3`, `${white}00`] as const

/**
 * One light runs over the whole window. Every skeleton shows the part that passes over it, so that all blocks of a
 * screen are crossed by the same wave. On the white page it is seen on the blocks alone.
 */
export function Wave() {
  const frame = useRef<ComponentRef<typeof View>>(null)
  const { width } = useAppSize()
  const reducedMotion = useReducedMotion()
  const [left, setLeft] = useState(0)
  const [elapsed] = useState(() => Date.now() % timing.long)
  if (reducedMotion) return null
  return (
    <View
      ref={frame}
      style={$wave.frame}
      onLayout={() => frame.current?.measureInWindow((x) => setLeft(((x % width) + width) % width))}
    >
      <Animated.View
        style={[
          $wave.light,
          {
            width,
            animationName: {
              from: { transform: [{ translateX: -width - left }] },
              to: { transform: [{ translateX: width - left }] },
            },
            animationDuration: timing.long,
            animationDelay: -elapsed,
            animationIterationCount: 'infinite',
            animationTimingFunction: 'linear',
          },
        ]}
      >
        <LinearGradient colors={kLight} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={$wave.gradient} />
      </Animated.View>
    </View>
  )
}

const $wave = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  light: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  gradient: { flex: 1 },
})
