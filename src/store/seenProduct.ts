import type { ProductRecord } from '@/types'
import { getProductResId } from '@/utils/ids'
import { specifyImageUriSize } from '@/utils/imageSize'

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

/** The variant whose picture the shopper saw first, if it is for sale. Services know variants by different numbers. */
export function findSeenVariant({ variants }: ProductRecord, seen?: SeenProduct) {
  const nameOf = (uri = '') => specifyImageUriSize(uri, { width: 1 })
  const seenPicture = seen?.images?.[0]
  if (!seenPicture) return undefined
  const seenName = nameOf(seenPicture.uri)
  return variants?.find(({ available, images }) => available && nameOf(images?.[0]?.uri) === seenName)
}
