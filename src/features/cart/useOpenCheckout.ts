import { translate } from '@/i18n'
import { useIsInView } from '@/navigation/focus'
import { ScreenName } from '@/navigation/names'
import { navigationRef } from '@/navigation/navigationRef'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { confirmCart } from '@/store/cart/cartActionFunctions'
import { selectCartLineCount, selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppStore } from '@/store/store'
import { useCartFailureNotice, useCartRefusalNotice } from './cartNotices'

/** Opens the checkout of the shopper's cart as soon as it is certain what that would sell. It never rejects. */
export function useOpenCheckout() {
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const isInView = useIsInView()
  const { open } = useAppNavigation()
  const reportFailure = useCartFailureNotice()
  const tell = useCartRefusalNotice()
  return () => {
    const state = store.getState()
    return confirmCart(dispatch, selectCustomerId(state)).then(({ items, webviewCheckoutUrl: uri }) => {
      const hasEmptied = items.length === 0 && selectCartLineCount(state) > 0
      if (hasEmptied) return
      // The shopper may have gone elsewhere while the cart was being changed, or have pressed twice.
      if (isInView()) open(ScreenName.Checkout, { uri })
      else if (navigationRef.getCurrentRoute()?.name !== ScreenName.Checkout)
        tell(translate('checkout.notOpened'))
    }, reportFailure)
  }
}
