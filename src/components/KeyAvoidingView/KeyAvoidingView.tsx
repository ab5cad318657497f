import { type ReactNode, use } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { IsClearOfKeyboard, useKeyboardHeight } from '@/platform/keyboard'
import { utilityStyles } from '@/theme/layout'
import { isIOS } from '@/utils/platform'
import { KeyAvoidingViewContext } from './KeyAvoidingViewContext'

// Air between the last field and the keyboard, which Android adds by itself.
const kAir = isIOS ? 8 : 0

export type KeyAvoidingViewProps = {
  keyboardVerticalOffset?: number
  /** For content that reaches down to the window's edge. */
  ignoreBottomInset?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Ends above the keyboard. Modals and sheets do so by themselves. */
export function KeyAvoidingView({
  keyboardVerticalOffset = 0,
  ignoreBottomInset,
  style,
  children,
}: KeyAvoidingViewProps) {
  const { bottom } = useSafeAreaInsets()
  const keyboardHeight = useKeyboardHeight()
  const isCovered = !use(IsClearOfKeyboard) && keyboardHeight > 0
  const paddingBottom = isCovered
    ? keyboardHeight + keyboardVerticalOffset - (ignoreBottomInset ? 0 : bottom) + kAir
    : 0
  return (
    <View style={[utilityStyles.flex, style, { paddingBottom }]}>
      <IsClearOfKeyboard value>
        <KeyAvoidingViewContext value={{ paddingBottom }}>{children}</KeyAvoidingViewContext>
      </IsClearOfKeyboard>
    </View>
  )
}
