import { StyleSheet, View } from 'react-native'
import { Text } from '@/components'
import { spacing } from '@/theme'
import type { Money } from '@/types'
import { currency } from '@/utils/money'
import { DiscountDisclaimer } from './DiscountDisclaimer'

/** What a product or a variant costs */
export type Prices = { price?: Money; originalPrice?: Money; priceDiscount?: number }

type Props = Prices & {
  /** What was owned before is not compared with the price of new goods. */
  preLoved: boolean
}

export function PriceRow({ price, originalPrice, priceDiscount, preLoved }: Props) {
  if (!price) return null
  return (
    <View style={$priceRow.container}>
      <Text type="bodyMedium" text={currency(price)} />
      {originalPrice && !preLoved && <DiscountDisclaimer originalPrice={originalPrice} />}
      {!!priceDiscount && !preLoved && (
        <Text
          type="bodySm"
          secondary
          tx="pdp.discount"
          txOptions={{ discount: Math.round(priceDiscount * 100) }}
        />
      )}
    </View>
  )
}

const $priceRow = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', marginTop: spacing.tiny },
})
