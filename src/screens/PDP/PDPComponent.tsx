import { useDeferredValue } from 'react'
import { View } from 'react-native'
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FadingTopBarReanimated, ScreenVisibleView } from '@/components'
import { KlarnaPromoMessage } from '@/features/product/details'
import { CartOptions, ProductOptionSelector } from '@/features/product/options'
import { PDPCarousel } from '@/features/product/pictures'
import { ScreenName, useAppNavigation } from '@/navigation'
import { pageFoot } from '@/platform/pageFoot'
import { usePdpCms } from '@/services/dato'
import { ProductOptionsContext, useProductOptions } from '@/store/productOptions'
import type { SeenProduct } from '@/store/seenProduct'
import type { ProductPreselection, ProductRecord } from '@/types'
import { BagIcon } from './BagIcon'
import {
  BopisMessage,
  ExtendedReturns,
  PDPAccordion,
  PDPShareButton,
  ProductCondition,
  ProductRecommendations,
  ShippingRules,
  SponsoredProduct,
} from './details'
import { LoyaltyBanner } from './LoyaltyBanner'
import { OptionBlock } from './OptionBlock'
import { ProductInfo } from './ProductInfo'
import { $pdp } from './styles'
import { useAddRecentlyViewed } from './useAddRecentlyViewed'
import { usePurchaseTooltip } from './usePurchaseTooltip'

type Props = {
  product: ProductRecord
  preselection?: ProductPreselection
  preview?: SeenProduct
  /** The first picture of the preview stands in its place. */
  onPreviewLoad: () => void
}

export function PDPComponent({ product, preselection, preview, onPreviewLoad }: Props) {
  const options = useProductOptions(true, product, undefined, preselection)
  const { selectedVariant, quantitySelected, quantityLimit, openSelector } = options
  const { push, pop } = useAppNavigation()
  const { value: content } = usePdpCms()
  const { top, bottom } = useSafeAreaInsets()
  const outcome = usePurchaseTooltip(openSelector !== undefined)
  useAddRecentlyViewed(product)
  // What lies below the options is out of sight at first, and follows the first drawing.
  const isLowerPartDue = useDeferredValue(true, false)

  const scrollY = useSharedValue(0)
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollY.value = contentOffset.y
  })

  const brand = product.brandInfo?.brand
  const openBrand = () => push(ScreenName.ProductIndex, { term: brand })
  const { shipping } = product
  const isTooMany = quantitySelected > quantityLimit
  const isBarInPage = pageFoot.useIsInPage()
  const purchaseBar = <CartOptions {...outcome} disabled={isTooMany} bottomInset={bottom} />

  return (
    <ProductOptionsContext value={options}>
      <FadingTopBarReanimated scrollY={scrollY} onPressBack={pop} SecondaryComponent={BagIcon} />
      <Animated.ScrollView
        onScroll={onScroll}
        scrollEventThrottle={16}
        contentContainerStyle={[$pdp.content, { paddingTop: top }]}
      >
        <PDPCarousel
          product={product}
          preview={preview?.images?.[0]}
          onPreviewLoad={onPreviewLoad}
          showFindSimilar
          showFavorite
        />
        <ProductInfo product={product} onBrandPress={openBrand} />
        <LoyaltyBanner product={product} quantity={quantitySelected} />
        <ProductCondition product={product} />
        <ShippingRules
          handlingTime={shipping?.handlingTime}
          restrictedStates={shipping?.restrictedStates}
          returnable={shipping?.returnable}
          price={selectedVariant?.price ?? product.price}
        />
        <ExtendedReturns messagingConfig={content?.deliveryReturnsMessage} vendorId={product.vendorId} />
        <OptionBlock />
        {isBarInPage && <View style={pageFoot.style}>{purchaseBar}</View>}
        {isLowerPartDue && (
          <>
            {content?.promo && (
              <View style={[$pdp.section, $pdp.notice]}>
                <KlarnaPromoMessage promo={content.promo} />
              </View>
            )}
            <BopisMessage product={product} selectedVariant={selectedVariant} />
            <PDPAccordion product={product} />
            <PDPShareButton product={product} />
            <SponsoredProduct product={product} />
            <ScreenVisibleView style={$pdp.last}>
              <ProductRecommendations product={product} onPressBrandHeader={openBrand} />
            </ScreenVisibleView>
          </>
        )}
      </Animated.ScrollView>
      {!isBarInPage && purchaseBar}
      <ProductOptionSelector
        FooterComponent={
          <CartOptions
            {...outcome}
            disabled={isTooMany || !openSelector || !options.selectedOptions[openSelector.id]?.value}
          />
        }
      />
    </ProductOptionsContext>
  )
}
