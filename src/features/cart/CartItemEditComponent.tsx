import { use } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/components/Button'
import { ErrorAlertMessage } from '@/components/ErrorAlertMessage'
import { MultiCarousel } from '@/components/MultiCarousel'
import {
  $purchaseBar,
  OtherOptions,
  ProductColorSwatches,
  ProductOptionButton,
  ProductOptionSelector,
  PurchaseBar,
  QuantityStepper,
  SoldOut,
} from '@/features/product/options'
import { ProductImage } from '@/features/product/tile'
import { type TxKey, translate } from '@/i18n'
import { ProductOptionsContext } from '@/store/productOptions'
import { spacing } from '@/theme/layout'
import type { CartItemRecord, ImageRef } from '@/types'
import { useEditCart } from './useEditCart'

export const kCartEditCarouselImageWidth = 240
export const kCartEditCarouselImageHeight = 240
const kPageGap = 4

type Props = { item: CartItemRecord; onSave: () => unknown; ctaTx?: TxKey }

/** Chooses variant and quantity of a line. It stands inside the product options of that line. */
export function CartItemEditComponent({ item, onSave, ctaTx = 'cart.save' }: Props) {
  const { selectedVariant, isSelectedVariantSoldOut } = use(ProductOptionsContext)
  const { save, failure } = useEditCart(onSave)
  return (
    <>
      <ScrollView contentContainerStyle={$cartItemEdit.content}>
        <Pictures item={item} images={selectedVariant?.images} />
        <View style={$cartItemEdit.choices}>
          <ProductColorSwatches />
          <SizeAndQuantity />
          <OtherOptions />
        </View>
        {isSelectedVariantSoldOut && <SoldOut />}
      </ScrollView>
      {failure && <ErrorAlertMessage title={failure} containerStyle={$purchaseBar.failure} />}
      <PurchaseBar>
        <Button
          tx={ctaTx}
          accessibilityTx={ctaTx}
          enableLoading
          disabled={isSelectedVariantSoldOut}
          onPress={() => save(item)}
          style={$cartItemEdit.button}
        />
      </PurchaseBar>
      <ProductOptionSelector />
    </>
  )
}

const Pictures = ({ item, images = [] }: { item: CartItemRecord; images?: ImageRef[] }) => (
  <MultiCarousel
    data={images.filter(({ uri }) => uri)}
    keyExtractor={({ uri }) => uri}
    itemsPerPage="auto"
    itemWidth={kCartEditCarouselImageWidth + kPageGap}
    renderItem={({ item: image }) => (
      <ProductImage product={item.product} source={image} containerStyle={$cartItemEdit.picture} />
    )}
  />
)

function SizeAndQuantity() {
  const { sizeOption, selectedOptions, setOptionSelector } = use(ProductOptionsContext)
  return (
    <View style={$cartItemEdit.row}>
      {sizeOption && (
        <ProductOptionButton
          option={sizeOption}
          title={translate('common.size')}
          value={selectedOptions[sizeOption.id]}
          onPress={setOptionSelector}
          style={$cartItemEdit.size}
        />
      )}
      <QuantityStepper />
    </View>
  )
}

export const $cartItemEdit = StyleSheet.create({
  content: { gap: spacing.large, paddingVertical: spacing.large },
  picture: {
    width: kCartEditCarouselImageWidth,
    height: kCartEditCarouselImageHeight,
    marginHorizontal: kPageGap / 2,
  },
  choices: { gap: spacing.large, paddingHorizontal: spacing.medium },
  row: { flexDirection: 'row', gap: spacing.extraSmall },
  size: { flex: 1 },
  button: { flex: 1 },
})
