import type { ComponentType } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Grid, type GridProps } from '@/components/Grid'
import { LoadFailure } from '@/components/LoadFailure'
import { ScreenLoader } from '@/components/ScreenLoader'
import { useRefreshControl } from '@/components/useRefreshControl'
import { productCellKey, productCellStyle } from '@/features/product/tile/styles'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { isImageSearchQueryType } from '@/services/partner/query'
import type { CommerceData, CommerceDataSource, ProductIndexQuery, ProductRecord } from '@/types'
import { isEqual } from '@/utils/isEqual'
import { useRenewal } from '@/utils/results'
import {
  type CommerceViewProps,
  type ProductIndexSlotProps,
  type SetProductQuery,
  withCommerceData,
} from './commerceData'
import { ListingFailure } from './ListingFailure'
import { NoResult, type NoResultProps } from './NoResult'
import { takeOpeningPage, takeOpeningRequest } from './openingPage'
import { useShownProducts } from './useShownProducts'

type Slot = ComponentType<ProductIndexSlotProps>

export type ProductIndexListProps = {
  commerceDataSource: CommerceDataSource
  productQuery: ProductIndexQuery
  setQuery: SetProductQuery
  HeaderComponent: Slot
  PaginationComponent: Slot
  ProductComponent: ComponentType<{ product: ProductRecord; index: number }>
  /** Shown while products are on their way. */
  GhostComponent?: ComponentType
  /** Shown when a search by photo has failed. */
  ErrorComponent: ComponentType<{ error?: unknown; onCTAPress?: () => void }>
  NoResultComponent?: ComponentType<NoResultProps>
  gridProps?: Partial<GridProps<ProductRecord>>
  style?: StyleProp<ViewStyle>
}

const kNoPage: CommerceData = { products: [], navMenu: {} }

/** The products of a query in two columns, from the first skeleton to the last page. */
export const ProductIndexList = withCommerceData<ProductIndexListProps>(
  (source, { productQuery }) => takeOpeningRequest(productQuery) ?? source.fetchProductIndex(productQuery),
  (previous, current) => !isEqual(previous.productQuery, current.productQuery),
  ({ productQuery }) => takeOpeningPage(productQuery),
)(ProductIndexListView)

function ProductIndexListView(props: ProductIndexListProps & CommerceViewProps<ProductIndexListProps>) {
  const { commerceData = kNoPage, isLoading, error, productQuery, setQuery, commerceLoadData } = props
  const { HeaderComponent, PaginationComponent, ProductComponent, GhostComponent, ErrorComponent } = props
  const { NoResultComponent = NoResult, gridProps, style, failedProps, isOutdated } = props
  const { pop } = useAppNavigation()
  const [refreshControl] = useRefreshControl(() => commerceLoadData())
  const products = useShownProducts({ commerceData, isLoading, productQuery })

  const retry = () => (failedProps ? setQuery(failedProps.productQuery) : commerceLoadData())
  // Only what was missing comes by itself: products in view are the shopper's to change.
  const isMissing = Boolean(error) && (isOutdated || !commerceData.products.length)
  useRenewal(() => isMissing && retry())

  const isImageSearch = isImageSearchQueryType(productQuery)
  const isEmpty = !isLoading && !commerceData.products.length && !commerceData.categoryRedirect

  const slotProps: ProductIndexSlotProps = {
    commerceData,
    commerceDataLoading: isLoading,
    commerceDataSource: props.commerceDataSource,
    productQuery,
    setData: commerceLoadData,
    watchData: props.watchCommerceData,
    setQuery,
  }
  const header = <HeaderComponent key="productIndexListHeader" {...slotProps} />

  if (isImageSearch && isLoading && Object.keys(productQuery.refinements ?? {}).length <= 1) {
    return <ScreenLoader tx="searchWithPhoto.loading" />
  }
  if (isMissing) {
    return isImageSearch ? (
      <ErrorComponent key="productIndexErrorComponent" error={error} onCTAPress={pop} />
    ) : (
      <LoadFailure onRetry={retry} />
    )
  }
  if (isEmpty) {
    return <NoResultComponent key="productIndexNoResultsComponent" {...slotProps} HeaderComponent={header} />
  }
  return (
    <Grid
      {...gridProps}
      numColumns={2}
      data={products}
      keyExtractor={productCellKey}
      // Placements leave a listing that grows by a page.
      keepsPlace
      ListHeaderComponent={
        <>
          {header}
          {error ? <ListingFailure onRetry={retry} /> : null}
        </>
      }
      // Not while the placements are on their way: its button would move from under the finger.
      ListFooterComponent={
        isLoading || products.length ? (
          <PaginationComponent key="productIndexListFooter" {...slotProps} />
        ) : undefined
      }
      ListEmptyComponent={GhostComponent}
      refreshControl={refreshControl}
      renderItem={({ item, index }) => (
        <View style={productCellStyle(index)}>
          <ProductComponent product={item} index={index} />
        </View>
      )}
      style={style}
    />
  )
}
