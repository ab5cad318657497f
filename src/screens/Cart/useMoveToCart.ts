import { TooltipChannel, type TooltipMessage, TooltipPosition } from '@/components/Tooltip'
import { type TxKey, translate } from '@/i18n'
import { playHaptic } from '@/platform/haptics'
import { addToBag } from '@/store/cart/addToBag'
import { useAppStore } from '@/store/store'
import { reportError } from '@/utils/errors'
import type { SavedLine } from './savedLines'

/** Puts saved items into the cart. Answers whether that was done. */
export function useMoveToCart(setTooltip: (message: TooltipMessage) => void) {
  const store = useAppStore()
  const tell = (tx: TxKey) =>
    setTooltip({
      channel: TooltipChannel.SaveForLaterUpdate,
      text: translate(tx),
      position: TooltipPosition.tabBarLeft,
    })
  const refuse = (tx: TxKey) => {
    playHaptic('notificationError')
    tell(tx)
    return false
  }

  return async ({ product, variant }: SavedLine) => {
    if (!variant) return false
    try {
      if ((await addToBag(store, { product, variant })) !== 'added') {
        return refuse(variant.available === false ? 'common.soldOut' : 'pdp.bagLimit')
      }
    } catch (error) {
      reportError(error)
      return refuse('errorScreen.title')
    }
    tell('cart.itemMovedToBag')
    return true
  }
}
