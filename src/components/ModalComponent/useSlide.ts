/*
 * Turns a visibility flag into a spring-driven offset and a flag that keeps the layer mounted.
 * Opening sets `shown` while rendering, then the effect springs the offset to 0; closing springs
 * it back to `contentHeight` while a short timer clears `shown`.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useSharedValue, withSpring } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { timing } from '@/theme/layout'
import { delay } from '@/utils/async'

const kSpring = { duration: timing.quick, dampingRatio: 2 }
const kReportDelay = 500

/**
 * Moves the sheet up and down. `shown` says whether its layer is there: it goes while the sheet still slides, so that
 * both disappear together.
 */
export function useSlide(visible: boolean, contentHeight: number, onFinished?: (opened: boolean) => void) {
  const [shown, setShown] = useState(visible)
  const offset = useSharedValue(contentHeight)
  const wasOpened = useRef(false)

  const report = useEffectEvent((opened: boolean) => onFinished?.(opened))
  const slide = useEffectEvent((opened: boolean) => {
    const onEnd = (wasOpening: boolean) => {
      delay(kReportDelay).then(() => report(wasOpening))
    }
    // Content that has grown starts from its full height: an offset of 300 with a height of 500
    // begins at 500.
    if (opened) offset.value = Math.max(offset.value, contentHeight)
    offset.value = withSpring(opened ? 0 : contentHeight, kSpring, () => {
      'worklet'
      scheduleOnRN(onEnd, opened)
    })
  })

  if (visible && !shown) setShown(true)
  useEffect(() => {
    if (visible) {
      wasOpened.current = true
      slide(true)
      return
    }
    // A sheet that mounts hidden has nothing to close, so it must not report an end.
    if (!wasOpened.current) return
    slide(false)
    const removal = setTimeout(() => setShown(false), timing.quickest / 2)
    // Opening again in time cancels the removal, which would otherwise hide the reopened sheet.
    return () => clearTimeout(removal)
  }, [visible])

  return { shown, offset }
}
