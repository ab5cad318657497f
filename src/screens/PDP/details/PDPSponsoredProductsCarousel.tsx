import { StyleSheet, View } from 'react-native'
import { FeatureFlagKey, useFeatureFlag } from '@/analytics'
import {
  kPipItemHeight,
  NostoCarouselHeader,
  ProductCarousel,
  ProductCarouselGhost,
} from '@/features/product/tile'
import { translate } from '@/i18n'
import { useProductNavigator } from '@/navigation/openers'
import { MiraklPageType, miraklAdsDataSource } from '@/services/ads'
import type { ProductRecord } from '@/types'
import { useRecord } from '@/utils/results'

/** Fewer look lost. */
const kLeastProducts = 3

/** Paid placements that go with a product. */
export function PDPSponsoredProductsCarousel({ product: { resourceId } }: { product: ProductRecord }) {
  const isShown = useFeatureFlag(FeatureFlagKey.SHOW_PDP_ADS_CAROUSEL, true)
  const [{ value: products = [], loading }] = useRecord(
    ['sponsored products', resourceId],
    resourceId
      ? () => miraklAdsDataSource.fetchSponsoredProducts(resourceId, MiraklPageType.PRODUCT)
      : undefined,
  )
  const openProduct = useProductNavigator()

  if (!isShown || (!loading && products.length < kLeastProducts)) return null
  return (
    <View style={$sponsored.carousel}>
      {loading ? (
        <ProductCarouselGhost height={kPipItemHeight} />
      ) : (
        <>
          <NostoCarouselHeader title={translate('common.sponsored')} />
          <ProductCarousel data={products} hideAdLabel onItemPress={(item) => openProduct(item)} />
        </>
      )}
    </View>
  )
}

const $sponsored = StyleSheet.create({ carousel: { marginBottom: 40 } })
