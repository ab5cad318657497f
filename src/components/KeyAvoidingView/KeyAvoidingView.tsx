import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { Keyboard, type StyleProp, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useAppSize } from '@/platform/appSize'
import { timing, utilityStyles } from '@/theme/layout'
import { isIOS } from '@/utils/platform'
import { KeyAvoidingViewContext } from './KeyAvoidingViewContext'

// Air between the last field and the keyboard, which Android adds by itself.
const kAir = isIOS ? 8 : 0

export type KeyAvoidingViewProps = {
  behavior?: 'padding' | 'height'
  keyboardVerticalOffset?: number
  /** For content that already ends above the bottom inset. */
  ignoreBottomInset?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

export function KeyAvoidingView({
  behavior = isIOS ? 'padding' : 'height',
  keyboardVerticalOffset = 0,
  ignoreBottomInset,
  style,
  children,
}: KeyAvoidingViewProps) {
  const screenHeight = useAppSize().height
  const { bottom } = useSafeAreaInsets()
  const offset = useSharedValue(0)
  const [paddingBottom, setPaddingBottom] = useState(0)

  const makeRoom = (room: number) => {
    offset.value = withTiming(room, { duration: timing.quickest })
    setPaddingBottom(room)
  }
  const onShow = useEffectEvent((keyboardHeight: number) =>
    makeRoom(keyboardHeight + keyboardVerticalOffset - (ignoreBottomInset ? 0 : bottom) + kAir),
  )
  const onHide = useEffectEvent(() => makeRoom(0))
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener(isIOS ? 'keyboardWillShow' : 'keyboardDidShow', ({ endCoordinates }) =>
        onShow(endCoordinates.height),
      ),
      Keyboard.addListener(isIOS ? 'keyboardWillHide' : 'keyboardDidHide', () => onHide()),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [])

  const $room = useAnimatedStyle(() => {
    if (behavior === 'padding') return isIOS ? { paddingBottom: offset.value } : {}
    // Where the parent decides about the height, the margin is what shortens the view.
    return { height: screenHeight - offset.value, marginBottom: offset.value }
  })
  return (
    <Animated.View style={[utilityStyles.flex, style, $room]}>
      <KeyAvoidingViewContext value={{ paddingBottom }}>{children}</KeyAvoidingViewContext>
    </Animated.View>
  )
}
