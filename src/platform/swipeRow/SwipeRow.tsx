import { type ComponentRef, type ReactNode, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import ReanimatedSwipeable from 'react-native-gesture-handler/ReanimatedSwipeable'
import { hiddenUnless } from '../focus'
import { usePressGuard } from './pressGuard'
import type { SwipeRowProps } from './types'

/**
 * A row that a swipe moves aside to show its actions. Who listens to the screen or uses keys finds them only then, so
 * the row itself has to offer the same.
 */
export function SwipeRow({
  ref,
  children,
  renderRightActions,
  renderLeftActions,
  onOpen,
  onClose,
  enabled = true,
  style,
}: SwipeRowProps) {
  const frame = useRef<ComponentRef<typeof View>>(null)
  const guard = usePressGuard(frame)
  const [isOpen, setIsOpen] = useState(false)
  const actions = (content: ReactNode) => (
    <View {...hiddenUnless(isOpen)} style={$swipeRow.actions}>
      {content}
    </View>
  )
  return (
    <GestureHandlerRootView style={[$swipeRow.frame, style]}>
      <View ref={frame}>
        <ReanimatedSwipeable
          ref={ref}
          enabled={enabled}
          overshootLeft={false}
          overshootRight={false}
          renderRightActions={
            renderRightActions && ((_progress, _way, row) => actions(renderRightActions(row)))
          }
          renderLeftActions={renderLeftActions && ((_progress, _way, row) => actions(renderLeftActions(row)))}
          onSwipeableOpenStartDrag={guard.hold}
          onSwipeableCloseStartDrag={guard.hold}
          onSwipeableWillOpen={() => setIsOpen(true)}
          onSwipeableWillClose={() => setIsOpen(false)}
          onSwipeableOpen={() => {
            guard.release()
            onOpen?.()
          }}
          onSwipeableClose={() => {
            guard.release()
            onClose?.()
          }}
        >
          {children}
        </ReanimatedSwipeable>
      </View>
    </GestureHandlerRootView>
  )
}

// Without a style of its own the frame would fill its parent, or shrink.
const $swipeRow = StyleSheet.create({ frame: { flexShrink: 0 }, actions: { flexDirection: 'row' } })
