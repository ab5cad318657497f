import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { IsClearOfKeyboard, useKeyboardHeight } from '@/platform/keyboard'
import { isIOS } from '@/utils/platform'

type Props = {
  /** Its picture reaches under the status bar, and it keeps its own controls clear of that. */
  isFullScreen: boolean
  children: ReactNode
}

/** Keeps a modal clear of the status bar, the navigation bar and the keyboard. */
export function ModalFrame({ isFullScreen, children }: Props) {
  const { top, right, bottom, left } = useSafeAreaInsets()
  const keyboardHeight = useKeyboardHeight()
  const $edges = {
    flex: 1,
    // On iOS a modal is a card that begins below the status bar.
    paddingTop: isFullScreen || isIOS ? 0 : top,
    paddingRight: right,
    paddingBottom: Math.max(bottom, keyboardHeight),
    paddingLeft: left,
  }
  return (
    <View style={$edges}>
      <IsClearOfKeyboard value>{children}</IsClearOfKeyboard>
    </View>
  )
}
