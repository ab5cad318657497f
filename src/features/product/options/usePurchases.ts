import { use } from 'react'
import { useAddedToCartNotice, useCartRefusalNotice } from '@/features/cart/cartNotices'
import { translate } from '@/i18n'
import { useIsInView } from '@/navigation/focus'
import { ScreenName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { playHaptic } from '@/platform/haptics'
import { shopifyDataSource } from '@/services/shopify'
import { addToBag, isRoomFor, refusalOf, requestGoods } from '@/store/cart/addToBag'
import { type ChosenVariant, ProductOptionsContext } from '@/store/productOptions'
import { useAppStore } from '@/store/store'
import type { VariantRecord } from '@/types'
import { reportError } from '@/utils/errors'

/** How a product view learns what became of a purchase; it chooses what the shopper sees and feels. */
export type PurchaseOutcome = {
  onAddToCartSuccess?: () => void
  /** The purchase was refused, or the service has failed it. Without a text the view itself says why. */
  onAddToCartError?: (text?: string) => void
}

const canBeBought = (variant?: ChosenVariant): variant is VariantRecord => Boolean(variant?.id)

/** A shopper who has left the view is told where they are. */
function useAnswers({ onAddToCartSuccess, onAddToCartError }: PurchaseOutcome) {
  const isInView = useIsInView()
  const confirmElsewhere = useAddedToCartNotice()
  const refuseElsewhere = useCartRefusalNotice()
  return {
    isInView,
    succeed: () => (isInView() ? onAddToCartSuccess?.() : confirmElsewhere()),
    refuse: (text: string) => (isInView() ? onAddToCartError?.(text) : refuseElsewhere(text)),
  }
}

function usePurchase(outcome: PurchaseOutcome) {
  const options = use(ProductOptionsContext)
  const answers = useAnswers(outcome)
  const fail = (text: string) => {
    // What is said would lie below the sheet.
    options.closeOptionSelector()
    answers.refuse(text)
  }
  return {
    answers,
    /** `buy` answers why the shopper did not get all that they wanted; `finish` follows when they did. */
    async purchase(buy: () => Promise<string | undefined>, finish: () => void) {
      try {
        const refusal = await buy()
        options.closeOptionSelector()
        if (!refusal) return finish()
        const refreshing = options.refreshProduct()
        const isShown = answers.isInView() && (await refreshing)
        if (isShown && answers.isInView()) outcome.onAddToCartError?.()
        else answers.refuse(refusal)
      } catch (error) {
        fail(translate('errorScreen.title'))
        reportError(error)
      }
    },
    /** There may be more by now than when the product was read. */
    refuse() {
      fail(refusalOf(options.selectedVariant))
      void options.refreshProduct()
    },
  }
}

/** Puts what is chosen into the cart. Whoever has not seen the sizes yet is shown them first. */
export function useAddToCart(outcome: PurchaseOutcome) {
  const store = useAppStore()
  const options = use(ProductOptionsContext)
  const { purchase, refuse, answers } = usePurchase(outcome)
  const { product, selectedVariant: variant, quantitySelected: quantity, sizeOption, openSelector } = options

  return () =>
    options.runPurchase(() => {
      if (options.checkForMissingOption()) return undefined
      if (!isRoomFor(store.getState(), { product, variant, quantity })) {
        refuse()
        return undefined
      }
      if (sizeOption && sizeOption.values.length > 1 && openSelector?.id !== sizeOption.id) {
        options.setOptionSelector(sizeOption)
        return undefined
      }
      if (product && canBeBought(variant)) {
        return purchase(() => addToBag(store, { product, variant, quantity }), answers.succeed)
      }
      options.closeOptionSelector()
      return undefined
    })
}

/** Buys what is chosen at once, in a cart of its own; the shopper's cart stays as it is. */
export function useBuyNow(outcome: PurchaseOutcome) {
  const { open, getActiveTab } = useAppNavigation()
  const options = use(ProductOptionsContext)
  const { purchase, refuse, answers } = usePurchase(outcome)
  const { product, selectedVariant: variant, quantitySelected: quantity } = options

  const buy = (variantId: string) => {
    let uri: string | undefined
    const order = async () => {
      const cart = await shopifyDataSource.createInstantCart([{ product, variantId, quantity }])
      uri = cart.webviewCheckoutUrl
      return cart.itemCount ?? 0
    }
    return purchase(
      () => requestGoods(quantity, order, 'pdp.onlyLeft'),
      () => {
        if (!answers.isInView()) return answers.refuse(translate('checkout.notOpened'))
        playHaptic('notificationSuccess')
        open(ScreenName.Checkout, { uri, fromTab: getActiveTab() })
      },
    )
  }
  return () =>
    options.runPurchase(() => {
      if (options.checkForMissingOption()) return undefined
      if (options.canAddToCart) return canBeBought(variant) ? buy(variant.id) : undefined
      refuse()
      return undefined
    })
}
