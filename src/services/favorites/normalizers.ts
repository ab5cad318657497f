import type { FavoriteBrandEntry, FavoriteProductEntry, ProductRecord, SaveForLaterEntry } from '@/types'
import { createGid } from '@/utils/ids'
import { shopifyDataSource } from '../shopify'

type ProductEntry = Record<'productId' | 'title' | 'handle' | 'brand' | 'productType', string> & Dated
type BrandEntry = Record<'brandId' | 'originalName', string> & Dated
type SavedEntry = Record<'customerId' | 'productIdVariantId' | 'productId' | 'variantId', string> & Dated
/** Milliseconds, or a date as text */
type Dated = { timestamp: number | string }

/** A failure passes on: an entry without product data says that its product has left the shop. */
async function lookUp(ids: string[]): Promise<ProductRecord[]> {
  if (ids.length === 0) return []
  return (await shopifyDataSource.fetchProducts(ids)).filter((product) => product !== null)
}

/** The key of an item saved for later. */
export const savedItemKey = (productId: string, variantId: string) => `SFL-${productId}-${variantId}`

async function products(entries: readonly ProductEntry[]): Promise<Record<string, FavoriteProductEntry>> {
  const list: Record<string, FavoriteProductEntry> = {}
  for (const { productId, title, handle, brand, productType, timestamp } of entries) {
    if (!productId) continue
    const id = createGid('Product', productId)
    list[id] = { id, productId, title, handle, brand, productType, lastModified: new Date(timestamp) }
  }
  for (const product of await lookUp(Object.keys(list))) {
    const entry = list[product.id]
    if (entry) entry.productData = product
  }
  return list
}

async function brands(entries: readonly BrandEntry[]): Promise<Record<string, FavoriteBrandEntry>> {
  const named = entries.filter(({ originalName }) => originalName)
  return Object.fromEntries(
    named.map(({ brandId, originalName, timestamp }) => [
      originalName,
      { brandId, originalName, lastModified: new Date(timestamp) },
    ]),
  )
}

async function saveForLater(entries: readonly SavedEntry[]): Promise<Record<string, SaveForLaterEntry>> {
  const list: Record<string, SaveForLaterEntry> = {}
  for (const { customerId, productIdVariantId, productId, variantId, timestamp } of entries) {
    const lastModified = new Date(timestamp)
    list[savedItemKey(productId, variantId)] = {
      customerId,
      productIdVariantId,
      productId,
      variantId,
      lastModified,
    }
  }
  const saved = Object.values(list)
  const found = await lookUp(saved.map(({ productId }) => productId))
  const byNumber = new Map(found.map((product) => [product.resourceId, product]))
  for (const entry of saved) {
    const product = byNumber.get(entry.productId)
    const variantId = createGid('ProductVariant', entry.variantId)
    entry.productData = product
    entry.variantData = product?.variants?.find(({ id }) => id === variantId)
  }
  return list
}

const favoritesNormalizers = { products, brands, saveForLater }
export default favoritesNormalizers
