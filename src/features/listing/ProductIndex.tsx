import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native'
import { use, useEffect, useState } from 'react'
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FeatureFlagKey, useFeatureFlag } from '@/analytics/featureFlags'
import { BackToTopComponent } from '@/components/BackToTop'
import { FadingTopBar, kTopBarBaseHeight } from '@/components/FadingTopBar'
import type { GridProps } from '@/components/Grid'
import { type ComponentProp, renderComponentProp } from '@/components/renderComponentProp'
import { PIPItem, type PIPItemProps } from '@/features/product/tile/PIPItem'
import { $productCell } from '@/features/product/tile/styles'
import { ScreenName } from '@/navigation/names'
import { useFindSimilarNavigator } from '@/navigation/openers'
import { useRouteData } from '@/navigation/routeData'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { useStorefrontCms } from '@/services/dato/sizedQueries'
import { partnerDataSource } from '@/services/partner/PartnerDataSource'
import {
  isImageSearchQueryType,
  kDefaultSortOption,
  onlyValueRefinement,
  sortByProperties,
} from '@/services/partner/query'
import { getPipTitle } from '@/store/productIndex/getPipTitle'
import { useProductIndex } from '@/store/productIndex/useProductIndex'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import {
  type CommerceData,
  type CommerceDataSource,
  type ProductIndexQuery,
  type ProductRecord,
  SearchFacet,
  type SwatchColor,
} from '@/types'
import { reportError } from '@/utils/errors'
import type { ProductIndexSlotProps } from './commerceData'
import { LoadMorePagination } from './LoadMorePagination'
import { HeaderSettingsContext, TileSettingsContext } from './listingContexts'
import { PIPHeader } from './PIPHeader'
import { ProductIndexError } from './ProductIndexError'
import { ProductIndexGhost } from './ProductIndexGhost'
import { ProductIndexList } from './ProductIndexList'
import { type ProductIndexRouteParams, readRouteParams } from './routeParams'

type Props = {
  /** What the listing is opened with; the shopper's own changes stay inside. */
  query: ProductIndexQuery
  /** The same without any filter */
  ownQuery?: ProductIndexQuery
  /** The filters that its address names. They leave the route when the shopper gives them up. */
  linkFilters?: string
  /** Another key begins another listing: nothing of the former one stays, not even when the new one fails. */
  listingKey?: string
  dataSource?: CommerceDataSource
  onPressItem?: PIPItemProps['onPress']
  /** Shown beside the filters */
  colorSearch?: SwatchColor
  title?: string
  hideLuxeToggle?: boolean
  FloatingHeaderComponent?: ComponentProp
  gridProps?: Partial<GridProps<ProductRecord>>
}

const chosenValues = (page: CommerceData | undefined, facet: SearchFacet) =>
  onlyValueRefinement(page?.selectedRefinements?.[facet])?.values[facet] ?? []

