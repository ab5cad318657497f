/*
 * Turns pinch, drag, double tap, wheel and keys into one scale and offset for a picture. They all
 * write the shared value zoom, which $zoom draws. Pinch and drag reckon from start, the state
 * saved as they began, so each update replaces the one before instead of adding to it. Whether the
 * picture is enlarged is also React state, which enables the drag and is reported to the owner.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import {
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler'
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { listenToZoomInput } from '@/platform/zoomInput'
import { timing } from '@/theme/layout'
import { kDoubleTapScale, keepInFrame, kMaxScale, kWhole, type Zoom, zoomAt } from './zoomRules'

type Settings = {
  /** Of the frame, whose top stands `top` below that of the window. */
  width: number
  height: number
  top: number
  /** Only the picture in view listens to wheel and keys; one that leaves the view is shown whole again. */
  isActive: boolean
  onZoomChange: (isZoomed: boolean) => void
}

const kKeySteps: Record<string, number> = { '+': 1.5, '=': 1.5, '-': 1 / 1.5 }

/** Fingers, mouse wheel and keys on one picture. */
export function useZoom({ width, height, top, isActive, onZoomChange }: Settings) {
  const frame = { width, height }
  const zoom = useSharedValue<Zoom>(kWhole)
  const start = useSharedValue<Zoom>(kWhole)
  const [isZoomed, setIsZoomed] = useState(false)

  // Drops repeats: the owner hears only of a change between whole and zoomed, not of each wheel
  // step.
  const tell = (zoomed: boolean) => {
    if (zoomed === isZoomed) return
    setIsZoomed(zoomed)
    onZoomChange(zoomed)
  }
  const settle = (next: Zoom) => {
    'worklet'
    // A pinch may end at 0.6, as its updates have no lower bound; this makes it 1 with no offset.
    // The target is also what gets reported, because zoom is still on its way there.
    const target = keepInFrame(next, frame)
    zoom.value = withTiming(target, { duration: timing.quickest })
    scheduleOnRN(tell, target.scale > 1)
  }
  const remember = () => {
    'worklet'
    start.value = zoom.value
  }

  const pinch = usePinchGesture({
    onActivate: remember,
    onUpdate: ({ scale, focalX, focalY }) => {
      'worklet'
      // From a start of 2, a spread of 1.5 gives 3, while one of 3 is held at 4.
      const wanted = Math.min(start.value.scale * scale, kMaxScale)
      zoom.value = zoomAt(start.value, wanted, { x: focalX, y: focalY }, frame)
    },
    onDeactivate: () => {
      'worklet'
      settle(zoom.value)
    },
  })
  const pan = usePanGesture({
    enabled: isZoomed,
    maxPointers: 1,
    onActivate: remember,
    onUpdate: ({ translationX, translationY }) => {
      'worklet'
      const { scale, x, y } = start.value
      zoom.value = keepInFrame({ scale, x: x + translationX, y: y + translationY }, frame)
    },
  })
  const doubleTap = useTapGesture({
    numberOfTaps: 2,
    // In a frame 400 wide, a tap at x = 300 on the whole picture gives the offset 100 - 100 * 2.5
    // = -150, so the tapped spot stays under the finger.
    onActivate: ({ x, y }) => {
      'worklet'
      settle(zoom.value.scale > 1 ? kWhole : zoomAt(zoom.value, kDoubleTapScale, { x, y }, frame))
    },
  })
  const gesture = useSimultaneousGestures(pinch, pan, doubleTap)

  const scaleBy = useEffectEvent((factor: number, point = { x: width / 2, y: height / 2 }) => {
    const next = keepInFrame(zoomAt(zoom.value, zoom.value.scale * factor, point, frame), frame)
    zoom.value = next
    tell(next.scale > 1)
  })
  const showWhole = useEffectEvent(() => {
    zoom.value = kWhole
    tell(false)
  })
  useEffect(() => {
    if (!isActive) return
    const stop = listenToZoomInput({
      // The exponent makes wheel steps multiply, so amounts of 0.5 and -0.5 cancel out as long as
      // no limit is hit.
      onWheel: (amount, { x, y }) => scaleBy(Math.exp(amount), { x, y: y - top }),
      onKey: (key) => kKeySteps[key] && scaleBy(kKeySteps[key]),
    })
    return () => {
      stop()
      showWhole()
    }
  }, [isActive, top])

  const $zoom = useAnimatedStyle(() => ({
    transform: [{ translateX: zoom.value.x }, { translateY: zoom.value.y }, { scale: zoom.value.scale }],
  }))
  return { gesture, isZoomed, $zoom }
}
