import { use, useState } from 'react'
import { translate } from '@/i18n'
import { playHaptic } from '@/platform/haptics'
import { addToBag, changeLine, refusalOf } from '@/store/cart/addToBag'
import { replaceCartItem, updateCartItemQty } from '@/store/cart/cartActionFunctions'
import { findLine } from '@/store/cart/cartKeeper'
import { hasRoomFor, ProductOptionsContext } from '@/store/productOptions'
import { selectCart, selectCustomerId } from '@/store/selectors'
import { useAppStore } from '@/store/store'
import type { CartItemRecord, VariantRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { useIsMounted } from '@/utils/hooks'
import { useCartNotice, useCartRefusalNotice } from './cartNotices'

/**
 * Brings the cart in line with what is chosen in the surrounding product options: a new line is added, one of the cart
 * changed. `afterSave` runs only when the cart then is as it was asked for; otherwise `failure` says why it is not. Whoever
 * has closed the sheet meanwhile is told by a notice.
 */
export function useEditCart(afterSave: () => unknown) {
  const store = useAppStore()
  const options = use(ProductOptionsContext)
  const [failure, setFailure] = useState<string>()
  const { selectedVariant, quantitySelected } = options
  const isOpen = useIsMounted()
  const tell = useCartRefusalNotice()
  const confirm = useCartNotice('notificationSuccess')

  /** `line` is as the cart has it now: it may have changed since the sheet was opened. */
  const change = async (itemId: string, variantId: string, line?: CartItemRecord) => {
    const customerId = selectCustomerId(store.getState())
    // A try that was told as failed may have changed it all the same.
    if (failure || variantId !== line?.variant?.id) {
      return replaceCartItem(store.dispatch, itemId, variantId, quantitySelected, customerId)
    }
    if (quantitySelected === line.quantity) return quantitySelected
    return updateCartItemQty(store.dispatch, itemId, quantitySelected, customerId, variantId)
  }

  /** Answers why the cart is not as it was asked for. */
  const apply = async (item: CartItemRecord, variant: VariantRecord) => {
    const { itemId, product } = item
    const quantity = quantitySelected
    if (!itemId) return addToBag(store, { product, variant, quantity })
    const cart = selectCart(store.getState())
    const line = cart && findLine(cart, itemId)
    if (!hasRoomFor(quantity - (line?.quantity ?? quantity), cart)) return refusalOf(variant)
    return changeLine(store, item, { variant, quantity }, () => change(itemId, variant.id, line))
  }

  const finish = ({ itemId }: CartItemRecord) => {
    if (isOpen.current) afterSave()
    else confirm(translate(itemId ? 'cart.updated' : 'pdp.addToBagTooltip'))
  }
  const fail = (text: string) => (isOpen.current ? setFailure(text) : tell(text))

  /** It never rejects. */
  const save = async (line: CartItemRecord) => {
    await options.runPurchase(async () => {
      const { id } = selectedVariant ?? {}
      if (options.checkForMissingOption() || !selectedVariant || !id) return
      setFailure(undefined)
      try {
        const refusal = await apply(line, { ...selectedVariant, id })
        if (!refusal) return finish(line)
        if (isOpen.current) playHaptic('notificationError')
        const isShown = isOpen.current && (await options.refreshProduct())
        if (!isShown || !isOpen.current) fail(refusal)
      } catch (error) {
        reportError(error)
        fail(translate('errorScreen.title'))
      }
    })
  }
  return { save, failure }
}
