import { savedItemKey } from '@/services/favorites'
import type { ProductRecord, SaveForLaterEntry } from '@/types'
import { createGid, getCustomerResId, getProductResId, getVariantResId } from '@/utils/ids'
import type { ListChange } from './favoritesSlice'

// What the service's lists will say after a change, as far as the app can tell without reading them.

export type SavedGoods = Pick<SaveForLaterEntry, 'productData' | 'variantData'>

export const productRemoved = (id: string): ListChange => ({
  key: createGid('Product', getProductResId(id)[0] ?? ''),
})

export function productAdded(product: ProductRecord): ListChange {
  const { key } = productRemoved(product.id)
  const entry = {
    id: key,
    productId: getProductResId(key)[0] ?? '',
    title: product.title,
    handle: product.handle ?? '',
    brand: product.brandInfo?.brand ?? '',
    productType: product.primaryCategoryId ?? '',
    lastModified: new Date(),
    productData: product,
  }
  return { key, entry }
}

export const brandAdded = (name: string): ListChange => ({
  key: name,
  entry: { brandId: name.toLowerCase(), originalName: name, lastModified: new Date() },
})

const numbersOf = (product: string, variant: string) => ({
  productId: getProductResId(product)[0] ?? '',
  variantId: getVariantResId(variant)[0] ?? '',
})

export function savedItemRemoved(product: string, variant: string): ListChange {
  const { productId, variantId } = numbersOf(product, variant)
  return { key: savedItemKey(productId, variantId) }
}

export function savedItemAdded(
  customer: string,
  product: string,
  variant: string,
  goods?: SavedGoods,
): ListChange {
  const { productId, variantId } = numbersOf(product, variant)
  const entry = {
    customerId: getCustomerResId(customer)[0] ?? '',
    productIdVariantId: `${productId}-${variantId}`,
    productId,
    variantId,
    lastModified: new Date(),
    ...goods,
  }
  return { key: savedItemKey(productId, variantId), entry }
}
