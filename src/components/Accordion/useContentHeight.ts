import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated'
import { timing } from '@/theme/layout'

const kSpring = { duration: timing.quick, dampingRatio: 1 }

/** The height of a content area that springs open and shut, and follows content that changes while it is open. */
export function useContentHeight(open: boolean) {
  const [measured, setMeasured] = useState(0)
  const height = useSharedValue(0)
  const $height = useAnimatedStyle(() => ({ height: height.value }))

  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height === measured) return
    setMeasured(layout.height)
    if (open) height.set(layout.height)
  }
  const slide = (toOpen: boolean) => height.set(withSpring(toOpen ? measured : 0, kSpring))

  return { $height, onLayout, slide, isMeasured: measured > 0 }
}
