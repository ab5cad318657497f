import { analytics } from '@/platform/analytics'
import type { CartItemRecord, Money, ProductRecord, VariantRecord } from '@/types'
import { getCustomerResId } from '@/utils/ids'
import { ifAgreed } from './gate'
import { purchasedProducts, viewedProduct } from './productReports'
import { screenView } from './screenViews'

/** The number of the customer who is signed in and has agreed to be known. */
let customerNumber: string | undefined

type SavedItem = { product?: ProductRecord; variant?: VariantRecord; savedItems?: number }

/** Nothing for an item that the analytics service could not recognize. */
function savedItemData({ product, variant, savedItems }: SavedItem) {
  if (!product?.id || !variant?.sku) return undefined
  return {
    productId: product.id,
    SKU: variant.sku,
    retailer: product.vendorId ?? '',
    ...(savedItems !== undefined && { itemsInSaveForLater: String(savedItems) }),
  }
}

/** What the analytics service is told. Every call returns at once. */
export const Analytics = {
  /** Takes the customer's global id. */
  setCustomerId(customerId: string) {
    customerNumber = ifAgreed(getCustomerResId(customerId)[0]) ?? customerNumber
  },
  clearCustomerId() {
    customerNumber = undefined
  },
  /** Passes on whether the shopper agrees to be tracked. Without that the customer is forgotten. */
  updateCollectConsent(granted: boolean) {
    analytics.updateConsent({ consents: { collect: { val: granted ? 'y' : 'n' } } })
    if (!granted) Analytics.clearCustomerId()
  },

  trackScreenView(name?: string, parameters?: Record<string, unknown>) {
    if (!name) return
    const { page, data } = screenView(name, parameters, customerNumber)
    analytics.trackState(page, data)
  },
  trackProductView(product: ProductRecord, recommendation?: string) {
    if (!product.tags?.variantId) return
    const isSignedIn = customerNumber !== undefined
    analytics.trackAction('ProductDetailsView', {
      product: viewedProduct(product, isSignedIn, recommendation),
    })
  },

  trackAddToBag(variantId: string, quantity: number, productId = '') {
    analytics.trackAction('AddToBag', { productId, variantId, quantity: String(quantity) })
  },
  trackMoveToBag(product?: ProductRecord, variant?: VariantRecord, savedFor?: number, savedItems?: number) {
    const data = savedItemData({ product, variant, savedItems })
    if (!data) return
    analytics.trackAction('MoveToBag', {
      ...data,
      ...(savedFor !== undefined && { timeMsInSaveForLater: String(savedFor) }),
    })
  },
  trackSaveForLater(location: string, product?: ProductRecord, variant?: VariantRecord, savedItems?: number) {
    const data = savedItemData({ product, variant, savedItems })
    if (data) analytics.trackAction('SaveForLater', { location, ...data })
  },
  trackPurchase(subtotal?: Money, orderNumber?: string | number, items: readonly CartItemRecord[] = []) {
    if (!subtotal || !orderNumber) {
      analytics.trackAction('trackPurchaseFail')
      return
    }
    analytics.trackAction('purchase', {
      orderNumber: String(orderNumber),
      revenue: subtotal.value.toFixed(),
      products: purchasedProducts(items),
    })
  },

  trackAddBrandToFavorites: (brand: string) => analytics.trackAction('AddBrandToFavorites', { brand }),
  trackAssistantChat: (text: string) => analytics.trackAction('AssistantChat', { text }),
  trackColorSearch: () => analytics.trackAction('ColorSearchClick'),
  trackDiscoveryButtonClickPDP: () => analytics.trackAction('DiscoveryButtonClick'),
  trackDiscoveryButtonClickPLP: () => analytics.trackAction('DiscoveryButtonClickPLP'),
  trackImageSearchClick: () => analytics.trackAction('ImageSearchClick'),
  trackImageSearchUpload: () => analytics.trackAction('ImageSearchUpload'),
}
