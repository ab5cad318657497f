import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { type ComponentType, useEffect, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { LoadFailure } from '@/components/LoadFailure'
import { useRefreshControl } from '@/components/useRefreshControl'
import { ProductGridGhost } from '@/features/product/tile/ProductGridGhost'
import { useScrollRefresh } from '@/navigation'
import { useAppSize } from '@/platform/appSize'
import { renderListScrollView, userScrollProps } from '@/platform/scroll'
import type { ProductRecord } from '@/types'
import { useRenewal } from '@/utils/results'
import type { TileProps } from './DiscoverGridItem'
import { DiscoverGridRow, rowKind } from './DiscoverGridRow'
import { $discoverFeed, ITEM_ASPECT_RATIO, NUMBER_OF_COLUMNS } from './styles'
import { useDiscoverRows } from './useDiscoverRows'

/** How many heights of the list before its end the next page is asked for */
const kNearEnd = 5
const kGhostRows = 5

type Props = Pick<TileProps, 'handleProductTap' | 'showTooltip'> & {
  ListHeaderComponent: ComponentType
  isShown: boolean
}

/** The endless feed. It loads out of sight, and is drawn when it is first shown. */
export function DiscoverGrid({ handleProductTap, showTooltip, ListHeaderComponent, isShown }: Props) {
  const [wasShown, setWasShown] = useState(isShown)
  if (isShown && !wasShown) setWasShown(true)
  const { rows, hasFailed, hasEnded, reset, loadNext } = useDiscoverRows(wasShown)
  const [refreshControl, refresh] = useRefreshControl(reset)
  const [list, trackScroll] = useScrollRefresh<FlashListRef<ProductRecord[]>>(refresh, isShown)
  const { height } = useAppSize()
  const [hasScrolled, setHasScrolled] = useState(false)

  const isEmpty = rows.length === 0
  const retry = isEmpty ? reset : loadNext
  useRenewal(() => hasFailed && retry(), isShown)
  useEffect(() => {
    if (isEmpty) list.current?.scrollToOffset({ offset: 0, animated: false })
  }, [isEmpty, list])

  // The list's own report of its end comes only once, and a page that failed would never be asked for again.
  const onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    trackScroll(event)
    const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent
    const rest = contentSize.height - contentOffset.y - layoutMeasurement.height
    if (hasScrolled && rest < kNearEnd * layoutMeasurement.height) loadNext()
  }

  if (!wasShown) return null
  const footer = hasFailed ? (
    <LoadFailure onRetry={retry} style={[$discoverFeed.failure, { minHeight: height / 2 }]} />
  ) : (
    <ProductGridGhost
      numberOfColumns={NUMBER_OF_COLUMNS}
      numberOfRows={kGhostRows}
      itemAspectRatio={ITEM_ASPECT_RATIO}
    />
  )
  return (
    <FlashList
      ref={list}
      data={rows}
      getItemType={(_, index) => rowKind(index)}
      renderItem={({ item, index }) => (
        <DiscoverGridRow
          items={item}
          index={index}
          handleProductTap={handleProductTap}
          showPrice
          showTooltip={showTooltip && index === 0}
        />
      )}
      ListHeaderComponent={ListHeaderComponent}
      ListFooterComponent={hasEnded ? undefined : footer}
      maintainVisibleContentPosition={{ disabled: true }}
      refreshControl={refreshControl}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      renderScrollComponent={renderListScrollView}
      onScroll={onScroll}
      {...userScrollProps(() => setHasScrolled(true))}
    />
  )
}
