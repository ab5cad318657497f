import { useIsFocused } from '@react-navigation/native'
import { useDeferredValue } from 'react'
import { ScrollView, View } from 'react-native'
import { LoadFailure } from '@/components/LoadFailure'
import { useNostoCartPage } from '@/features/recommendations'
import { useProductNavigator, useVisitRenewal } from '@/navigation'
import {
  selectAccountError,
  selectCart,
  selectCartError,
  selectCartLoading,
  selectIsLoggedIn,
} from '@/store/selectors'
import { recoverSession, reloadSession } from '@/store/session/recovery'
import { useAppSelector } from '@/store/store'
import { utilityStyles } from '@/theme'
import type { CartItemRecord } from '@/types'
import { CartFooter } from './CartFooter'
import { CartGhost } from './CartGhost'
import { CartItemList } from './CartItemList'
import { CartNotifications } from './CartNotifications'
import { CheckoutButtons } from './CheckoutButtons'
import { EmptyCart, EmptyCartBanner } from './EmptyCart'
import { sortCartItemsByOutOfStock } from './stock'
import { $cartComponent } from './styles'
import { useCartRemoval } from './useCartRemoval'

/** Behind another tab the lines are drawn at leisure, after that tab has said that the item is in the bag. */
function useShownCart() {
  const cart = useAppSelector(selectCart)
  const deferred = useDeferredValue(cart)
  return useIsFocused() ? cart : deferred
}

export function CartComponent() {
  const cart = useShownCart()
  const isCartLoading = useAppSelector(selectCartLoading)
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  const [nostoCampaigns, nostoLoading] = useNostoCartPage()
  const openProduct = useProductNavigator()

  const cartItems = sortCartItemsByOutOfStock(cart?.items ?? [])
  const { items, pendingRemoveItemId, loadingItemId, removeItem, undoRemoval } = useCartRemoval(cartItems)
  const openItem = ({ product, productId, title }: CartItemRecord) =>
    openProduct(product ?? { id: productId, title })

  if (!cart) return <MissingCart />
  if (!isCartLoading && items.length === 0) {
    return <EmptyCart nostoCampaigns={nostoCampaigns} nostoLoading={nostoLoading} />
  }
  return (
    <View style={utilityStyles.flex}>
      <CartItemList
        items={items}
        cartItems={cartItems}
        pendingRemoveItemId={pendingRemoveItemId}
        loadingItemId={loadingItemId}
        onItemPress={openItem}
        onItemRemove={removeItem}
        onItemRemoveUndo={undoRemoval}
        HeaderComponent={isLoggedIn && <CartNotifications cart={cart} />}
        FooterComponent={
          cartItems.length > 0 ? (
            <CartFooter nostoCampaigns={nostoCampaigns} nostoLoading={nostoLoading} />
          ) : (
            <EmptyCartBanner />
          )
        }
      />
      {cartItems.length > 0 && (
        <View style={$cartComponent.bar}>
          <CheckoutButtons />
        </View>
      )}
    </View>
  )
}

/** The cart comes with the start of the app. Where that has failed, nobody knows whether it is empty. */
function MissingCart() {
  const isLoading = useAppSelector(selectCartLoading)
  const cartError = useAppSelector(selectCartError)
  const accountError = useAppSelector(selectAccountError)
  const hasFailed = !isLoading && Boolean(cartError || accountError)
  useVisitRenewal(() => hasFailed && recoverSession())
  if (hasFailed) return <LoadFailure onRetry={reloadSession} />
  return (
    <ScrollView>
      <CartGhost />
    </ScrollView>
  )
}
