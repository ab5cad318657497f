import { useState } from 'react'
import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Spinner, SpinnerColorType } from '@/components/Spinner'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { type TxKey, translate } from '@/i18n'
import { useIsInView } from '@/navigation/focus'
import { showModal } from '@/navigation/modals'
import { ModalName } from '@/navigation/names'
import { shopifyDataSource } from '@/services/shopify'
import { addToBag, refusalOf } from '@/store/cart/addToBag'
import { createNewCartItem } from '@/store/cart/createNewCartItem'
import { selectCart } from '@/store/selectors'
import { useAppSelector, useAppStore } from '@/store/store'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import type { ProductRecord } from '@/types'
import { createSingleRun, noop } from '@/utils/async'
import { getProductResId } from '@/utils/ids'
import { useFontScaledImageSize } from '@/utils/imageSize'
import { useCartFailureNotice, useCartRefusalNotice } from './cartNotices'

type Props = {
  product: ProductRecord
  afterAddToBag?: () => unknown
  /** What the list says of the product is no longer so. */
  afterRefusal?: () => unknown
  containerStyle?: StyleProp<ViewStyle>
}

/** Puts a product of a list into the cart; where there is something to choose, in a sheet. */
export function AddToBagTextWithIcon({ product, afterAddToBag, afterRefusal, containerStyle }: Props) {
  const store = useAppStore()
  const isInCart = useIsInCart(product)
  const [isAdding, setIsAdding] = useState(false)
  const [runAlone] = useState(createSingleRun)
  const isInView = useIsInView()
  const reportFailure = useCartFailureNotice()
  const tell = useCartRefusalNotice()

  const refuse = (refusal: string) => {
    tell(refusal)
    afterRefusal?.()
  }
  const add = async () => {
    const [variant, ...others] = product.variants ?? []
    if (variant && others.length === 0) {
      const refusal = await addToBag(store, { product, variant })
      return refusal ? refuse(refusal) : afterAddToBag?.()
    }
    const found = await shopifyDataSource.fetchProduct(product.id)
    if (!found.available) return refuse(refusalOf(found))
    if (!isInView()) return tell(translate('cart.chooseSizeAndColor'))
    const item = createNewCartItem(found)
    // The sheet has its own way of showing that it works.
    showModal(ModalName.CartItemAdd, { item }).then(() => afterAddToBag?.(), noop)
  }
  const press = () =>
    runAlone(async () => {
      setIsAdding(true)
      await add().catch(reportFailure)
      setIsAdding(false)
    })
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
