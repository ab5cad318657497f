import { memo, useState } from 'react'
import { View } from 'react-native'
import { Text } from '@/components'
import {
  LoadingProductListItem,
  ProductListItem,
  ProductListSwipeAction,
  useCartFailureNotice,
} from '@/features/cart'
import { useSaveForLater } from '@/features/favorites'
import { translate } from '@/i18n'
import { ModalName, showModal, useUnlockPromotions } from '@/navigation'
import { SwipeRow } from '@/platform/swipeRow'
import { selectLoyaltyProfile } from '@/store/loyalty'
import { useAppSelector } from '@/store/store'
import { type CartItemRecord, FavoriteSourceLocation } from '@/types'
import { noop } from '@/utils/async'
import { OutOfStockActions, RowAction } from './rowActions'
import { findShortage, isOutOfStock } from './stock'
import { $cartItems } from './styles'

type Props = {
  item: CartItemRecord
  onItemPress: (line: CartItemRecord) => void
  onItemRemove: (line: CartItemRecord, isSavedForLater?: boolean) => Promise<void>
}

export const CartItem = memo(function CartItem({ item, onItemPress, onItemRemove }: Props) {
  const [isBusy, setIsBusy] = useState(false)
  const [isSaving, setIsSaving] = useState(false)
  const loyaltyTierId = useAppSelector(selectLoyaltyProfile)?.loyaltyTierId
  const unlockPromotions = useUnlockPromotions()

  const remove = async (isSavedForLater = false) => {
    setIsBusy(true)
    await onItemRemove(item, isSavedForLater)
    setIsBusy(false)
  }
  const reportFailure = useCartFailureNotice()
  const { addToSaveForLater } = useSaveForLater(
    FavoriteSourceLocation.Cart,
    item.product,
    item.variant,
    () => remove(true),
    reportFailure,
  )
  const saveForLater = async () => {
    setIsSaving(true)
    await addToSaveForLater().catch(reportFailure)
    setIsSaving(false)
  }
  if (isBusy) return <LoadingProductListItem />

  const shortage = findShortage(item)
  const actions = isOutOfStock(item) ? (
    <OutOfStockActions tx="cart.outOfStock" onRemove={() => remove()} />
  ) : (
    <View style={$cartItems.actions}>
      {shortage !== undefined && (
        <Text
          type="captionMedium"
          tx="pdp.onlyLeft"
          txOptions={{ count: shortage }}
          style={$cartItems.shortage}
        />
      )}
      <RowAction
        icon="edit"
        tx="cart.edit"
        onPress={() => showModal(ModalName.CartItemEdit, { item }).catch(noop)}
      />
      <RowAction icon="saveForLater12Px" tx="cart.saveForLater" disabled={isSaving} onPress={saveForLater} />
    </View>
  )
  return (
    <SwipeRow renderRightActions={() => <ProductListSwipeAction onItemRemove={() => remove()} />}>
      <ProductListItem
        cartItem={item}
        title={item.title}
        loyaltyTierId={loyaltyTierId}
        CTAComponent={actions}
        onPress={() => onItemPress(item)}
        onRemove={() => remove()}
        onSignIn={unlockPromotions}
        removeCtaProps={{ accessibilityLabel: translate('a11y.product.cart.remove', { title: item.title }) }}
      />
    </SwipeRow>
  )
})
