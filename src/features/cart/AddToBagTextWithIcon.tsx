import { useState } from 'react'
import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Spinner, SpinnerColorType } from '@/components/Spinner'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { TxKey } from '@/i18n'
import { useIsInView } from '@/navigation/focus'
import { showModal } from '@/navigation/modals'
import { ModalName } from '@/navigation/names'
import { shopifyDataSource } from '@/services/shopify'
import { createNewCartItem } from '@/store/cart/createNewCartItem'
import { selectCart } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import type { ProductRecord } from '@/types'
import { noop } from '@/utils/async'
import { getProductResId } from '@/utils/ids'
import { useFontScaledImageSize } from '@/utils/imageSize'
import { useCartFailureNotice } from './cartNotices'
import { useEditCart } from './useEditCart'

type Props = { product: ProductRecord; afterAddToBag?: () => unknown; containerStyle?: StyleProp<ViewStyle> }

/**
 * Puts a product of a list into the cart; where there is something to choose, in a sheet. It stands inside product
 * options that are made for the same product.
 */
export function AddToBagTextWithIcon({ product, afterAddToBag, containerStyle }: Props) {
  const isInCart = useIsInCart(product)
  const [isAdding, setIsAdding] = useState(false)
  const isInView = useIsInView()
  const reportFailure = useCartFailureNotice()
  const { save } = useEditCart(afterAddToBag, reportFailure)

  const add = async () => {
    if (product.variants && product.variants.length < 2) {
      await save(createNewCartItem(product))
      return
    }
    const item = createNewCartItem(await shopifyDataSource.fetchProduct(product.id))
    if (!isInView()) return
    // The sheet has its own way of showing that it works.
    showModal(ModalName.CartItemAdd, { item }).then(() => afterAddToBag?.(), noop)
  }
  const press = () => {
    setIsAdding(true)
    add()
      .catch(reportFailure)
      .finally(() => setIsAdding(false))
  }
  return (
    <Touchable
      disabled={isInCart || isAdding}
      aria-busy={isAdding}
      hitSlop={spacing.medium}
      onPress={press}
      style={[$addToBagText.container, containerStyle]}
    >
      <StateIcon isInCart={isInCart} isAdding={isAdding} />
      <Text type="bodySm" tx={caption(isInCart, isAdding)} />
    </Touchable>
  )
}

function useIsInCart({ id }: ProductRecord) {
  const [number] = getProductResId(id)
  const cart = useAppSelector(selectCart)
  return Boolean(number && cart?.items.some(({ productId }) => getProductResId(productId)[0] === number))
}

function caption(isInCart: boolean, isAdding: boolean): TxKey {
  if (isAdding) return 'common.addingToBag'
  return isInCart ? 'favorites.inYourBag' : 'common.addToBag'
}

function StateIcon({ isInCart, isAdding }: { isInCart: boolean; isAdding: boolean }) {
  const icon = isInCart || isAdding ? iconRegistry.checkmarkDark12Px : iconRegistry.addToBag
  const size = useFontScaledImageSize(icon)
  if (isAdding) return <Spinner color={SpinnerColorType.dark} containerStyle={size} />
  return <Image source={icon} style={size} />
}

export const $addToBagText = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing.extraSmall,
  },
})
