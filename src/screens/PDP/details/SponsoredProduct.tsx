import { StyleSheet, View } from 'react-native'
import { PreLovedTag } from '@/components/PreLovedTag'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { PriceDisplay } from '@/features/product/details'
import { ProductImage, useProductPromo } from '@/features/product/tile'
import { useProductNavigator } from '@/navigation/openers'
import { MiraklPageType } from '@/services/ads'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import type { ProductRecord } from '@/types'
import { isPreLoved } from '@/utils/products'
import { useSponsoredProduct } from './useSponsoredProduct'

/** A card with one paid placement. */
export function SponsoredProduct({ product }: { product: ProductRecord }) {
  const sponsored = useSponsoredProduct(product, MiraklPageType.PRODUCT)
  return sponsored?.images[0] ? <SponsoredCard product={sponsored} /> : null
}

function SponsoredCard({ product }: { product: ProductRecord }) {
  const openProduct = useProductNavigator()
  const [promotion] = useProductPromo(product.promotions)
  const preLoved = isPreLoved(product)
  return (
    <Touchable
      activeOpacity={1}
      accessibilityLabel={product.title}
      onPress={() => openProduct(product)}
      style={$sponsoredCard.row}
    >
      <ProductImage product={product} source={product.images[0]} containerStyle={$sponsoredCard.picture} />
      <View style={$sponsoredCard.texts}>
        <Text type="captionSm" secondary tx="common.sponsored" />
        <Text type="brandMdMedium" uppercase text={product.brandInfo?.brand} style={$sponsoredCard.brand} />
        <Text type="bodySm" numberOfLines={2} text={product.title} />
        {promotion && <Text type="bodySmMedium" accent text={promotion} />}
        <PriceDisplay product={product} preLoved={preLoved} />
        {preLoved && <PreLovedTag style={$sponsoredCard.tag} />}
      </View>
    </Touchable>
  )
}

const $sponsoredCard = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: spacing.medium,
    marginTop: 40,
    marginHorizontal: spacing.medium,
    padding: spacing.small,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.bordersPrimary,
  },
  picture: { width: 80, height: 80 },
  texts: { flexShrink: 1, maxWidth: 200 },
  brand: { letterSpacing: 0.5 },
  tag: { alignSelf: 'flex-start' },
})
