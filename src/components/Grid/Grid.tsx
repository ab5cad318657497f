import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list'
import {
  type ComponentType,
  Fragment,
  type ReactElement,
  type Ref,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { useAppSize } from '@/platform/appSize'
import { renderListScrollView } from '@/platform/scroll'
import { spacing, utilityStyles } from '@/theme/layout'
import { dataKeyExtractor } from '@/utils/lists'
import { type GridCell, type GridRow, gridRows, rowKey } from './gridRows'

export type GridProps<T> = Omit<
  FlashListProps<GridRow<T>>,
  'data' | 'renderItem' | 'keyExtractor' | 'numColumns'
> & {
  data?: readonly T[] | null
  numColumns?: number
  renderItem: (cell: GridCell<T>) => ReactElement | null
  keyExtractor?: (item: T, index: number) => string
  /** Finished elements by the index of the row that each fills; `renderItem` gets them as items and hands them back. */
  insertRows?: Record<number, ReactElement>
  gridContainerStyle?: StyleProp<ViewStyle>
  rowSeparatorStyle?: StyleProp<ViewStyle>
  columnSeparatorStyle?: StyleProp<ViewStyle>
  gridListRef?: Ref<FlashListRef<GridRow<T>>>
  /** Holds the rows in view where they are when rows above them come or go. The items must be records. */
  keepsPlace?: boolean
  /** Shown once the list was scrolled by more than a window. */
  BackToTopComponent?: ComponentType<{ backToTop: () => void }>
  BackToTopStyle?: StyleProp<ViewStyle>
}

/** A long list of items in rows of equal columns. */
export function Grid<T>({
  data,
  numColumns = 2,
  renderItem,
  keyExtractor = dataKeyExtractor,
  insertRows,
  gridContainerStyle,
  rowSeparatorStyle,
  columnSeparatorStyle,
  gridListRef,
  keepsPlace,
  BackToTopComponent,
  BackToTopStyle,
  onScroll,
  ...rest
}: GridProps<T>) {
  const { height } = useAppSize()
  const list = useRef<FlashListRef<GridRow<T>>>(null)
  useImperativeHandle(gridListRef, () => list.current as FlashListRef<GridRow<T>>)
  const [isFarDown, setIsFarDown] = useState(false)

  const scroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    setIsFarDown(event.nativeEvent.contentOffset.y > height)
    onScroll?.(event)
  }

  // To the first row, not to a place: rows that are measured on the way would stop the movement.
  const backToTop = () => {
    const viewOffset = -(list.current?.getFirstItemOffset() ?? 0)
    list.current?.scrollToIndex({ index: 0, viewOffset, animated: true })
  }

  const renderRow = ({ item: { cells, isInserted }, index }: { item: GridRow<T>; index: number }) => (
    <>
      {index > 0 && <View style={rowSeparatorStyle} />}
      <View style={utilityStyles.row}>
        {cells.map((cell, column) => (
          // A row is used again for other items: the key keeps the state of their cells apart.
          <Fragment key={isInserted ? 'inserted' : keyExtractor(cell.item, cell.index)}>
            {column > 0 && <View style={columnSeparatorStyle} />}
            <View style={utilityStyles.flex}>{renderItem(cell)}</View>
          </Fragment>
        ))}
        {!isInserted &&
          Array.from({ length: numColumns - cells.length }, (_, column) => (
            <Fragment key={column}>
              <View style={columnSeparatorStyle} />
              <View style={utilityStyles.flex} />
            </Fragment>
          ))}
      </View>
    </>
  )

  return (
    <View style={[utilityStyles.flex, gridContainerStyle]}>
      <FlashList
        scrollEventThrottle={16}
        renderScrollComponent={renderListScrollView}
        {...rest}
        ref={list}
        data={gridRows(data ?? [], numColumns, insertRows)}
        keyExtractor={keepsPlace ? rowKey : undefined}
        renderItem={renderRow}
        onScroll={scroll}
      />
      {BackToTopComponent && isFarDown && (
        <View style={[$backToTop, BackToTopStyle]}>
          <BackToTopComponent backToTop={backToTop} />
        </View>
      )}
    </View>
  )
}

const { $backToTop } = StyleSheet.create({
  $backToTop: { position: 'absolute', right: spacing.medium, bottom: spacing.medium },
})
