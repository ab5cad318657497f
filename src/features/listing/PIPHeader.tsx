import { useState } from 'react'
import { type ImageSourcePropType, View } from 'react-native'
import { FeatureFlagKey, useFeatureFlag } from '@/analytics/featureFlags'
import { CompactToggle } from '@/components/CompactToggle'
import { Ghost, GhostChild } from '@/components/Ghost'
import { QueryImage } from '@/components/QueryImage'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import {
  getPrimaryCategory,
  isImageSearchQueryType,
  isLuxeOnly,
  setQueryLuxeOnly,
} from '@/services/partner/query'
import type { ProductIndexQuery, SortOption, StorefrontHeader, SwatchColor } from '@/types'
import { ColorSearchSwatch } from './ColorSearchSwatch'
import type { ProductIndexSlotProps } from './commerceData'
import { $pipHeader } from './headerStyles'
import { PIPStorefrontHeader } from './PIPStorefrontHeader'
import { RefinementBar, RefinementBarGhost, SortByBar } from './refinement'
import { laterSheets } from './refinement/laterSheets'

export type PIPHeaderProps = Omit<ProductIndexSlotProps, 'commerceDataSource' | 'setData' | 'watchData'> & {
  /** Absent where there is no storefront */
  cmsHeader?: { value?: StorefrontHeader | null; loading: boolean }
  colorSearch?: SwatchColor
  defaultSortOption: string
  navTitleMap: Record<string, string>
  /** The listing without any filter */
  ownQuery?: ProductIndexQuery
  selectedSortOption?: SortOption
  /** Absent where the order cannot be chosen */
  sortOptions?: SortOption[]
  shouldRenderLuxe?: boolean
  queryImage?: ImageSourcePropType
  queryColor?: string
}

const hasKeys = (record?: object) => Object.keys(record ?? {}).length > 0

/** What stands above the products of a listing: what is shown, and the ways to narrow and to sort it. */
export function PIPHeader({
  cmsHeader,
  colorSearch,
  commerceData,
  commerceDataLoading,
  defaultSortOption,
  navTitleMap,
  ownQuery,
  productQuery,
  selectedSortOption,
  setQuery,
  shouldRenderLuxe = true,
  queryImage,
  queryColor,
  sortOptions,
}: PIPHeaderProps) {
  const sheets = laterSheets.useValue()
  const [isSorting, setIsSorting] = useState(false)
  const [lastFacet, setLastFacet] = useState<string>()
  const isLuxeInBar = useFeatureFlag(FeatureFlagKey.SHOW_LUXE_FILTER, false)
  const isLuxe = isLuxeOnly(productQuery.refinements)
  const isColorSearch = Boolean(colorSearch)
  const showsProducts = !commerceDataLoading && commerceData.products.length > 0
  const closestMatch =
    showsProducts && !isImageSearchQueryType(productQuery) && productQuery.vectorizeTerm
      ? productQuery.keyword
      : undefined

  const refinements =
    commerceDataLoading && (hasKeys(productQuery.refinements) || !hasKeys(commerceData.refinements)) ? (
      <RefinementBarGhost isColorSearch={isColorSearch} />
    ) : (
      <RefinementBar
        commerceData={commerceData}
        navTitleMap={navTitleMap}
        primaryCategory={getPrimaryCategory(productQuery)}
        setQuery={setQuery}
        customColorFilter={isColorSearch ? undefined : queryColor}
        isImageSearch={Boolean(queryImage)}
        isColorSearch={isColorSearch}
        shouldRenderLuxe={shouldRenderLuxe && isLuxeInBar}
        hasLuxeSwitch={shouldRenderLuxe && !isLuxeInBar}
        ownQuery={ownQuery}
        lastFacet={lastFacet}
        onOpenFacet={setLastFacet}
      />
    )

  return (
    <>
      <View style={$pipHeader.container}>
        {cmsHeader && <PIPStorefrontHeader header={cmsHeader.value} loading={cmsHeader.loading} />}
        {queryImage && (
          <View style={$pipHeader.queryImageFrame}>
            <QueryImage source={queryImage} style={$pipHeader.queryImage} />
          </View>
        )}
        <View style={$pipHeader.refinementRow}>
          {colorSearch && <ColorSearchSwatch colorSwatch={colorSearch} />}
          {refinements}
        </View>
        {shouldRenderLuxe && !isLuxeInBar && (
          <CompactToggle
            title={translate('productIndex.showOnlyLuxe')}
            value={isLuxe}
            onPress={(on) => setQuery(setQueryLuxeOnly(on))}
          />
        )}
        {commerceDataLoading && <SortByGhost />}
        {closestMatch ? (
          <Text type="bodySm" style={$pipHeader.closestMatch}>
            {translate('productIndex.closestMatch')}
            <Text type="bodySmMedium" text={closestMatch} />
          </Text>
        ) : null}
        {showsProducts && (
          <SortByBar
            canSort={Boolean(sortOptions)}
            selectedSortOption={selectedSortOption}
            totalData={commerceData.total}
            onPress={() => setIsSorting(true)}
          />
        )}
      </View>
      {sortOptions && sheets && (
        <sheets.SortByModal
          defaultSortOption={defaultSortOption}
          selectedSortOption={selectedSortOption}
          setQuery={setQuery}
          sortOptions={sortOptions}
          visible={isSorting}
          onClose={() => setIsSorting(false)}
        />
      )}
    </>
  )
}

const SortByGhost = () => (
  <Ghost containerStyle={$pipHeader.sortGhost}>
    <GhostChild height={16} width={100} />
    <GhostChild height={16} width={100} />
  </Ghost>
)
