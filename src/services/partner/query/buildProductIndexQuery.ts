import {
  type ListingLink,
  type PagedSearchQuery,
  type ProductIndexQuery,
  type QuerySort,
  type RefinementQuery,
  SearchFacet,
} from '@/types'
import { convertFilterStringToRefinements } from './filterString'
import { DEFAULT_PIP_LIMIT, isImageSearchQueryType } from './queryTypes'
import { addRefinementsToQuery, getPrimaryCategoryRefinementQuery } from './refinements'
import { getSortingOption, kDefaultSortOption } from './sortOptions'

/** What a link or another screen may say about a listing. */
export type ProductIndexRouteData = Pick<ListingLink, 'orderBy' | 'filters' | 'colorHex'> & {
  query?: ProductIndexQuery
  categoryId?: string
  term?: string | number
  searchByColor?: { value?: string; hexCode?: string }
}

const kClearanceDepartments = ['men', 'women', 'home', 'kids']

const kDealsRefinements: RefinementQuery = {
  [SearchFacet.activePromo]: { values: { [SearchFacet.activePromo]: ['1'] } },
}
const kClearanceRefinements: RefinementQuery = {
  [SearchFacet.discount]: { from: 0.85, to: 1 },
  [SearchFacet.category]: { values: { [SearchFacet.category]: kClearanceDepartments } },
}

/** What a category lists. Some ids stand for a selection from all categories. */
export function categoryRefinements(categoryId: string, showsMemberProducts: boolean): RefinementQuery {
  if (categoryId === 'curated-deals') return kDealsRefinements
  if (categoryId === 'curated-clearance') return kClearanceRefinements
  return {
    [SearchFacet.category]: getPrimaryCategoryRefinementQuery(categoryId),
    ...(showsMemberProducts && {
      [SearchFacet.siteDisplay]: { values: { [SearchFacet.siteDisplay]: ['1'] } },
    }),
  }
}

/** Any other order than those that a shopper can choose, such as "trending", leaves the service's own. */
function readSort(orderBy?: string): QuerySort | undefined {
  const [field = '', order] = orderBy?.split(' ') ?? []
  const sortBy: QuerySort = { field, order: order === 'asc' ? 'asc' : 'desc' }
  const option = getSortingOption(sortBy)
  return option && option !== kDefaultSortOption ? sortBy : undefined
}

function addColor(
  query: PagedSearchQuery,
  { colorHex, searchByColor: swatch }: ProductIndexRouteData,
): PagedSearchQuery {
  const colored = colorHex ? { ...query, hexColor: colorHex } : query
  if (swatch?.value) {
    return addRefinementsToQuery(colored, {
      [SearchFacet.color]: { values: { [SearchFacet.color]: [swatch.value] } },
    })
  }
  return swatch?.hexCode ? { ...colored, hexColor: swatch.hexCode } : colored
}

/** The query that a listing is opened with. */
export function buildProductIndexQuery(
  routeData: ProductIndexRouteData,
  isLoggedIn = false,
  isMembersOnly = false,
): ProductIndexQuery {
  const { query: given, categoryId, term, filters, orderBy } = routeData
  const start: ProductIndexQuery = given
    ? { limit: DEFAULT_PIP_LIMIT, ...given }
    : { limit: DEFAULT_PIP_LIMIT, keyword: term === undefined ? undefined : String(term).toLowerCase() }

  const inCategory = {
    ...start,
    refinements: {
      ...start.refinements,
      ...(categoryId && categoryRefinements(categoryId, isLoggedIn && isMembersOnly)),
    },
  }
  const filtered = addRefinementsToQuery(inCategory, convertFilterStringToRefinements(filters))
  if (isImageSearchQueryType(filtered)) return filtered

  const sortBy = readSort(orderBy)
  const query = addColor(filtered, routeData)
  return sortBy ? { ...query, sortBy } : query
}
