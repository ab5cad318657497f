import { type ReactElement, useId } from 'react'
import { LoadFailure, useRefreshControl } from '@/components'
import { kPipItemHeight, ProductGrid, ProductGridGhost } from '@/features/product/tile'
import { useAppSize } from '@/platform/appSize'
import { partnerDataSource } from '@/services/partner'
import { useRecord } from '@/utils/results'
import { $featuredDealsList } from './styles'
import { useTileActions } from './useTileActions'

/** The first deals of all categories, in two columns. */
export function FeaturedDealsComponent({ Header, Footer }: { Header: ReactElement; Footer: ReactElement }) {
  // Each page has its own: one that is opened later shows what the shop says by then.
  const [{ value: deals, loading }, reload] = useRecord(['deals', useId()], () =>
    partnerDataSource.fetchDeals(),
  )
  const [refreshControl] = useRefreshControl(reload)
  const tileActions = useTileActions()

  const failure = deals ? null : <LoadFailure onRetry={reload} style={$featuredDealsList.failure} />
  // The skeleton stands inside the list: in place of it, the header would be made, and load, a second time.
  return (
    <ProductGrid
      {...tileActions}
      data={loading ? [] : deals}
      ListHeaderComponent={Header}
      ListEmptyComponent={loading ? <DealsGhost /> : failure}
      ListFooterComponent={loading ? null : Footer}
      refreshControl={refreshControl}
    />
  )
}

function DealsGhost() {
  const tileWidth = useAppSize().width / 2 - 20
  return (
    <ProductGridGhost itemAspectRatio={kPipItemHeight / tileWidth} style={$featuredDealsList.gridGhost} />
  )
}
