import { type ComponentRef, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { setRowRule } from '../scroll/rows'
import type { CarouselListProps } from './types'

/** Fingers get the browser's own snapping; the mouse drags the list and then follows the caller's rule. */
export function CarouselList<Item>({
  ref,
  itemWidth,
  itemsPerStep,
  swipeEnabled = true,
  onDragStart,
  onDragEnd,
  renderItem,
  style,
  contentContainerStyle,
  ListFooterComponentStyle,
  ...rest
}: CarouselListProps<Item>) {
  const startsStep = (index: number) => index % itemsPerStep === 0 && $carousel.stepStart
  const frame = useRef<ComponentRef<typeof View>>(null)
  const list = useRef<FlatList<Item>>(null)
  const target = useRef<ComponentRef<typeof View>>(null)
  useImperativeHandle(ref, () => ({
    scrollToOffset(place) {
      const mark = target.current as unknown as HTMLElement
      mark.style.left = `${place.offset}px`
      list.current?.scrollToOffset(place)
    },
  }))
  const canDrag = useEffectEvent(() => swipeEnabled)
  const dragStarted = useEffectEvent(() => onDragStart?.())
  const dragEnded = useEffectEvent((speed: number) => onDragEnd?.(speed))
  useEffect(() => {
    const list = (frame.current as unknown as HTMLElement).firstElementChild!
    setRowRule(list, {
      canDrag: () => canDrag(),
      onStart: () => dragStarted(),
      onEnd: (speed) => dragEnded(speed),
    })
  }, [])
  return (
    <View ref={frame} style={$carousel.frame}>
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        {...rest}
        ref={list}
        // The browser comes to rest only at what is there, and far items are drawn after the way to them.
        ListHeaderComponent={<View key={rest.data?.length} ref={target} style={$carousel.target} />}
        getItemLayout={(_, index) => ({ index, length: itemWidth, offset: index * itemWidth })}
        contentContainerStyle={contentContainerStyle}
        style={[
          style,
          $carousel.snapping,
          { scrollPaddingLeft: leftPadding(contentContainerStyle) } as object,
          !swipeEnabled && $carousel.still,
        ]}
        renderItem={(info) => <View style={startsStep(info.index)}>{renderItem?.(info)}</View>}
        ListFooterComponentStyle={[ListFooterComponentStyle, startsStep(rest.data?.length ?? 0)]}
      />
    </View>
  )
}

/** The browser snaps to the items, phones to steps from the start of the padding. */
function leftPadding(style: StyleProp<ViewStyle>) {
  const { paddingLeft, paddingStart, paddingHorizontal, padding } = StyleSheet.flatten(style) ?? {}
  return paddingLeft ?? paddingStart ?? paddingHorizontal ?? padding
}

const $carousel = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1 },
  snapping: { scrollSnapType: 'x mandatory' } as object,
  stepStart: { scrollSnapAlign: 'start' } as object,
  target: { position: 'absolute', width: 1, height: 1, scrollSnapAlign: 'start' } as object,
  // Switching the scrolling off would also hold the page around the list.
  still: { overflowX: 'hidden', touchAction: 'pan-y' } as object,
})
