import { stackData } from '@/utils/lists'
import { $multiCarousel, MultiCarousel, type MultiCarouselProps } from '../MultiCarousel'

type Props<Item> = Omit<MultiCarouselProps<Item[]>, 'data' | 'keyExtractor'> & {
  data?: readonly Item[] | null
  /** Takes the item with its column and its place there. */
  keyExtractor?: (item: Item, column: number, row: number) => string | undefined
}

/** Items in columns of two; `renderItem` draws a column. */
export function StackedCarousel<Item>({ data, keyExtractor, ...rest }: Props<Item>) {
  const columnKey = (column: Item[], position: number) => {
    const keys = column.map((item, row) => keyExtractor?.(item, position, row)).filter(Boolean)
    return keys.join('-') || String(position)
  }
  return (
    <MultiCarousel
      itemsPerPage={2}
      peekSize={24}
      contentContainerStyle={$multiCarousel.contentContainer}
      dotStyle={$multiCarousel.dotStyle}
      dotActiveStyle={$multiCarousel.dotActiveStyle}
      pageIndicatorStyle={$multiCarousel.pageIndicatorStyle}
      {...rest}
      data={data && stackData(data)}
      keyExtractor={columnKey}
    />
  )
}
