import { StyleSheet, View } from 'react-native'
import { NostoCarousel } from '@/features/product/tile'
import { LocalRecentlyViewed } from '@/features/recentlyViewed'
import { useRouteData } from '@/navigation/routeData'
import { useNostoProductPage } from '@/store/recommendations'
import { selectRecentlyViewed } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import type { PDPRouteParams, ProductRecord } from '@/types'
import { MoreFromBrandHeader } from './MoreFromBrandHeader'
import { PDPSponsoredProductsCarousel } from './PDPSponsoredProductsCarousel'

type Props = { product: ProductRecord; onPressBrandHeader: () => void }

/** Where to go on from a product: its brand, paid placements, and what was looked at before. */
export function ProductRecommendations({ product, onPressBrandHeader }: Props) {
  const { nostoRef } = useRouteData<Partial<PDPRouteParams>>()
  const [campaigns, loading] = useNostoProductPage(
    product.id,
    Array.isArray(nostoRef) ? nostoRef[0] : nostoRef,
  )
  const { value: recentlyViewed = [] } = useAppSelector(selectRecentlyViewed)
  return (
    <View style={$recommendations.container}>
      <NostoCarousel
        campaign={campaigns?.moreFromBrand}
        loading={loading}
        HeaderComponent={
          <MoreFromBrandHeader title={product.brandInfo?.brand} onPress={onPressBrandHeader} />
        }
        style={$recommendations.carousel}
      />
      <PDPSponsoredProductsCarousel product={product} />
      {/* After a way back the newest is another product than the one on screen. */}
      {recentlyViewed.length > 1 && <LocalRecentlyViewed showFullList excludedProducts={[product.id]} />}
    </View>
  )
}

const $recommendations = StyleSheet.create({
  container: { marginTop: 40 },
  carousel: { marginBottom: 40 },
})
