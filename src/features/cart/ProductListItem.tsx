import { type ComponentProps, memo } from 'react'
import { Image, Pressable, type PressableProps, View } from 'react-native'
import { FinalSaleTag } from '@/components/FinalSaleTag'
import { Icon } from '@/components/Icon'
import { InlineLink } from '@/components/InlineLink'
import { PreLovedTag } from '@/components/PreLovedTag'
import { type ComponentProp, renderComponentProp } from '@/components/renderComponentProp'
import { Text } from '@/components/Text'
import { PriceDisplay } from '@/features/product/details'
import { useProductPromo } from '@/features/product/tile'
import { LoyaltyInfo } from '@/features/rewards'
import { translate } from '@/i18n'
import { selectCartItemLoyaltyPotential } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { rewardsAssets } from '@/theme/generated/pictures'
import type { CartItemRecord, LoyaltyTier, ProductRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { useFontScaledImageSize } from '@/utils/imageSize'
import { isPreLoved } from '@/utils/products'
import { getPromoTextWithCalculation } from '@/utils/promotions'
import { ProductListItemImage } from './ProductListItemImage'
import { $productListItem } from './styles'

export type ProductListItemProps = {
  /** Of a favorite, which has no line */
  product?: ProductRecord
  /** A line of the cart, or an item that was saved for later */
  cartItem?: CartItemRecord
  title: string
  loyaltyTierId?: LoyaltyTier
  /** The actions below the details */
  CTAComponent?: ComponentProp
  onPress?: () => unknown
  onRemove?: () => unknown
  onSignIn?: () => unknown
  pressContainerProps?: Omit<PressableProps, 'style' | 'children'>
  removeCtaProps?: Pick<ComponentProps<typeof Icon>, 'accessibilityLabel' | 'style'>
}

/** A product in a list that can do something with it. */
export const ProductListItem = memo(function ProductListItem({
  product,
  cartItem,
  title,
  loyaltyTierId,
  CTAComponent,
  onPress,
  onRemove,
  onSignIn,
  pressContainerProps,
  removeCtaProps,
}: ProductListItemProps) {
  const shown = product ?? cartItem?.product
  const remove = async () => {
    try {
      await onRemove?.()
    } catch (error) {
      reportError(error)
    }
  }
  const [message = '', signInForMore] = useProductPromo(shown?.promotions)
  const promotion = getPromoTextWithCalculation(message, cartItem?.variant)
  const image = (
    <ProductListItemImage isLuxe={shown?.brandInfo?.isLuxe} product={shown} variant={cartItem?.variant} />
  )
  const content = (
    <>
      {onPress ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={translate('a11y.product.openProduct', { title })}
          onPress={() => onPress()}
        >
          {image}
        </Pressable>
      ) : (
        image
      )}
      <View style={$productListItem.content}>
        <View>
          <Text type="bodySm" numberOfLines={2} text={title} style={$productListItem.title} />
          <Promotion text={promotion} signInForMore={signInForMore} onSignIn={onSignIn} />
          <PriceDisplay
            // The text may have told already what a piece costs.
            product={product ?? (promotion === message ? paidPrices(cartItem) : cartItem)}
            preLoved={isPreLoved(shown)}
          />
          <Bonus variantId={cartItem?.variant?.id} tierId={loyaltyTierId} />
          <Tags product={shown} />
          {cartItem && <Choice item={cartItem} />}
        </View>
        {renderComponentProp(CTAComponent)}
      </View>
      <Icon
        icon="close"
        hitSlop={{ top: 24, right: 18, bottom: 15, left: 15 }}
        accessibilityLabel={removeCtaProps?.accessibilityLabel}
        onPress={remove}
        containerStyle={$productListItem.close}
        style={[$productListItem.closeIcon, removeCtaProps?.style]}
      />
    </>
  )
  if (!onPress) return <View style={$productListItem.container}>{content}</View>
  return (
    // Everywhere in the row a finger opens the product. For others the picture is the button: a button around all the
    // others would hide them.
    <Pressable
      accessible={false}
      tabIndex={-1}
      {...pressContainerProps}
      onPress={() => onPress()}
      style={({ pressed }) => [$productListItem.container, pressed && $productListItem.pressed]}
    >
      {content}
    </Pressable>
  )
})

/** What each piece of a line costs after what the shop takes off by itself. */
function paidPrices(line?: CartItemRecord) {
  if (!line?.totalPrice || !line.price || !line.quantity) return line
  const value = line.totalPrice.value.div(line.quantity)
  if (value.gte(line.price.value)) return line
  return { price: { ...line.price, value }, originalPrice: line.originalPrice ?? line.price }
}

type PromotionProps = Pick<ProductListItemProps, 'onSignIn'> & { text: string; signInForMore: boolean }

function Promotion({ text, signInForMore, onSignIn }: PromotionProps) {
  const lockSize = useFontScaledImageSize(rewardsAssets.memberLock)
  return (
    <>
      {!!text && (
        <Text type="bodySmMedium" numberOfLines={2} text={text} style={$productListItem.promotion} />
      )}
      {signInForMore && (
        <View style={$productListItem.signIn}>
          <Image source={rewardsAssets.memberLock} style={[lockSize, $productListItem.signInLock]} />
          <Text type="bodySmMedium" style={$productListItem.signInText}>
            <InlineLink
              type="bodySmMedium"
              tx="common.signIn"
              onPress={() => onSignIn?.()}
              style={$productListItem.accent}
            />
            <Text type="bodySmMedium" tx="pdp.promoSignInForExtraSavings" style={$productListItem.accent} />
          </Text>
        </View>
      )}
    </>
  )
}

function Bonus({ variantId, tierId }: { variantId?: string; tierId?: LoyaltyTier }) {
  const bonus = useAppSelector(selectCartItemLoyaltyPotential(variantId))?.bonus
  return bonus ? <LoyaltyInfo bonusPotential={bonus} tierId={tierId} /> : null
}

function Tags({ product }: { product?: ProductRecord }) {
  const preLoved = isPreLoved(product)
  const finalSale = product !== undefined && !product.shipping?.returnable
  if (!preLoved && !finalSale) return null
  return (
    <View style={$productListItem.tags}>
      {preLoved && <PreLovedTag />}
      {finalSale && <FinalSaleTag />}
    </View>
  )
}

/** Begins every word of a variant's title with a capital. */
const capitalizeVariantText = (text: string) =>
  text
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ')

const Choice = ({ item: { variant, quantity } }: { item: CartItemRecord }) => (
  <>
    {variant?.title && (
      <Text type="bodySm" secondary numberOfLines={2} text={capitalizeVariantText(variant.title)} />
    )}
    <Text type="bodySm" secondary tx="common.quantityAbbrv" txOptions={{ quantity }} />
  </>
)
