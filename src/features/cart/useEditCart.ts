import { use, useState } from 'react'
import { playHaptic } from '@/platform/haptics'
import { addToBag } from '@/store/cart/addToBag'
import { replaceCartItem, updateCartItemQty } from '@/store/cart/cartActionFunctions'
import { hasRoomFor, ProductOptionsContext } from '@/store/productOptions'
import { selectCart, selectCustomerId } from '@/store/selectors'
import { useAppStore } from '@/store/store'
import type { CartItemRecord, VariantRecord } from '@/types'

/**
 * Brings the cart in line with what is chosen in the surrounding product options: a new line is added, one of the cart
 * changed. `afterSave` runs only when the cart then is as it was asked for, `onFailure` when the service
 * has failed the change.
 */
export function useEditCart(afterSave: () => unknown, onFailure: (error: unknown) => unknown) {
  const store = useAppStore()
  const options = use(ProductOptionsContext)
  const [reachedBagLimit, setReachedBagLimit] = useState(false)
  const { selectedVariant, quantitySelected } = options

  const change = async ({ itemId, variant, quantity }: CartItemRecord, variantId: string) => {
    const customerId = selectCustomerId(store.getState())
    if (variantId !== variant?.id) {
      await replaceCartItem(store.dispatch, itemId, variantId, quantitySelected, customerId)
    } else if (quantitySelected !== quantity) {
      await updateCartItemQty(store.dispatch, itemId, quantitySelected, customerId)
    }
  }

  /** Answers whether the limits let it happen. */
  const apply = async (line: CartItemRecord, variant: VariantRecord) => {
    if (!line.itemId) {
      return (
        (await addToBag(store, { product: line.product, variant, quantity: quantitySelected })) === 'added'
      )
    }
    if (!hasRoomFor(quantitySelected - line.quantity, selectCart(store.getState()))) return false
    await change(line, variant.id)
    return true
  }

  /** It never rejects. */
  const save = async (line: CartItemRecord) => {
    await options.runPurchase(async () => {
      const { id } = selectedVariant ?? {}
      if (options.checkForMissingOption() || !selectedVariant || !id) return
      try {
        const isDone = await apply(line, { ...selectedVariant, id })
        setReachedBagLimit(!isDone)
        if (isDone) afterSave()
        else playHaptic('notificationError')
      } catch (error) {
        onFailure(error)
      }
    })
  }
  return { save, reachedBagLimit }
}
