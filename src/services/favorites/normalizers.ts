import type { FavoriteBrandEntry, FavoriteProductEntry, ProductRecord, SaveForLaterEntry } from '@/types'
import { asId, asList, asText, readList, required, type Served } from '@/utils/answers'
import { createGid, getProductResId, getVariantResId } from '@/utils/ids'
import { makeDate } from '../partner/normalizers/makeDate'
import { shopifyDataSource } from '../shopify'

/** A failure passes on: an entry without product data says that its product has left the shop. */
async function lookUp(ids: string[]): Promise<ProductRecord[]> {
  if (ids.length === 0) return []
  return (await shopifyDataSource.fetchProducts(ids)).filter((product) => product !== null)
}

/** The key of an item saved for later. */
export const savedItemKey = (productId: string, variantId: string) => `SFL-${productId}-${variantId}`

// One number that is none would make the look-up of all products fail.
const productNumber = ({ productId }: Served) => required(getProductResId(asId(productId))[0], 'productId')
const variantNumber = ({ variantId }: Served) => required(getVariantResId(asId(variantId))[0], 'variantId')

/** Without a readable date an entry counts as the oldest. */
const lastModified = ({ timestamp }: Served) => makeDate(timestamp) ?? new Date(0)

const productEntry = (served: Served): FavoriteProductEntry => ({
  id: createGid('Product', productNumber(served)),
  productId: productNumber(served),
  title: asText(served.title) ?? '',
  handle: asText(served.handle) ?? '',
  brand: asText(served.brand) ?? '',
  productType: asText(served.productType) ?? '',
  lastModified: lastModified(served),
})

const brandEntry = (served: Served): FavoriteBrandEntry => ({
  brandId: asText(served.brandId) ?? '',
  originalName: required(asText(served.originalName) || undefined, 'name of a brand'),
  lastModified: lastModified(served),
})

const savedEntry = (served: Served): SaveForLaterEntry => ({
  customerId: asId(served.customerId) ?? '',
  productIdVariantId: asText(served.productIdVariantId) ?? '',
  productId: productNumber(served),
  variantId: variantNumber(served),
  lastModified: lastModified(served),
})

const entriesOf = <Entry>(served: unknown, read: (entry: Served) => Entry) =>
  readList(required(asList(served), 'data'), read)

async function products(served: unknown): Promise<Record<string, FavoriteProductEntry>> {
  const list = Object.fromEntries(entriesOf(served, productEntry).map((entry) => [entry.id, entry]))
  for (const product of await lookUp(Object.keys(list))) {
    const entry = list[product.id]
    if (!entry) continue
    entry.productData = product
    entry.title ||= product.title
  }
  return list
}

async function brands(served: unknown): Promise<Record<string, FavoriteBrandEntry>> {
  return Object.fromEntries(entriesOf(served, brandEntry).map((entry) => [entry.originalName, entry]))
}

async function saveForLater(served: unknown): Promise<Record<string, SaveForLaterEntry>> {
  const saved = entriesOf(served, savedEntry)
  const found = await lookUp(saved.map(({ productId }) => productId))
  const byNumber = new Map(found.map((product) => [product.resourceId, product]))
  return Object.fromEntries(
    saved.map((entry) => {
      const productData = byNumber.get(entry.productId)
      const variantId = createGid('ProductVariant', entry.variantId)
      const variantData = productData?.variants?.find(({ id }) => id === variantId)
      return [savedItemKey(entry.productId, entry.variantId), { ...entry, productData, variantData }]
    }),
  )
}

const favoritesNormalizers = { products, brands, saveForLater }
export default favoritesNormalizers
