import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text, Touchable } from '@/components'
import type { SeenProduct } from '@/store/seenProduct'
import { spacing } from '@/theme'
import { isPreLoved } from '@/utils/products'
import { Authenticity, ProductShipsAndSold } from './details'
import { PriceRow, type Prices } from './PriceRow'

type Props = {
  product: SeenProduct
  /** In place of the product's own */
  prices?: Prices
  onBrandPress?: () => void
  children?: ReactNode
}

/** Brand, title and price. They are all that a page needs to open; the rest follows below them. */
export function ProductHeadline({ product, prices = product, onBrandPress, children }: Props) {
  const brand = product.brandInfo?.brand
  return (
    <View style={$productHeadline.container}>
      {!!brand && (
        <View style={$productHeadline.brand}>
          <View style={$productHeadline.brandRow}>
            <Touchable disabled={!onBrandPress} onPress={onBrandPress} style={$productHeadline.name}>
              <Text type="brandLgMedium" uppercase text={brand} style={$productHeadline.brandText} />
            </Touchable>
            <Authenticity />
          </View>
          <ProductShipsAndSold product={product} />
        </View>
      )}
      <Text accessibilityRole="header" text={product.title} />
      <PriceRow {...prices} preLoved={isPreLoved(product)} />
      {children}
    </View>
  )
}

const $productHeadline = StyleSheet.create({
  container: { paddingVertical: 20, paddingHorizontal: spacing.medium },
  brand: { marginBottom: spacing.small },
  // The heart of the pictures hangs into this row.
  brandRow: { flexDirection: 'row', alignItems: 'center', marginRight: 60 },
  name: { flexShrink: 1 },
  brandText: { letterSpacing: 0.5 },
})
