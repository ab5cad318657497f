import type { CartItemRecord, ProductRecord } from '@/types'
import { findProductPromo } from '@/utils/promotions'

const experience = (eVars: Record<string, string | null | undefined>) => ({
  analytics: { customDimensions: { eVars } },
})

/** A product that was looked at, as the analytics service reads it. */
export const viewedProduct = (product: ProductRecord, isSignedIn: boolean, recommendation?: string) =>
  JSON.stringify({
    SKU: product.tags?.variantId,
    name: product.title,
    _experience: experience({
      eVar20: product.vendorId ?? '',
      eVar21: product.title,
      eVar22: product.brandInfo?.brand ?? '',
      eVar47: findProductPromo(product.promotions, isSignedIn)[0],
      eVar48: product.shipping?.returnable ? null : 'FINAL SALE',
      ...(recommendation && { eVar49: product.title, eVar50: `nosto:${recommendation}` }),
    }),
  })

const purchasedItem = ({ product, price, quantity, title, vendorId }: CartItemRecord) => ({
  SKU: product.tags?.variantId || 'No SKU Found',
  priceTotal: price?.value.toNumber() ?? '',
  quantity,
  currencyCode: price?.currencyCode ?? '',
  lineItemId: (product.collections ?? []).map((collection) => collection.handle).join(','),
  name: title,
  _experience: experience({
    eVar20: vendorId ?? '',
    eVar21: title,
    eVar22: product.brandInfo?.brand ?? '',
  }),
})

export const purchasedProducts = (items: readonly CartItemRecord[]) =>
  JSON.stringify(items.map(purchasedItem))
