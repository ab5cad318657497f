import { use } from 'react'
import { translate } from '@/i18n'
import { ScreenName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { playHaptic } from '@/platform/haptics'
import { shopifyDataSource } from '@/services/shopify'
import { addToCart } from '@/store/cart/cartActionFunctions'
import { type ChosenVariant, ProductOptionsContext } from '@/store/productOptions'
import { selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import type { VariantRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { trackAddToBag } from './trackAddToBag'

/** How a product view learns what became of a purchase; it chooses what the shopper sees and feels. */
export type PurchaseOutcome = {
  onAddToCartSuccess?: () => void
  /** The limits have refused the purchase, or the service has failed it. */
  onAddToCartError?: (text: string) => void
}

const canBeBought = (variant?: ChosenVariant): variant is VariantRecord => Boolean(variant?.id)

/** Puts what is chosen into the cart. Whoever has not seen the sizes yet is shown them first. */
export function useAddToCart({ onAddToCartSuccess, onAddToCartError }: PurchaseOutcome) {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const options = use(ProductOptionsContext)
  const { product, selectedVariant: variant, quantitySelected, sizeOption, openSelector } = options

  const add = async (chosen: VariantRecord) => {
    try {
      await addToCart(dispatch, chosen.id, product, quantitySelected, customerId)
    } catch (error) {
      options.closeOptionSelector()
      onAddToCartError?.(translate('errorScreen.title'))
      reportError(error)
      return
    }
    options.closeOptionSelector()
    onAddToCartSuccess?.()
    // The shopper does not wait for those who count.
    trackAddToBag(product, chosen, quantitySelected).catch(reportError)
  }
  return () =>
    options.runPurchase(() => {
      if (options.checkForMissingOption()) return undefined
      if (!options.canAddToCart) {
        // The message would lie below the sheet.
        options.closeOptionSelector()
        onAddToCartError?.(translate('pdp.bagLimit'))
        return undefined
      }
      if (sizeOption && sizeOption.values.length > 1 && openSelector?.id !== sizeOption.id) {
        options.setOptionSelector(sizeOption)
        return undefined
      }
      if (canBeBought(variant)) return add(variant)
      options.closeOptionSelector()
      return undefined
    })
}

/** Buys what is chosen at once, in a cart of its own; the shopper's cart stays as it is. */
export function useBuyNow({ onAddToCartError }: PurchaseOutcome) {
  const { open, getActiveTab } = useAppNavigation()
  const options = use(ProductOptionsContext)
  const { product, selectedVariant: variant, quantitySelected: quantity } = options

  const buy = async (variantId: string) => {
    try {
      const cart = await shopifyDataSource.createInstantCart([{ product, variantId, quantity }])
      playHaptic('notificationSuccess')
      options.closeOptionSelector()
      open(ScreenName.Checkout, { uri: cart.webviewCheckoutUrl, fromTab: getActiveTab() })
    } catch (error) {
      options.closeOptionSelector()
      onAddToCartError?.(translate('errorScreen.title'))
      reportError(error)
    }
  }
  return () =>
    options.runPurchase(() => {
      if (options.checkForMissingOption()) return undefined
      return canBeBought(variant) && options.canAddToCart ? buy(variant.id) : undefined
    })
}
