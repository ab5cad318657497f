import { type ComponentRef, useEffect, useEffectEvent, useRef } from 'react'
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { setRowRule } from '../scroll/rows'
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
  ListFooterComponentStyle,
  ...rest
}: CarouselListProps<Item>) {
  const startsStep = (index: number) => index % itemsPerStep === 0 && $carousel.stepStart
  const frame = useRef<ComponentRef<typeof View>>(null)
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
  // Switching the scrolling off would also hold the page around the list.
  still: { overflowX: 'hidden', touchAction: 'pan-y' } as object,
})
