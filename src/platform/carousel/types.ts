import type { Ref } from 'react'
import type { FlatList, FlatListProps } from 'react-native'

export type CarouselRef = Pick<FlatList, 'scrollToOffset'>

export type CarouselListProps<Item> = Omit<
  FlatListProps<Item>,
  | 'horizontal'
  | 'getItemLayout'
  | 'onScrollBeginDrag'
  | 'onScrollEndDrag'
  | 'snapToInterval'
  | 'ListHeaderComponent'
> & {
  ref?: Ref<CarouselRef>
  itemWidth: number
  /** How many items one step of the snapping covers. */
  itemsPerStep: number
  /** Off: only the program moves the list; a page around it still scrolls by a finger on it. */
  swipeEnabled?: boolean
  onDragStart?: () => void
  /** Takes the horizontal speed of the finger or mouse, in points per millisecond, below 0 to the left. */
  onDragEnd?: (speed?: number) => void
}
