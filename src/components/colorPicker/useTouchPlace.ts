import { usePanGesture } from 'react-native-gesture-handler'

/** Tells where the finger or the mouse is, from the moment it comes down. */
export const useTouchPlace = (onMove: (place: { x: number; y: number }) => void) =>
  usePanGesture({
    runOnJS: true,
    minDistance: 0, // what lies around must not take the finger for scrolling
    maxPointers: 1,
    onBegin: onMove,
    onUpdate: onMove,
  })
