import { type ComponentRef, useRef } from 'react'
import { View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import ReanimatedSwipeable from 'react-native-gesture-handler/ReanimatedSwipeable'
import { usePressGuard } from './pressGuard'
import type { SwipeRowProps } from './types'

const kFriction = 1.5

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
    <GestureHandlerRootView style={style}>
      <View ref={frame}>
        <ReanimatedSwipeable
          ref={ref}
          enabled={enabled}
          friction={kFriction}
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
