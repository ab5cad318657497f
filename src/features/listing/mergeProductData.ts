import type { CommerceData } from '@/types'
import { uniqBy } from '@/utils/lists'

/**
 * Joins a page that was loaded later to those that a listing holds. Goods that came in meanwhile push others from one
 * page to the next: these are shown already.
 */
export function mergeProductData(loaded: CommerceData, fetched: CommerceData): CommerceData {
  const products = uniqBy([...loaded.products, ...fetched.products], 'id')
  return { ...fetched, products, total: fetched.hasNextPage ? fetched.total : products.length }
}
