/*
 * Keeps the motion of a sheet in three shared values: `offset` shifts the sheet, `dimming` is the
 * backdrop's opacity, and `isLeaving` marks that the way out has begun. A tap and a fast downward
 * drag both end in `glideAway`, and the end of its fade calls `onDismissed`.
 */
import { useEffect } from 'react'
import { usePanGesture } from 'react-native-gesture-handler'
import {
  useAnimatedStyle,
  useSharedValue,
  withDecay,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { timing } from '@/theme/layout'

// Points per second
const kFlingSpeed = 300
/**
 * A tap has no speed of its own, so the glide starts with this one.
 */
const kTapSpeed = 2000

const kDimming = 0.5
const kSettle = { duration: timing.quick, dampingRatio: 1 }

/** The ways in which a sheet and its backdrop leave the screen: by a tap, or thrown down by the finger. */
export function useDismissal(onDismissed: () => void) {
  const offset = useSharedValue(0)
  const dimming = useSharedValue(0)
  const isLeaving = useSharedValue(false)

  // Darkens the backdrop after a pause once the sheet is mounted; the sheet's own `offset` is 0
  // from the start.
  useEffect(() => {
    dimming.set(withDelay(timing.quick, withTiming(kDimming)))
  }, [dimming])

  // The first call wins, so `onDismissed` is not scheduled twice.
  const glideAway = (velocity: number) => {
    'worklet'
    if (isLeaving.value) return
    isLeaving.set(true)
    offset.set(withDecay({ velocity }))
    dimming.set(
      withTiming(0, { duration: timing.quickest }, (finished) => {
        // `finished` is false when another animation cuts the fade short. The callback runs on the
        // UI thread, so the plain function has to be scheduled on the React Native one.
        if (finished) scheduleOnRN(onDismissed)
      }),
    )
  }

  const drag = usePanGesture({
    testID: 'sheet',
    onUpdate: ({ translationY }) => {
      'worklet'
      // Upward movement is left out, so the sheet cannot be pulled above its resting place.
      if (translationY >= 0) offset.set(translationY)
    },
    // Let go at 500 after 100 down and 40 sideways, the sheet leaves; at 200, or when the gesture
    // is canceled, it springs back to 0.
    onDeactivate: ({ translationX, translationY, velocityY, canceled }) => {
      'worklet'
      const isDown = translationY > Math.abs(translationX)
      if (!canceled && isDown && velocityY > kFlingSpeed) glideAway(velocityY)
      else offset.set(withSpring(0, kSettle))
    },
  })

  return {
    drag,
    dismiss: () => glideAway(kTapSpeed),
    $backdrop: useAnimatedStyle(() => ({ opacity: dimming.value })),
    $sheet: useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] })),
  }
}
