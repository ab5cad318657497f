import { use, useState } from 'react'
import { trackAddToBag } from '@/features/product/options'
import { playHaptic } from '@/platform/haptics'
import { addToCart, replaceCartItem, updateCartItemQty } from '@/store/cart/cartActionFunctions'
import { kCartLimit, ProductOptionsContext } from '@/store/productOptions'
import { selectCartItemCount, selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import type { CartItemRecord, VariantRecord } from '@/types'
import { reportError } from '@/utils/errors'

/**
 * Brings the cart in line with what is chosen in the surrounding product options: a new line is added, one of the cart
 * changed. `afterSave` runs only when the cart then is as it was asked for, `onFailure` when the service
 * has failed the change.
 */
export function useEditCart(afterSave?: () => unknown, onFailure: (error: unknown) => unknown = reportError) {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const itemCount = useAppSelector(selectCartItemCount)
  const options = use(ProductOptionsContext)
  const [reachedBagLimit, setReachedBagLimit] = useState(false)
  const { selectedVariant, quantitySelected } = options

  const add = async ({ product }: CartItemRecord, variant: VariantRecord) => {
    await addToCart(dispatch, variant.id, product, quantitySelected, customerId)
    // The shopper does not wait for those who count.
    trackAddToBag(product, variant, quantitySelected).catch(reportError)
  }

  const change = async ({ itemId, variant, quantity }: CartItemRecord, variantId: string) => {
    if (variantId !== variant?.id) {
      await replaceCartItem(dispatch, itemId, variantId, quantitySelected, customerId)
    } else if (quantitySelected !== quantity) {
      await updateCartItemQty(dispatch, itemId, quantitySelected, customerId)
    }
  }

  const apply = async (line: CartItemRecord) => {
    const { id } = selectedVariant ?? {}
    if (!selectedVariant || !id) return
    try {
      if (line.itemId) await change(line, id)
      else await add(line, { ...selectedVariant, id })
    } catch (error) {
      onFailure(error)
      return
    }
    afterSave?.()
  }

  /** It never rejects. */
  const save = async (line: CartItemRecord) => {
    await options.runPurchase(async () => {
      if (options.checkForMissingOption()) return
      const freed = line.itemId ? line.quantity : 0
      const isTooMuch = itemCount - freed + quantitySelected > kCartLimit
      setReachedBagLimit(isTooMuch)
      if (isTooMuch) playHaptic('notificationError')
      else await apply(line)
    })
  }
  return { save, reachedBagLimit }
}
