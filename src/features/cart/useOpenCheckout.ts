import { useNavigation } from '@react-navigation/native'
import { useStore } from 'react-redux'
import { ScreenName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { confirmCart } from '@/store/cart/cartActionFunctions'
import type { RootState } from '@/store/rootReducer'
import { selectCartLineCount, selectCustomerId } from '@/store/selectors'
import { useAppDispatch } from '@/store/store'
import { useCartFailureNotice } from './cartNotices'

/** Opens the checkout of the shopper's cart as soon as it is certain what that would sell. It never rejects. */
export function useOpenCheckout() {
  const dispatch = useAppDispatch()
  const store = useStore<RootState>()
  const navigation = useNavigation()
  const { open } = useAppNavigation()
  const reportFailure = useCartFailureNotice()
  return () => {
    const state = store.getState()
    return confirmCart(dispatch, selectCustomerId(state)).then(({ items, webviewCheckoutUrl: uri }) => {
      const hasEmptied = items.length === 0 && selectCartLineCount(state) > 0
      // The shopper may have gone elsewhere while the cart was being changed.
      if (navigation.isFocused() && !hasEmptied) open(ScreenName.Checkout, { uri })
    }, reportFailure)
  }
}
