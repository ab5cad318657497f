import { PIPBrandType, type ProductIndexQuery, type RefinementQuery, SearchFacet } from '@/types'
import { isImageSearchQueryType } from './queryTypes'
import { flattenRefinementQuery, getPrimaryCategory, onlyValueRefinement } from './refinements'

const kMinProducts = 23
/** A listing that is filtered by one of these shows no ads, even when no value is chosen. */
const kAdFreeFacets: string[] = [
  SearchFacet.createDate,
  SearchFacet.oneDayPageViewVelocity,
  SearchFacet.topSeller,
  SearchFacet.activePromo,
  SearchFacet.price,
]
const kCategoryFacets: string[] = [SearchFacet.category, SearchFacet.brandType]

const valuesOf = (refinements: RefinementQuery, facet: string) => {
  const refinement = onlyValueRefinement(refinements[facet])
  return refinement && flattenRefinementQuery(refinement.values)
}

/** Whether paid placements may stand among the products of a loaded page. */
export function shouldShowAds(page: number, productCount: number, query: ProductIndexQuery): boolean {
  if (page > 1 || productCount < kMinProducts) return false
  if (isImageSearchQueryType(query) || query.sortBy || query.hexColor) return false

  const refinements = query.refinements ?? {}
  const facets = Object.keys(refinements)
  const isPlain = facets.every(
    (facet) =>
      kCategoryFacets.includes(facet) ||
      (!kAdFreeFacets.includes(facet) && valuesOf(refinements, facet)?.length === 0),
  )
  const isLuxeOnly = valuesOf(refinements, SearchFacet.brandType)?.join() === PIPBrandType.LUXE
  return isPlain && !isLuxeOnly && !/^(luxe-|store-|curated-)/.test(getPrimaryCategory(query) ?? '')
}
