import { use } from 'react'
import { StyleSheet, View } from 'react-native'
import { FinalSaleTag } from '@/components/FinalSaleTag'
import { KlarnaOnsiteMessaging, SeelMessage } from '@/features/product/details'
import { useProductPromo } from '@/features/product/tile'
import { ProductOptionsContext } from '@/store/productOptions'
import { spacing } from '@/theme'
import type { ProductRecord } from '@/types'
import { getPromoTextWithCalculation } from '@/utils/promotions'
import { ProductHeadline } from './ProductHeadline'
import { PromotionBlock } from './PromotionBlock'
import { $pdp } from './styles'

type Props = { product: ProductRecord; onBrandPress: () => void }

export function ProductInfo({ product, onBrandPress }: Props) {
  const { selectedVariant } = use(ProductOptionsContext)
  const [message = '', signInForMore] = useProductPromo(product.promotions)
  // All of one record: the former price of the product says nothing about a variant with a price of its own.
  const prices = selectedVariant?.price ? selectedVariant : product
  return (
    <View style={$pdp.section}>
      <ProductHeadline product={product} prices={prices} onBrandPress={onBrandPress}>
        {prices.price && <KlarnaOnsiteMessaging amount={prices.price} style={$productInfo.installments} />}
        <PromotionBlock text={getPromoTextWithCalculation(message, prices)} signInForMore={signInForMore} />
        {!product.shipping?.returnable && (
          <View style={$productInfo.finalSale}>
            <FinalSaleTag style={$productInfo.tag} />
            <SeelMessage products={[product]} />
          </View>
        )}
      </ProductHeadline>
    </View>
  )
}

const $productInfo = StyleSheet.create({
  installments: { marginVertical: spacing.extraSmall },
  finalSale: { marginTop: spacing.extraSmall },
  tag: { alignSelf: 'flex-start' },
})
