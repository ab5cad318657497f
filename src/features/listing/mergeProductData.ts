import type { CommerceData } from '@/types'

/**
 * Joins a page that was loaded later to those that a listing holds. Goods that came in meanwhile push others from one
 * page to the next: these are shown already.
 */
export function mergeProductData(loaded: CommerceData, fetched: CommerceData): CommerceData {
  const shown = new Set(loaded.products.map(({ id }) => id))
  const products = [...loaded.products, ...fetched.products.filter(({ id }) => !shown.has(id))]
  // A total that promises more than there is must not be asked for without end.
  const hasNextPage = fetched.hasNextPage && fetched.products.length > 0
  return { ...fetched, products, hasNextPage, total: hasNextPage ? fetched.total : products.length }
}
