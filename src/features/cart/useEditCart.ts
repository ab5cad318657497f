import { use, useState } from 'react'
import { translate } from '@/i18n'
import { playHaptic } from '@/platform/haptics'
import { addToBag, refusalOf, requestGoods } from '@/store/cart/addToBag'
import { replaceCartItem, updateCartItemQty } from '@/store/cart/cartActionFunctions'
import { hasRoomFor, ProductOptionsContext } from '@/store/productOptions'
import { selectCart, selectCustomerId } from '@/store/selectors'
import { useAppStore } from '@/store/store'
import type { CartItemRecord, VariantRecord } from '@/types'
import { reportError } from '@/utils/errors'

/**
 * Brings the cart in line with what is chosen in the surrounding product options: a new line is added, one of the cart
 * changed. `afterSave` runs only when the cart then is as it was asked for; otherwise `failure` says why it is not.
 */
export function useEditCart(afterSave: () => unknown) {
  const store = useAppStore()
  const options = use(ProductOptionsContext)
  const [failure, setFailure] = useState<string>()
  const { selectedVariant, quantitySelected } = options

  const change = async ({ itemId, variant, quantity }: CartItemRecord, variantId: string) => {
    const customerId = selectCustomerId(store.getState())
    if (variantId !== variant?.id) {
      return replaceCartItem(store.dispatch, itemId, variantId, quantitySelected, customerId)
    }
    if (quantitySelected === quantity) return quantity
    return updateCartItemQty(store.dispatch, itemId, quantitySelected, customerId)
  }

  /** Answers why the cart is not as it was asked for. */
  const apply = async (line: CartItemRecord, variant: VariantRecord) => {
    if (!line.itemId) return addToBag(store, { product: line.product, variant, quantity: quantitySelected })
    if (!hasRoomFor(quantitySelected - line.quantity, selectCart(store.getState()))) return refusalOf(variant)
    return requestGoods(quantitySelected, () => change(line, variant.id), 'pdp.onlyLeft')
  }

  /** It never rejects. */
  const save = async (line: CartItemRecord) => {
    await options.runPurchase(async () => {
      const { id } = selectedVariant ?? {}
      if (options.checkForMissingOption() || !selectedVariant || !id) return
      setFailure(undefined)
      try {
        const refusal = await apply(line, { ...selectedVariant, id })
        if (!refusal) {
          afterSave()
          return
        }
        playHaptic('notificationError')
        if (!(await options.refreshProduct())) setFailure(refusal)
      } catch (error) {
        reportError(error)
        setFailure(translate('errorScreen.title'))
      }
    })
  }
  return { save, failure }
}
