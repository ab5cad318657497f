import { usePanGesture } from 'react-native-gesture-handler'
import { useSharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

// More than a list inside the sheet needs before it scrolls: then the finger belongs to the list.
const kMinDistance = 12

/** Any movement downwards asks to close, also when the finger goes up again afterwards. */
export function useDragToClose(enabled: boolean, onRequestClose?: () => void) {
  const movedDown = useSharedValue(false)
  const requestClose = () => onRequestClose?.()
  return usePanGesture({
    enabled,
    minDistance: kMinDistance,
    onActivate: () => {
      'worklet'
      movedDown.value = false
    },
    onUpdate: ({ translationY }) => {
      'worklet'
      if (translationY > 0) movedDown.value = true
    },
    onDeactivate: ({ canceled }) => {
      'worklet'
      if (movedDown.value && !canceled) scheduleOnRN(requestClose)
    },
  })
}
