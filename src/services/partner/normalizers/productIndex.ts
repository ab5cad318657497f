import {
  type BrandSummary,
  type CategoryNode,
  type CommerceData,
  type NavMenuNode,
  type ProductIndexQuery,
  type RefinementQuery,
  SearchFacet,
  type SelectedCategory,
} from '@/types'
import { isImageSearchQueryType } from '../query/queryTypes'
import { flattenRefinementQuery, onlyValueRefinement } from '../query/refinements'
import { product } from './product'
import { getRefinementData } from './refinements'
import { isSearchRedirect, type SearchAnswer } from './searchAnswer'

/** The chosen categories with their titles, parents first. */
export function getSelectedCategory(
  root: NavMenuNode | undefined,
  refinements: RefinementQuery = {},
): SelectedCategory[] {
  const chosen = new Set(
    flattenRefinementQuery(onlyValueRefinement(refinements[SearchFacet.category])?.values),
  )
  const walk = ({ handle = '', title = '', children = [] }: NavMenuNode): SelectedCategory[] => [
    ...(chosen.has(handle) ? [{ id: handle, title }] : []),
    ...children.flatMap(walk),
  ]
  return root && chosen.size > 0 ? walk(root) : []
}

export function getPageableResponseData(query: ProductIndexQuery, total = 0) {
  const { page = 1, limit = total } = isImageSearchQueryType(query) ? {} : query
  return { page, limit, hasPrevPage: page > 1, hasNextPage: page * limit < total }
}

/** "/collections/women-dresses" leads to "women-dresses". */
const redirectTarget = (path: string) => path.split('/')[2] ?? ''

export function productIndex(answer: SearchAnswer, query: ProductIndexQuery = {}): CommerceData {
  if (isSearchRedirect(answer)) {
    return { categoryRedirect: redirectTarget(answer.redirect), navMenu: {}, products: [] }
  }
  const { '@odata.count': total, value = [], facets, navMenu } = answer
  return {
    products: value.map((document) => product(document)),
    total,
    selectedRefinements: query.refinements,
    navMenu: { data: navMenu, selectedCategory: getSelectedCategory(navMenu, query.refinements) },
    // Only a search by photo has a single page.
    ...(!isImageSearchQueryType(query) && {
      keyword: query.keyword,
      ...getPageableResponseData(query, total),
    }),
    ...getRefinementData(facets, query, total),
  }
}

/** All brands that an answer names, whatever its page size. */
export function brand(answer: SearchAnswer, query: ProductIndexQuery = {}): BrandSummary[] {
  if (isSearchRedirect(answer)) return []
  const facet = answer.facets?.find(({ handle }) => handle === SearchFacet.brand)
  const data = getRefinementData(facet && [facet], query, answer['@odata.count'])
  const refinement = data?.refinements[SearchFacet.brand]
  if (!refinement || !('values' in refinement)) return []
  return refinement.values.map(({ value }) => ({ id: value.toLowerCase(), title: value }))
}

export const categories = ({ handle, title, children = [] }: NavMenuNode): CategoryNode => ({
  id: handle,
  title,
  handle,
  categories: children.map(categories),
})
