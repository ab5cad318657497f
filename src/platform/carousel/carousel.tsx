import type { Ref } from 'react'
import { FlatList } from 'react-native'
import type { CarouselListProps } from './types'

/** A horizontal list that comes to rest at the start of a step. */
export function CarouselList<Item>({
  ref,
  itemWidth,
  itemsPerStep,
  swipeEnabled = true,
  onDragStart,
  onDragEnd,
  ...rest
}: CarouselListProps<Item>) {
  return (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      {...rest}
      ref={ref as Ref<FlatList<Item>>}
      getItemLayout={(_, index) => ({ index, length: itemWidth, offset: index * itemWidth })}
      decelerationRate={0}
      snapToAlignment="start"
      snapToInterval={itemWidth * itemsPerStep}
      scrollEnabled={swipeEnabled}
      onScrollBeginDrag={onDragStart}
      onScrollEndDrag={({ nativeEvent }) => onDragEnd?.(nativeEvent.velocity?.x)}
    />
  )
}
