import type { ProductRecord } from '@/types'
import { getProductResId } from '@/utils/ids'

/** What a tile knows of its product. Recently viewed products come without a price. */
export type SeenProduct = Pick<ProductRecord, 'id' | 'title'> & Partial<ProductRecord>

let lastSeen: SeenProduct | undefined

/** Keeps what the shopper saw of the product whose page opens next. */
export const keepSeenProduct = (product: SeenProduct) => {
  lastSeen = product
}

/** What is known already of the product that a page is opened for. */
export function findSeenProduct(productId?: string): SeenProduct | undefined {
  const [wanted] = getProductResId(productId)
  return wanted && getProductResId(lastSeen?.id)[0] === wanted ? lastSeen : undefined
}
