import {
  type CommerceData,
  type ImageSearchQuery,
  type PagedSearchQuery,
  PIPBrandType,
  type ProductIndexQuery,
  type RefinementQuery,
  SearchFacet,
  type SortOption,
} from '@/types'
import { DEFAULT_PIP_LIMIT, isImageSearchQueryType } from './queryTypes'
import { copyRefinements, onlyValueRefinement, setRefinement } from './refinements'
import { kDefaultSortOption } from './sortOptions'

/** Makes the next query of a listing from its loaded page, its query and the one that it has without any filter. */
export type QueryUpdater = (
  page: CommerceData | undefined,
  query: ProductIndexQuery,
  ownQuery: ProductIndexQuery,
) => ProductIndexQuery

/** Starts from the filters of the page on screen, or from those of the query while there is none. */
export function cloneQuery(
  page: CommerceData | undefined,
  query: ProductIndexQuery,
  shareRefinements = false,
): ProductIndexQuery {
  const selected = (page ? page.selectedRefinements : query.refinements) ?? {}
  const refinements = shareRefinements ? selected : copyRefinements(selected)
  if (isImageSearchQueryType(query)) {
    const { base64Image, imagePreview } = query
    return { refinements, base64Image, imagePreview } satisfies ImageSearchQuery
  }
  const { sortBy, hexColor, vectorizeTerm } = query
  const keyword = page?.keyword ?? query.keyword
  return {
    keyword,
    refinements,
    sortBy,
    hexColor,
    vectorizeTerm,
    limit: DEFAULT_PIP_LIMIT,
  } satisfies PagedSearchQuery
}

const withoutRefinement = (query: ProductIndexQuery, facet: string): ProductIndexQuery => {
  const { [facet]: _, ...refinements } = query.refinements ?? {}
  return { ...query, refinements }
}

export const setQueryFilter =
  (facet: string, values: string[]): QueryUpdater =>
  (page, query) => {
    const copy = cloneQuery(page, query)
    // A search suggestion brings brands in a list of their own; to the shopper all are one choice.
    const next = facet === SearchFacet.brand ? withoutRefinement(copy, facet) : copy
    const hasCustomColor = facet === SearchFacet.color && !isImageSearchQueryType(next)
    return setRefinement(hasCustomColor ? { ...next, hexColor: undefined } : next, facet, values)
  }

export const setQueryFilters =
  (filters: Record<string, string[]>): QueryUpdater =>
  (page, query) =>
    Object.entries(filters).reduce(
      (next, [facet, values]) => setRefinement(next, facet, values),
      cloneQuery(page, query),
    )

export const setQueryPriceFilter =
  (from?: number, to?: number): QueryUpdater =>
  (page, query) => {
    const next = cloneQuery(page, query)
    if (from === undefined || to === undefined) return withoutRefinement(next, SearchFacet.price)
    return { ...next, refinements: { ...next.refinements, [SearchFacet.price]: { from, to } } }
  }

const chosenBrandTypes = (refinements?: RefinementQuery) =>
  onlyValueRefinement(refinements?.[SearchFacet.brandType])?.values[SearchFacet.brandType] ?? []

/** Whether the brand types that were chosen leave out the regular brands. */
export const isLuxeOnly = (refinements?: RefinementQuery): boolean => {
  const types = chosenBrandTypes(refinements)
  return types.length > 0 && !types.includes(PIPBrandType.KVO)
}

export const isIndexLuxeOnly = (page?: CommerceData) => isLuxeOnly(page?.selectedRefinements)

export const setQueryLuxeFilter =
  (values?: string[]): QueryUpdater =>
  (page, query) => {
    const next = cloneQuery(page, query)
    if (!values) return withoutRefinement(next, SearchFacet.brandType)
    return {
      ...next,
      refinements: {
        ...next.refinements,
        [SearchFacet.brandType]: { values: { [SearchFacet.brandType]: values } },
      },
    }
  }

export const setQueryLuxeOnly =
  (on: boolean): QueryUpdater =>
  (page, query, ownQuery) => {
    if (on === isIndexLuxeOnly(page)) return cloneQuery(page, query)
    // Any other brand type that is left beside it would bring the regular brands back.
    if (on) return setQueryLuxeFilter([PIPBrandType.LUXE])(page, query, ownQuery)
    return setRefinement(cloneQuery(page, query), SearchFacet.brandType, [
      ...chosenBrandTypes(page?.selectedRefinements),
      PIPBrandType.KVO,
    ])
  }

export const setQuerySort =
  ({ id, field, order }: SortOption): QueryUpdater =>
  (page, query) => {
    const next = cloneQuery(page, query, true)
    if (isImageSearchQueryType(next)) return next
    return { ...next, sortBy: id === kDefaultSortOption.id ? undefined : { field, order } }
  }

export const setQueryCustomColor =
  (hexColor?: string): QueryUpdater =>
  (page, query) =>
    isImageSearchQueryType(query)
      ? query
      : setRefinement({ ...cloneQuery(page, query), hexColor }, SearchFacet.color, [])

export const setQueryVectorizeTerm: QueryUpdater = (page, query) =>
  isImageSearchQueryType(query) ? query : { ...cloneQuery(page, query), vectorizeTerm: true }

export const resetQuery: QueryUpdater = (_page, _query, ownQuery) => ({ ...ownQuery })
