import { useState } from 'react'
import { useStore } from 'react-redux'
import { TooltipChannel, type TooltipMessage, TooltipPosition } from '@/components/Tooltip'
import { trackAddToBag } from '@/features/product/options'
import { type TxKey, translate } from '@/i18n'
import { playHaptic } from '@/platform/haptics'
import { addToCart } from '@/store/cart/cartActionFunctions'
import { hasRoomFor } from '@/store/productOptions'
import type { RootState } from '@/store/rootReducer'
import { selectCart, selectCustomerId } from '@/store/selectors'
import { useAppDispatch } from '@/store/store'
import { createQueue } from '@/utils/async'
import { reportError } from '@/utils/errors'
import type { SavedLine } from './savedLines'

/** Puts saved items into the cart. Answers whether that was done. */
export function useMoveToCart(setTooltip: (message: TooltipMessage) => void) {
  const dispatch = useAppDispatch()
  const store = useStore<RootState>()
  // One after the other, or two that are moved at once would both find the last free place.
  const [queue] = useState(createQueue)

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
  const customerId = () => selectCustomerId(store.getState())

  return ({ product, variant }: SavedLine) =>
    queue(async () => {
      if (!variant) return false
      if (!hasRoomFor(product, selectCart(store.getState()))) return refuse('pdp.bagLimit')
      try {
        await addToCart(dispatch, variant.id, product, 1, customerId())
      } catch (error) {
        reportError(error)
        return refuse('errorScreen.title')
      }
      tell('cart.itemMovedToBag')
      trackAddToBag(product, variant, 1).catch(reportError)
      return true
    })
}
