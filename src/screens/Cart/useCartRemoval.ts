import { useState } from 'react'
import { branch } from '@/analytics'
import { TooltipPosition } from '@/components/Tooltip'
import { useCartFailureNotice, useCartNotice, useCartRefusalNotice } from '@/features/cart'
import { translate } from '@/i18n'
import { useDidDisappearEvent, useIsInView } from '@/navigation'
import { useNoticeEnd } from '@/platform/announcer'
import { requestGoods } from '@/store/cart/addToBag'
import { addToCart, removeCartItem } from '@/store/cart/cartActionFunctions'
import { selectCartLoading, selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppStore } from '@/store/store'
import type { CartItemRecord } from '@/types'
import { noop } from '@/utils/async'

type Removal = { line: CartItemRecord; index: number; state: 'removing' | 'removed' | 'restoring' }

/** The lines with the removed one still at its place. */
function withRemoved(lines: CartItemRecord[], { line, index }: Removal) {
  const others = lines.filter(({ itemId }) => itemId !== line.itemId)
  return [...others.slice(0, index), line, ...others.slice(index)]
}

/**
 * Removes lines of the cart. For a short while the last one can be brought back; until then it keeps its place
 * among `items`.
 */
export function useCartRemoval(cartItems: CartItemRecord[]) {
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const reportFailure = useCartFailureNotice()
  const tell = useCartRefusalNotice()
  const confirmSaved = useCartNotice(undefined, TooltipPosition.topRight)
  // Here the lines themselves show what has become of them.
  const isInView = useIsInView()
  const confirmElsewhere = useCartNotice('notificationSuccess')
  const [removal, setRemoval] = useState<Removal>()

  useNoticeEnd(removal?.state === 'removed' && removal, () => setRemoval(undefined))
  useDidDisappearEvent(() => setRemoval(undefined))

  // A guest may sign in between the press and what follows from it: then it is done for the customer.
  const customerId = () => selectCustomerId(store.getState())

  const removeSaved = async ({ itemId }: CartItemRecord) => {
    await removeCartItem(dispatch, itemId, customerId())
    confirmSaved(translate('cart.saveForLaterTooltip'))
  }
  /** Changes the removal only as long as it is still about this line. */
  const follow = (line: CartItemRecord, next?: Removal) =>
    setRemoval((current) => (current?.line === line ? next : current))

  const removeWithUndo = async (line: CartItemRecord) => {
    const index = cartItems.findIndex(({ itemId }) => itemId === line.itemId)
    setRemoval({ line, index, state: 'removing' })
    try {
      await removeCartItem(dispatch, line.itemId, customerId())
    } catch (error) {
      follow(line)
      throw error
    }
    // What the service no longer knows cannot be put back.
    follow(line, line.variant && { line, index, state: 'removed' })
    if (!isInView()) confirmElsewhere(translate('cart.undoBannerLabel'))
  }

  return {
    items: removal ? withRemoved(cartItems, removal) : cartItems,
    pendingRemoveItemId: removal && removal.state !== 'removing' ? removal.line.itemId : undefined,
    loadingItemId: removal?.state === 'restoring' ? removal.line.itemId : undefined,
    /** It never rejects. */
    async removeItem(line: CartItemRecord, isSavedForLater = false) {
      // A line that is on the other list by now has to go, if only after other changes of the cart.
      if (isSavedForLater) await removeSaved(line).catch(reportFailure)
      else if (!selectCartLoading(store.getState())) await removeWithUndo(line).catch(reportFailure)
    },
    async undoRemoval({ variant, product, quantity }: CartItemRecord) {
      if (removal?.state !== 'removed' || !variant) return
      const { line } = removal
      setRemoval({ ...removal, state: 'restoring' })
      try {
        // Not by `addToBag`: of what is only put back the link service alone is told.
        const add = () => addToCart(dispatch, variant.id, product, quantity, customerId())
        const refusal = await requestGoods(quantity, add, 'pdp.onlyLeft')
        follow(line)
        if (refusal) return tell(refusal)
        if (!isInView()) confirmElsewhere(translate('pdp.addToBagTooltip'))
        branch.addToCart(product, variant.id, quantity).catch(noop)
      } catch (error) {
        follow(line, { ...removal, state: 'removed' })
        reportFailure(error)
      }
    },
  }
}
