import { usePanGesture } from 'react-native-gesture-handler'
import { useSharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

// More than a list inside the sheet needs before it scrolls: then the finger belongs to the list.
const kMinDistance = 12

/** A drag that leads mainly downwards asks to close, also when the finger goes up again afterwards. */
export function useDragToClose(enabled: boolean, onRequestClose?: () => void) {
  const farthest = useSharedValue({ distance: 0, isDown: false })
  const requestClose = () => onRequestClose?.()
  return usePanGesture({
    testID: 'sheet',
    enabled,
    minDistance: kMinDistance,
    onActivate: () => {
      'worklet'
      farthest.value = { distance: 0, isDown: false }
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet'
      const distance = Math.hypot(translationX, translationY)
      if (distance > farthest.value.distance)
        farthest.value = { distance, isDown: translationY > Math.abs(translationX) }
    },
    onDeactivate: ({ canceled }) => {
      'worklet'
      if (farthest.value.isDown && !canceled) scheduleOnRN(requestClose)
    },
  })
}
