import { StyleSheet, View } from 'react-native'
import { NostoCarousel } from '@/features/product/tile'
import { LocalRecentlyViewed } from '@/features/recentlyViewed'
import { translate } from '@/i18n'
import { useRouteData } from '@/navigation/routeData'
import type { NostoSlotResults } from '@/services/nosto'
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
  // No slot of the service fills this one so far: a placeholder would stand for nothing.
  const { youMightLike }: NostoSlotResults = campaigns ?? {}
  const { value: recentlyViewed } = useAppSelector(selectRecentlyViewed)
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
      {recentlyViewed &&
        (recentlyViewed.length > 1 ? (
          <LocalRecentlyViewed showFullList excludedProducts={[product.id]} />
        ) : (
          youMightLike && (
            <NostoCarousel
              campaign={youMightLike}
              loading={loading}
              title={translate('pdp.youMayAlsoLike')}
              style={$recommendations.carousel}
            />
          )
        ))}
    </View>
  )
}

const $recommendations = StyleSheet.create({
  container: { marginTop: 40 },
  carousel: { marginBottom: 40 },
})
