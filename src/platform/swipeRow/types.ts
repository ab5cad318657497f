import type { ComponentRef, ReactNode, Ref, RefObject } from 'react'
import type { StyleProp, View, ViewStyle } from 'react-native'
import type { SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable'

export type SwipeRowMethods = SwipeableMethods

export type SwipeRowProps = {
  ref?: Ref<SwipeRowMethods>
  children: ReactNode
  /** What a swipe to the left uncovers. */
  renderRightActions?: (row: SwipeRowMethods) => ReactNode
  /** What a swipe to the right uncovers. */
  renderLeftActions?: (row: SwipeRowMethods) => ReactNode
  onOpen?: () => void
  onClose?: () => void
  enabled?: boolean
  style?: StyleProp<ViewStyle>
}

/** Keeps presses away from the row between `hold` and a moment after `release`. */
export type UsePressGuard = (frame: RefObject<ComponentRef<typeof View> | null>) => {
  hold(): void
  release(): void
}
