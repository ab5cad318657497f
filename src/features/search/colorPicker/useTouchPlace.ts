import { usePanGesture } from 'react-native-gesture-handler'

/** Tells where the finger or the mouse is, from the moment it comes down. */
export const useTouchPlace = (onMove: (place: { x: number; y: number }) => void) =>
  usePanGesture({
    runOnJS: true,
    minDistance: 1, // the first movement counts, before what lies around takes it for scrolling
    maxPointers: 1,
    onBegin: onMove,
    onUpdate: onMove,
  })
