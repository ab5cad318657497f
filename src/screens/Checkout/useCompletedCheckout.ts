import { StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { useDidAppearEvent, useDidDisappearEvent } from '@/navigation'
import type { WebPageMessage } from '@/platform/webPage'
import { followOrder } from '@/store/account/accountActionFunctions'
import { findLateOrder, resetCart } from '@/store/cart/cartActionFunctions'
import { awaitOrder, expectOrder } from '@/store/cart/cartKeeper'
import { StoreFlag, useStoreFlag } from '@/store/flags'
import { selectStoreFlag } from '@/store/selectors'
import { useAppDispatch, useAppStore } from '@/store/store'
import type { CartRecord } from '@/types'
import { reportError } from '@/utils'
import { isConfirmationPage } from './requests'
import { useOrderTracking } from './useOrderTracking'

/** An order that is placed has been made by the first of these times, or by the second when the shop is slow (ms). */
const kOrderTimes = [5000, 20_000]

/** Takes the checkout out of its stack, wherever in it the shopper may be. */
function useRemoveScreen() {
  const navigation = useNavigation()
  const { key } = useRoute()
  return () => {
    const stack = navigation.getState()
    if (!stack?.routes.some((route) => route.key === key)) return
    navigation.dispatch({ ...StackActions.pop(), source: key, target: stack.key })
  }
}

/**
 * Hears of the order that was placed: reports it once, starts a new cart, and closes the checkout when the
 * shopper goes elsewhere. Gives what listens to the page.
 */
export function useCompletedCheckout(cart?: CartRecord) {
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const [, setCompleted] = useStoreFlag(StoreFlag.COMPLETED_CHECKOUT)
  const trackOrder = useOrderTracking()
  const removeScreen = useRemoveScreen()
  const { isFocused } = useNavigation()
  // Read from the store itself: two messages can come before the screen is drawn again.
  const isCompleted = () => selectStoreFlag(StoreFlag.COMPLETED_CHECKOUT)(store.getState())

  const finish = () => {
    setCompleted(false)
    removeScreen()
    followOrder(dispatch)
  }

  useDidAppearEvent(() => {
    if (cart) expectOrder()
  })
  useDidDisappearEvent(() => {
    if (cart) awaitOrder()
    if (isCompleted()) return finish()
    // An order that the app has not heard of has ended the cart all the same, or will in a moment.
    if (cart) findLateOrder(dispatch).catch(reportError)
    else for (const time of kOrderTimes) setTimeout(followOrder, time, dispatch)
  })

  return ({ data, url }: WebPageMessage) => {
    if (!isConfirmationPage(url) || isCompleted()) return
    setCompleted(true)
    trackOrder(data, cart).catch(reportError)
    // At once: what the shopper puts into the cart from now on belongs to the next one.
    if (cart) resetCart(dispatch, cart.id).catch(reportError)
    // Whoever went to another tab meanwhile would come back to a checkout that has ended.
    if (!isFocused()) finish()
  }
}
