import { isImageSearchQueryType, isLuxeOnly, onlyValueRefinement } from '@/services/partner/query'
import { type CommerceData, type ProductIndexQuery, SearchFacet } from '@/types'

/** Whether a listing is narrowed to luxury brands. */
export const useIsPipLuxeOnly = (query: ProductIndexQuery): boolean => isLuxeOnly(query.refinements)

/** Whether a search for words asks for nothing more than both brand types. */
export function useIsZeroSearchResults(query: ProductIndexQuery): boolean {
  if (isImageSearchQueryType(query) || !query.keyword) return false
  const [facet, ...others] = Object.keys(query.refinements ?? {})
  const brandTypes = onlyValueRefinement(query.refinements?.[SearchFacet.brandType])?.values.luxe ?? []
  return facet === SearchFacet.brandType && others.length === 0 && brandTypes.length > 1
}

/** Whether "Load More" can bring anything. */
export function useHasAnotherPage(data?: CommerceData): boolean {
  if (data?.page === undefined || data.total === undefined) return false
  const shown = data.limit === undefined ? data.products.length : data.page * data.limit
  return shown < data.total
}
