import type { ProductRecord, VariantRecord } from './commerce'

/** `productData` is absent when the product has left the shop. */
export type FavoriteProductEntry = {
  /** The product's global id, also the entry's key. */
  id: string
  productId: string
  title: string
  handle: string
  brand: string
  productType: string
  lastModified: Date
  productData?: ProductRecord
}

/** Known by its `originalName`. */
export type FavoriteBrandEntry = { brandId: string; originalName: string; lastModified: Date }

/** Known by "SFL-", product number, "-", variant number. */
export type SaveForLaterEntry = {
  customerId: string
  productIdVariantId: string
  productId: string
  variantId: string
  lastModified: Date
  productData?: ProductRecord
  variantData?: VariantRecord
}
