import { usePanGesture } from 'react-native-gesture-handler'
import { useSharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

// More than a list inside the sheet needs before it scrolls: then the finger belongs to the list.
const kMinDistance = 12

/** A drag that leads down, farther than aside, asks to close, however far up the finger goes afterwards. */
export function useDragToClose(enabled: boolean, onRequestClose?: () => void) {
  const farthest = useSharedValue({ down: 0, aside: 0 })
  const requestClose = () => onRequestClose?.()
  return usePanGesture({
    testID: 'sheet',
    enabled,
    minDistance: kMinDistance,
    onActivate: () => {
      'worklet'
      farthest.value = { down: 0, aside: 0 }
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet'
      const { down, aside } = farthest.value
      farthest.value = { down: Math.max(down, translationY), aside: Math.max(aside, Math.abs(translationX)) }
    },
    onDeactivate: ({ canceled }) => {
      'worklet'
      const { down, aside } = farthest.value
      if (down > aside && !canceled) scheduleOnRN(requestClose)
    },
  })
}
