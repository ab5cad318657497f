import { use } from 'react'
import { type TxKey, translate } from '@/i18n'
import { useIsInView } from '@/navigation/focus'
import { ScreenName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { playHaptic } from '@/platform/haptics'
import { shopifyDataSource } from '@/services/shopify'
import { addToBag, type BagAddition } from '@/store/cart/addToBag'
import { type ChosenVariant, ProductOptionsContext } from '@/store/productOptions'
import { useAppStore } from '@/store/store'
import type { VariantRecord } from '@/types'
import { reportError } from '@/utils/errors'

/** How a product view learns what became of a purchase; it chooses what the shopper sees and feels. */
export type PurchaseOutcome = {
  onAddToCartSuccess?: () => void
  /** The limits have refused the purchase, or the service has failed it. */
  onAddToCartError?: (text: string) => void
}

const canBeBought = (variant?: ChosenVariant): variant is VariantRecord => Boolean(variant?.id)

/** Puts what is chosen into the cart. Whoever has not seen the sizes yet is shown them first. */
export function useAddToCart({ onAddToCartSuccess, onAddToCartError }: PurchaseOutcome) {
  const store = useAppStore()
  const options = use(ProductOptionsContext)
  const { product, selectedVariant: variant, quantitySelected: quantity, sizeOption, openSelector } = options

  // What is said would lie below the sheet.
  const fail = (tx: TxKey) => {
    options.closeOptionSelector()
    onAddToCartError?.(translate(tx))
  }
  const add = async (goods: BagAddition) => {
    try {
      if ((await addToBag(store, goods)) !== 'added') return fail('pdp.bagLimit')
    } catch (error) {
      reportError(error)
      return fail('errorScreen.title')
    }
    options.closeOptionSelector()
    onAddToCartSuccess?.()
  }
  return () =>
    options.runPurchase(() => {
      if (options.checkForMissingOption()) return undefined
      if (!options.canAddToCart) {
        fail('pdp.bagLimit')
        return undefined
      }
      if (sizeOption && sizeOption.values.length > 1 && openSelector?.id !== sizeOption.id) {
        options.setOptionSelector(sizeOption)
        return undefined
      }
      if (product && canBeBought(variant)) return add({ product, variant, quantity })
      options.closeOptionSelector()
      return undefined
    })
}

/** Buys what is chosen at once, in a cart of its own; the shopper's cart stays as it is. */
export function useBuyNow({ onAddToCartError }: PurchaseOutcome) {
  const { open, getActiveTab } = useAppNavigation()
  const isInView = useIsInView()
  const options = use(ProductOptionsContext)
  const { product, selectedVariant: variant, quantitySelected: quantity } = options

  const buy = async (variantId: string) => {
    try {
      const cart = await shopifyDataSource.createInstantCart([{ product, variantId, quantity }])
      options.closeOptionSelector()
      if (!isInView()) return
      playHaptic('notificationSuccess')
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
