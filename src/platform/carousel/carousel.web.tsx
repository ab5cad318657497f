import { type ComponentRef, useEffect, useEffectEvent, useRef } from 'react'
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { listenToMouseDrag } from '../scroll/mouseDrag'
import type { CarouselListProps } from './types'

/** Fingers get the browser's own snapping; the mouse drags the list and then follows the caller's rule. */
export function CarouselList<Item>({
  itemWidth,
  itemsPerStep,
  swipeEnabled = true,
  onDragStart,
  onDragEnd,
  renderItem,
  style,
  contentContainerStyle,
  ...rest
}: CarouselListProps<Item>) {
  const frame = useRef<ComponentRef<typeof View>>(null)
  const canDrag = useEffectEvent(() => swipeEnabled)
  const dragStarted = useEffectEvent(() => onDragStart?.())
  const dragEnded = useEffectEvent((speed: number) => onDragEnd?.(speed))
  useEffect(
    () =>
      dragByMouse(frame.current as unknown as HTMLElement, {
        canDrag: () => canDrag(),
        onStart: () => dragStarted(),
        onEnd: (speed) => dragEnded(speed),
      }),
    [],
  )
  return (
    <View ref={frame} style={$carousel.frame}>
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        {...rest}
        contentContainerStyle={contentContainerStyle}
        style={[
          style,
          $carousel.snapping,
          { scrollPaddingLeft: leftPadding(contentContainerStyle) } as object,
          !swipeEnabled && $carousel.still,
        ]}
        renderItem={(info) => (
          <View style={info.index % itemsPerStep === 0 && $carousel.stepStart}>{renderItem?.(info)}</View>
        )}
      />
    </View>
  )
}

/** The browser snaps to the items, phones to steps from the start of the padding. */
function leftPadding(style: StyleProp<ViewStyle>) {
  const { paddingLeft, paddingStart, paddingHorizontal, padding } = StyleSheet.flatten(style) ?? {}
  return paddingLeft ?? paddingStart ?? paddingHorizontal ?? padding
}

const kSettlingTime = 800

type Callbacks = { canDrag: () => boolean; onStart: () => void; onEnd: (speed: number) => void }

function dragByMouse(frame: HTMLElement, { canDrag, onStart, onEnd }: Callbacks) {
  const list = frame.firstElementChild as HTMLElement
  let origin = 0
  let rest: ReturnType<typeof setTimeout> | undefined

  // Snapping would fight both the drag and the way to its end, so it waits until the list stands still.
  const setSnapping = (on: boolean) => {
    clearTimeout(rest)
    list.style.scrollSnapType = on ? '' : 'none'
  }
  const stop = listenToMouseDrag(frame, {
    canStart: canDrag,
    onMove(way, started) {
      if (!started) {
        if (Math.abs(way.x) <= Math.abs(way.y)) return false
        setSnapping(false)
        origin = list.scrollLeft
        onStart()
      }
      list.scrollLeft = origin - way.x
      return true
    },
    onEnd(speed) {
      onEnd(speed.x)
      rest = setTimeout(() => setSnapping(true), kSettlingTime)
    },
  })
  return () => {
    clearTimeout(rest)
    stop()
  }
}

const $carousel = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1 },
  snapping: { scrollSnapType: 'x mandatory' } as object,
  stepStart: { scrollSnapAlign: 'start' } as object,
  // Switching the scrolling off would also hold the page around the list.
  still: { overflowX: 'hidden', touchAction: 'pan-y' } as object,
})
