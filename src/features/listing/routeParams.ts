import { readListingLink } from '@/navigation/listingParams'
import type { ListingLink, ProductIndexQuery, SwatchColor } from '@/types'
import { asText } from '@/utils/answers'

export type ProductIndexRouteParams = ListingLink & {
  categoryId?: string
  query?: ProductIndexQuery
  searchByColor?: SwatchColor
}

export const readRouteParams = (given: ProductIndexRouteParams): ProductIndexRouteParams => ({
  ...given,
  ...readListingLink(given),
  categoryId: asText(given.categoryId),
})
