import { type ComponentRef, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import ReanimatedSwipeable from 'react-native-gesture-handler/ReanimatedSwipeable'
import { usePressGuard } from './pressGuard'
import type { SwipeRowProps } from './types'

/** A row that a swipe moves aside to show its actions. */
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
  return (
    <GestureHandlerRootView style={[$swipeRow.frame, style]}>
      <View ref={frame}>
        <ReanimatedSwipeable
          ref={ref}
          enabled={enabled}
          overshootLeft={false}
          overshootRight={false}
          renderRightActions={renderRightActions && ((_progress, _way, row) => renderRightActions(row))}
          renderLeftActions={renderLeftActions && ((_progress, _way, row) => renderLeftActions(row))}
          onSwipeableOpenStartDrag={guard.hold}
          onSwipeableCloseStartDrag={guard.hold}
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
const $swipeRow = StyleSheet.create({ frame: { flexShrink: 0 } })
