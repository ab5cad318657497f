import { TooltipPosition } from '@/components/Tooltip'
import { useCartNotice } from '@/features/cart'
import { translate } from '@/i18n'
import { addToBag } from '@/store/cart/addToBag'
import { fetchSaveForLater } from '@/store/favorites'
import { selectCustomerId } from '@/store/selectors'
import { useAppStore } from '@/store/store'
import { reportError } from '@/utils/errors'
import type { SavedLine } from './savedLines'

/** Puts saved items into the cart. Answers whether that was done. */
export function useMoveToCart() {
  const store = useAppStore()
  const confirm = useCartNotice(undefined, TooltipPosition.tabBarLeft)
  const refuse = useCartNotice('notificationError', TooltipPosition.tabBarLeft)

  return async ({ product, variant }: SavedLine) => {
    if (!variant) return false
    try {
      const refusal = await addToBag(store, { product, variant })
      if (refusal) {
        fetchSaveForLater(store.dispatch, selectCustomerId(store.getState())).catch(reportError)
        refuse(refusal)
        return false
      }
    } catch (error) {
      reportError(error)
      refuse(translate('errorScreen.title'))
      return false
    }
    confirm(translate('cart.itemMovedToBag'))
    return true
  }
}
