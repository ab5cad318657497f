import { LinearGradient } from 'expo-linear-gradient'
import { type ReactNode, useEffect, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import { Text } from '@/components'
import { useAppSize } from '@/platform/appSize'
import { colors, iconRegistry, spacing, timing } from '@/theme'

const kInDuration = timing.quick
const kPauseDuration = timing.longest
const kOutDuration = timing.quick

const randomBelow = (limit: number) => Math.floor(Math.random() * limit)

function shuffled<T>(list: readonly T[]) {
  const rest = [...list]
  return list.flatMap(() => rest.splice(randomBelow(rest.length), 1))
}

const icons = shuffled([
  'womenClothing',
  'sunglasses',
  'womenShoes',
  'poloShirt',
  'handbags',
  'jewelry',
  'beauty',
] as const)

const texts = shuffled([
  'shoppingAssistant.animationText1',
  'shoppingAssistant.animationText2',
  'shoppingAssistant.animationText3',
  'shoppingAssistant.animationText4',
  'shoppingAssistant.animationText5',
  'shoppingAssistant.animationText6',
  'shoppingAssistant.animationText7',
] as const)

// Down and to the right
const kGradient = {
  colors: [colors.discoveryHintDark, colors.discoveryHintLight],
  locations: [0.01, 1],
  start: { x: -0.24, y: 0.24 },
  end: { x: 0.34, y: 1.06 },
} as const

/** Passes the time until the assistant has answered. */
export function ChatAnimation({ isFirstLoad }: { isFirstLoad?: boolean }) {
  const distance = useAppSize().width / 2
  const [first] = useState(() => ({ icon: randomBelow(icons.length), text: randomBelow(texts.length) }))
  const [step, setStep] = useState(0)
  useEffect(() => {
    const timer = setTimeout(() => setStep(step + 1), kInDuration + kPauseDuration + kOutDuration)
    return () => clearTimeout(timer)
  }, [step])

  const icon = icons[(first.icon + step) % icons.length]!
  const text = texts[(first.text + step) % texts.length]
  return (
    <View style={[$chatAnimation.container, isFirstLoad && $chatAnimation.alone]}>
      <LinearGradient {...kGradient} style={$chatAnimation.badge}>
        <Slide key={icon} distance={distance / 2}>
          <Image source={iconRegistry[icon]} resizeMode="contain" style={$chatAnimation.icon} />
        </Slide>
      </LinearGradient>
      <Slide key={text} distance={distance}>
        <Text type="bodySm" center tx={text} style={$chatAnimation.text} />
      </Slide>
    </View>
  )
}

/** Comes from the right, rests, and leaves to the left. */
function Slide({ distance, children }: { distance: number; children: ReactNode }) {
  const way = useReducedMotion() ? 0 : distance
  const place = useSharedValue(1)
  useEffect(() => {
    // With less motion the fading stays, and so must the rest: it would be skipped like any animation.
    place.set(
      withSequence(
        ReduceMotion.Never,
        withTiming(0, { duration: kInDuration, easing: Easing.out(Easing.circle) }),
        withDelay(
          kPauseDuration,
          withTiming(-1, { duration: kOutDuration, easing: Easing.in(Easing.circle) }),
        ),
      ),
    )
  }, [place])
  const $slide = useAnimatedStyle(() => ({
    opacity: 1 - Math.abs(place.value),
    transform: [{ translateX: place.value * way }],
  }))
  return <Animated.View style={$slide}>{children}</Animated.View>
}

const $chatAnimation = StyleSheet.create({
  container: { alignItems: 'center', gap: spacing.small, minHeight: 150, marginTop: spacing.large },
  alone: { paddingTop: '42%' },
  badge: {
    width: 48,
    height: 48,
    borderRadius: 24,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: 24, height: 24, tintColor: colors.systemBackgroundPrimary },
  text: { maxWidth: 300 },
})
