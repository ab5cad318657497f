import { readListingLink } from '@/navigation/listingParams'
import { convertFilterStringToRefinements } from '@/services/partner/query'
import { type ListingLink, type ProductIndexQuery, SearchFacet, type SwatchColor } from '@/types'
import { asText } from '@/utils/answers'

export type ProductIndexRouteParams = ListingLink & {
  categoryId?: string
  query?: ProductIndexQuery
  searchByColor?: SwatchColor
}

const isForMembers = (filters?: string) =>
  SearchFacet.siteDisplay in convertFilterStringToRefinements(filters)

export function readRouteParams(given: ProductIndexRouteParams): ProductIndexRouteParams {
  const link = readListingLink(given)
  return {
    ...given,
    ...link,
    loginRequired: link.loginRequired || isForMembers(link.filters),
    categoryId: asText(given.categoryId),
  }
}
