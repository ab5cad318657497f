import { use, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button, ButtonType, TopBar } from '@/components'
import { ErrorAlertMessage } from '@/components/ErrorAlertMessage'
import {
  $purchaseBar,
  AddToCartButton,
  CartOptions,
  OtherOptions,
  ProductColorSwatches,
  ProductOptionSelector,
  PurchaseBar,
  SizeOptionSelector,
  SoldOut,
} from '@/features/product/options'
import { PDPCarousel } from '@/features/product/pictures'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { useNoticeEnd } from '@/platform/announcer'
import { ProductOptionsContext, useProductOptions } from '@/store/productOptions'
import { colors, spacing } from '@/theme'
import { ProductDetailsModalCallback, type ProductDetailsResult, type ProductRecord } from '@/types'
import { ProductSummary } from './ProductSummary'

type Props = ModalProps<ProductDetailsResult> & { item: ProductRecord }

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.ProductDetails]: Props
  }
}

/** A product in short, to be put into the cart at once or to be looked at on its page. */
function ProductDetailsContent({ item, resolve, reject }: Props) {
  const options = useProductOptions(true, item)
  const { canAddToCart, selectedOptions } = options
  const [failure, setFailure] = useState<{ text: string }>()
  useNoticeEnd(failure, () => setFailure(undefined))
  const outcome = {
    onAddToCartSuccess: () => resolve({ callback: ProductDetailsModalCallback.AddToBag }),
    onAddToCartError: (text?: string) => setFailure(text ? { text } : undefined),
  }
  const showMore = () =>
    resolve({ callback: ProductDetailsModalCallback.PDP, preselection: Object.values(selectedOptions) })
  return (
    <ProductOptionsContext value={options}>
      <TopBar titleTx="home.productInfoModalTitle" onPressLeftIcon={reject} withGrabber />
      <ScrollView>
        <PDPCarousel product={item} animated={false} resizeMode="contain" height={240} />
        <ProductSummary product={item} />
        <Choices />
      </ScrollView>
      {failure && <ErrorAlertMessage title={failure.text} containerStyle={$purchaseBar.failure} />}
      <PurchaseBar>
        {options.isSelectedVariantSoldOut ? (
          <SoldOut />
        ) : (
          <>
            <Button
              type={ButtonType.secondary}
              tx="common.moreDetails"
              onPress={showMore}
              style={$purchaseBar.half}
            />
            <AddToCartButton disabled={!canAddToCart} {...outcome} style={$purchaseBar.half} />
          </>
        )}
      </PurchaseBar>
      <ProductOptionSelector FooterComponent={<CartOptions disabled={!canAddToCart} {...outcome} />} />
    </ProductOptionsContext>
  )
}

function Choices() {
  const { colorOption, sizeOption, otherOptions } = use(ProductOptionsContext)
  return (
    <View style={$productDetails.choices}>
      <ProductColorSwatches />
      {colorOption && (sizeOption || otherOptions) && <View style={$productDetails.separator} />}
      <SizeOptionSelector />
      <OtherOptions />
    </View>
  )
}

const $productDetails = StyleSheet.create({
  choices: { gap: spacing.large, padding: spacing.medium },
  separator: { height: 1, backgroundColor: colors.separatorPrimary },
})

export const ProductDetails = makeModal(ProductDetailsContent)
