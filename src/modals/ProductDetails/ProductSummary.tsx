import { use } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components'
import { FinalSaleTag } from '@/components/FinalSaleTag'
import { PreLovedTag } from '@/components/PreLovedTag'
import { PriceDisplay } from '@/features/product/details'
import { ProductViewHeart } from '@/features/product/pictures'
import { ProductOptionsContext } from '@/store/productOptions'
import { spacing } from '@/theme'
import { FavoriteSourceLocation, type ProductRecord } from '@/types'
import { isPreLoved } from '@/utils/products'

export function ProductSummary({ product }: { product: ProductRecord }) {
  const { selectedVariant } = use(ProductOptionsContext)
  const { brandInfo, title, shipping } = product
  const preLoved = isPreLoved(product)
  const isFinalSale = !shipping?.returnable
  return (
    <View style={$productSummary.container}>
      <View style={$productSummary.text}>
        {!!brandInfo?.brand && <Text type="brandLgMedium" uppercase text={brandInfo.brand} />}
        {!!title && <Text text={title} />}
        <PriceDisplay product={selectedVariant?.price ? selectedVariant : product} preLoved={preLoved} />
        {(isFinalSale || preLoved) && (
          <View style={$productSummary.tags}>
            {isFinalSale && <FinalSaleTag />}
            {preLoved && <PreLovedTag />}
          </View>
        )}
      </View>
      <ProductViewHeart product={product} location={FavoriteSourceLocation.DiscoverFeed} />
    </View>
  )
}

const $productSummary = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing.medium,
    paddingTop: spacing.medium,
    paddingHorizontal: spacing.medium,
  },
  text: { flex: 1 },
  tags: { flexDirection: 'row', gap: spacing.extraSmall },
})
