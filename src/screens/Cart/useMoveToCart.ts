import { TooltipChannel, type TooltipMessage, TooltipPosition } from '@/components/Tooltip'
import { translate } from '@/i18n'
import { playHaptic } from '@/platform/haptics'
import { addToBag } from '@/store/cart/addToBag'
import { fetchSaveForLater } from '@/store/favorites'
import { selectCustomerId } from '@/store/selectors'
import { useAppStore } from '@/store/store'
import { reportError } from '@/utils/errors'
import type { SavedLine } from './savedLines'

/** Puts saved items into the cart. Answers whether that was done. */
export function useMoveToCart(setTooltip: (message: TooltipMessage) => void) {
  const store = useAppStore()
  const tell = (text: string) =>
    setTooltip({
      channel: TooltipChannel.SaveForLaterUpdate,
      text,
      position: TooltipPosition.tabBarLeft,
    })
  const refuse = (text: string) => {
    playHaptic('notificationError')
    tell(text)
    return false
  }

  return async ({ product, variant }: SavedLine) => {
    if (!variant) return false
    try {
      const refusal = await addToBag(store, { product, variant })
      if (refusal) {
        fetchSaveForLater(store.dispatch, selectCustomerId(store.getState())).catch(reportError)
        return refuse(refusal)
      }
    } catch (error) {
      reportError(error)
      return refuse(translate('errorScreen.title'))
    }
    tell(translate('cart.itemMovedToBag'))
    return true
  }
}
