import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Price } from '@/components/Price'
import { Text } from '@/components/Text'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { typography } from '@/theme/typography'
import type { Money } from '@/types'

type Props = {
  product?: { price?: Money; originalPrice?: Money; priceDiscount?: number }
  /** What it once cost as new says nothing about a used piece. */
  preLoved?: boolean
}

export const PriceDisplay = memo(function PriceDisplay({ product, preLoved }: Props) {
  if (!product?.price) return null
  const { price, originalPrice, priceDiscount = 0 } = product
  return (
    <View style={$priceDisplay.container}>
      <Price
        price={price}
        originalPrice={preLoved ? undefined : originalPrice}
        priceStyle={[typography.bodyMedium, { color: colors.preferredText }]}
        originalPriceStyle={[typography.bodySm, { color: colors.textSecondary }]}
      />
      {priceDiscount > 0 && !preLoved && (
        <Text
          type="bodySm"
          secondary
          tx="pdp.discount"
          txOptions={{ discount: Math.round(priceDiscount * 100) }}
        />
      )}
    </View>
  )
})

const $priceDisplay = StyleSheet.create({
  container: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: spacing.extraSmall,
    marginRight: spacing.medium,
    marginBottom: 9,
  },
})
