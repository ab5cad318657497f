import type { CartItemRecord, SaveForLaterEntry } from '@/types'
import { createGid } from '@/utils/ids'
import { titleWithBrand } from '@/utils/products'
import { sortCartItemsByInStock } from './stock'

/** An item that was saved for later, dressed as a line of the cart. */
export type SavedLine = CartItemRecord & {
  /** Also there when nobody knows the variant any more */
  savedVariantId: string
}

function savedLine({ productId, variantId, productData, variantData }: SaveForLaterEntry): SavedLine {
  const { price, originalPrice, priceDiscount } = variantData?.price ? variantData : (productData ?? {})
  return {
    ...productData,
    title: titleWithBrand(productData?.title ?? '', productData?.brandInfo?.brand),
    images: productData?.images ?? [],
    price,
    originalPrice,
    priceDiscount,
    itemId: `SFL${productId}-${variantId}`,
    productId: createGid('Product', productId),
    savedVariantId: createGid('ProductVariant', variantId),
    quantity: 1,
    product: productData,
    variant: variantData,
    inventory: variantData && productData?.inventory,
  } as SavedLine
}

/** The newest first, but what is sold out at the end. */
export const savedLines = (entries: Record<string, SaveForLaterEntry> = {}) =>
  sortCartItemsByInStock(
    Object.values(entries)
      .sort((one, other) => other.lastModified.getTime() - one.lastModified.getTime())
      .map(savedLine),
  ) as SavedLine[]
