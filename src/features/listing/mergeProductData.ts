import type { CommerceData } from '@/types'

/** Joins a page that was loaded later to those that a listing holds. A page from among them takes the place of all. */
export function mergeProductData(loaded: CommerceData, fetched: CommerceData): CommerceData {
  const { page = 1, products } = loaded
  const { minPage = page } = loaded
  const { page: next = 1 } = fetched
  if (next > page) return { ...fetched, products: [...products, ...fetched.products], minPage }
  if (next < minPage) {
    return { ...fetched, products: [...fetched.products, ...products], minPage: next, page }
  }
  return { ...fetched, minPage }
}
