import { type ComponentRef, type ReactElement, useEffect, useEffectEvent, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { colors } from '@/theme/colors'
import { listenToMouseDrag } from '../scroll/mouseDrag'
import type { RefreshControlProps } from './types'

const kSlop = 8
/** How far the sign is pulled before letting go starts the refresh, and the way that takes. */
const kTrigger = 64
const kResistance = 0.5

const noop = () => undefined

/** The browser has no such control of its own. This one works by touch and by mouse. */
export function RefreshControl({ refreshing, onRefresh, children }: RefreshControlProps): ReactElement {
  const frame = useRef<ComponentRef<typeof View>>(null)
  const [pulled, setPulled] = useState(0)

  const release = useEffectEvent(() => {
    if (pulled >= kTrigger && !refreshing) onRefresh?.()
    setPulled(0)
  })
  useEffect(() => listenToPull(frame.current as unknown as HTMLElement, setPulled, () => release()), [])

  const shown = refreshing ? kTrigger : pulled
  return (
    <View ref={frame} style={$refresh.frame}>
      {children}
      <View
        style={[
          $refresh.sign,
          pulled === 0 && $refresh.settling,
          {
            opacity: Math.min(1, shown / kTrigger),
            transform: [{ translateY: Math.min(shown, 1.5 * kTrigger) }],
          },
        ]}
      >
        <ActivityIndicator
          aria-label="Refreshing"
          aria-hidden={!refreshing}
          animating={refreshing}
          hidesWhenStopped={false}
          color={colors.iconPrimary}
          style={{ transform: [{ rotate: `${pulled * 3}deg` }] }}
        />
      </View>
    </View>
  )
}

function listenToPull(frame: HTMLElement, onPull: (way: number) => void, onRelease: () => void) {
  const isAtTop = () => (frame.firstElementChild?.scrollTop ?? 0) <= 0
  let start: Touch | undefined
  let pulling = false
  let stopFollowing: () => void = noop

  const onTouchStart = (event: TouchEvent) => {
    stopFollowing()
    pulling = false
    start = event.touches.length === 1 && isAtTop() ? event.touches[0] : undefined
    if (start) stopFollowing = followTouch(start.target, onTouchMove, onTouchEnd)
  }
  const onTouchMove = (event: TouchEvent) => {
    const finger = event.touches[0]
    if (!start || !finger) return
    const way = finger.clientY - start.clientY
    if (!pulling) {
      const sideways = Math.abs(finger.clientX - start.clientX)
      if (way < -kSlop || sideways > kSlop) start = undefined
      if (way < kSlop || !start) return
      pulling = true
    }
    // Without this the browser scrolls, and sends no further moves.
    if (event.cancelable) event.preventDefault()
    onPull(Math.max(0, (way - kSlop) * kResistance))
  }
  const onTouchEnd = () => {
    stopFollowing()
    if (pulling) onRelease()
    start = undefined
    pulling = false
  }
  frame.addEventListener('touchstart', onTouchStart, { passive: true })
  // Tells the browser before the first touch that its moves may be held back.
  frame.addEventListener('touchmove', noop, { passive: false })
  const stopMouse = listenToMouseDrag(frame, {
    canStart: isAtTop,
    onMove(way, started) {
      if (!started && way.y <= Math.abs(way.x)) return false
      onPull(Math.max(0, way.y * kResistance))
      return true
    },
    onEnd: onRelease,
  })
  return () => {
    frame.removeEventListener('touchstart', onTouchStart)
    frame.removeEventListener('touchmove', noop)
    stopFollowing()
    stopMouse()
  }
}

/** A touch speaks to the element on which it began, also when that has left the page: there the frame hears nothing. */
function followTouch(element: EventTarget, onMove: (event: TouchEvent) => void, onEnd: () => void) {
  // React's own listeners are passive: they could not hold back the scrolling.
  element.addEventListener('touchmove', onMove as EventListener, { passive: false })
  element.addEventListener('touchend', onEnd)
  element.addEventListener('touchcancel', onEnd)
  return () => {
    element.removeEventListener('touchmove', onMove as EventListener)
    element.removeEventListener('touchend', onEnd)
    element.removeEventListener('touchcancel', onEnd)
  }
}

const kSize = 40

const $refresh = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  sign: {
    position: 'absolute',
    top: -kSize,
    alignSelf: 'center',
    width: kSize,
    height: kSize,
    borderRadius: kSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.systemBackgroundPrimary,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.14)',
    pointerEvents: 'none',
  },
  settling: { transitionProperty: 'transform, opacity', transitionDuration: '200ms' } as object,
})