/** A listing of products with its title, its filters and its pages. */
export function ProductIndex({
  query: routeQuery,
  ownQuery = routeQuery,
  linkFilters,
  listingKey,
  dataSource = partnerDataSource,
  onPressItem,
  colorSearch,
  title,
  hideLuxeToggle,
  FloatingHeaderComponent,
  gridProps,
}: Props) {
  const { pop, replace } = useAppNavigation()
  const { top } = useSafeAreaInsets()
  const [scrollY] = useState(() => new Animated.Value(0))
  const opensSheet = useFeatureFlag(FeatureFlagKey.SHOW_FIND_SIMILAR_MODAL, true)
  const findSimilar = useFindSimilarNavigator(false, opensSheet)

  const route = readRouteParams(useRouteData<ProductIndexRouteParams>())
  // A storefront's banner reaches up behind the top bar, where a floating header stands.
  const storefront = useStorefrontCms(FloatingHeaderComponent ? undefined : route.categoryId)
  const {
    commerceData,
    dataFailed,
    dataLoaded,
    heldFilters,
    isMissing,
    navTitleMap,
    query,
    selectedSortOption,
    setQuery,
  } = useProductIndex(
    routeQuery,
    (categoryId) => replace(ScreenName.ProductIndex, { categoryId }),
    ownQuery,
    linkFilters,
  )
  const { setParams } = useNavigation<NavigationProp<ParamListBase>>()
  useEffect(() => {
    if (heldFilters !== linkFilters) setParams({ filters: heldFilters })
  }, [heldFilters, linkFilters, setParams])

  const photo = isImageSearchQueryType(query) ? query : undefined
  const hexColor = isImageSearchQueryType(query) ? undefined : query.hexColor
  const [chosenColor] = chosenValues(commerceData, SearchFacet.color)
  const swatch = route.searchByColor
  const selectedColor = photo ? chosenColor : (hexColor ?? swatch?.value ?? swatch?.hexCode ?? chosenColor)

  // A failure stands alone: there is no banner behind the bar then.
  const isTopBarFixed = isMissing || (!storefront?.value && !storefront?.loading)
  const scroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    scrollY.setValue(event.nativeEvent.contentOffset.y)
    gridProps?.onScroll?.(event)
  }

  return (
    <View style={$productIndex.screen}>
      <FadingTopBar
        alwaysVisible={isTopBarFixed}
        backButtonColor={isTopBarFixed || !storefront?.value ? 'black' : 'white'}
        onPressBack={pop}
        scrollY={scrollY}
        title={title ?? getPipTitle(Boolean(photo), route.title, route.categoryId, route.term)}
      />
      <View style={[$productIndex.content, isTopBarFixed && { paddingTop: top + kTopBarBaseHeight }]}>
        {renderComponentProp(FloatingHeaderComponent)}
        <HeaderSettingsContext
          value={{
            cmsHeader: storefront,
            colorSearch: photo
              ? undefined
              : hexColor && swatch?.hexCode
                ? { hexCode: hexColor }
                : colorSearch,
            defaultSortOption: kDefaultSortOption.id,
            navTitleMap,
            ownQuery,
            queryColor: hexColor,
            queryImage: photo?.imagePreview,
            selectedSortOption,
            shouldRenderLuxe:
              !hideLuxeToggle &&
              !photo &&
              !storefront?.value &&
              !storefront?.loading &&
              chosenValues(commerceData, SearchFacet.brand).length === 0,
            // Recommendations, like photos, have an order of their own.
            sortOptions: photo || dataSource !== partnerDataSource ? undefined : sortByProperties,
          }}
        >
          <TileSettingsContext value={{ selectedColor, onPress: onPressItem, onFindSimilar: findSimilar }}>
            <ProductIndexList
              key={listingKey}
              commerceDataSource={dataSource}
              productQuery={query}
              setQuery={setQuery}
              onDataLoaded={dataLoaded}
              onDataError={(error, shown) => {
                dataFailed(shown?.productQuery)
                reportError(error)
              }}
              HeaderComponent={ListingHeader}
              PaginationComponent={LoadMorePagination}
              ProductComponent={ListingTile}
              GhostComponent={ProductIndexGhost}
              ErrorComponent={ProductIndexError}
              gridProps={{
                rowSeparatorStyle: $productCell.rowSeparator,
                showsVerticalScrollIndicator: true,
                BackToTopComponent,
                BackToTopStyle: $productIndex.backToTop,
                ...gridProps,
                onScroll: scroll,
              }}
              style={[$productIndex.list, !isTopBarFixed && { paddingTop: top }]}
            />
          </TileSettingsContext>
        </HeaderSettingsContext>
      </View>
    </View>
  )
}

const ListingHeader = (slot: ProductIndexSlotProps) => (
  <PIPHeader
    {...use(HeaderSettingsContext)}
    commerceData={slot.commerceData}
    commerceDataLoading={slot.commerceDataLoading}
    productQuery={slot.productQuery}
    setQuery={slot.setQuery}
  />
)

const ListingTile = (item: { product: ProductRecord; index: number }) => (
  <PIPItem {...item} {...use(TileSettingsContext)} allowImageScroll />
)

const $productIndex = StyleSheet.create({
  screen: { flex: 1 },
  content: { flex: 1 },
  list: { flex: 1, backgroundColor: colors.systemBackgroundPrimary },
  backToTop: { right: spacing.medium, bottom: spacing.medium },
})
