/*
 * Stacks price, discount, pre-loved tag and color dots for a tile. For a pre-loved product the tag
 * takes the place of both the original price and the discount.
 */
import { StyleSheet, View } from 'react-native'
import { PreLovedTag } from '@/components/PreLovedTag'
import { Price } from '@/components/Price'
import { Text } from '@/components/Text'
import { textStyle, typography } from '@/theme/typography'
import type { ProductRecord } from '@/types'
import { isPreLoved } from '@/utils/products'
import { PIPColorSwatches } from './PIPColorSwatches'

type Props = { product: ProductRecord; fixFontSize?: boolean; hidePercentSavings?: boolean }

/** What a product costs, and below it in which colors it comes. */
export function PIPPrice({ product, fixFontSize, hidePercentSavings }: Props) {
  // The discount is a fraction: 0.254 becomes 25.4 and is shown as 25. The double negation below
  // turns 0 or a missing value into false, because a bare 0 would be rendered as a child.
  const { price, originalPrice, priceDiscount } = product
  const preLoved = isPreLoved(product)
  return (
    <>
      <Price
        price={price}
        originalPrice={preLoved ? undefined : originalPrice}
        priceStyle={typography.bodyMedium}
        originalPriceStyle={$pipPrice.original}
        fixFontSize={fixFontSize}
      />
      {!!priceDiscount && !preLoved && !hidePercentSavings && (
        <Text
          type="bodySm"
          secondary
          allowFontScaling={!fixFontSize}
          tx="productIndex.discount"
          txOptions={{ discount: Math.round(priceDiscount * 100) }}
        />
      )}
      {preLoved && (
        <View style={$pipPrice.tagRow}>
          <PreLovedTag />
        </View>
      )}
      <PIPColorSwatches product={product} />
    </>
  )
}

/**
 * The original price merges two text styles, and the secondary one wins where both set the same
 * property.
 */
const $pipPrice = StyleSheet.create({
  original: { ...typography.bodySm, ...textStyle.secondary },
  tagRow: { flexDirection: 'row', marginTop: 5 },
})
