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
import { asList, asNumber, asRecord, asText, readList, required } from '@/utils/answers'
import { isImageSearchQueryType } from '../query/queryTypes'
import { flattenRefinementQuery, onlyValueRefinement } from '../query/refinements'
import { products as readProducts } from './product'
import { getRefinementData, readFacets } from './refinements'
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

/** Stands in for a total that the answer lacks: the products up to the end of this page. */
function countSoFar(query: ProductIndexQuery, onPage: number) {
  const { page, limit } = getPageableResponseData(query)
  return (page - 1) * limit + onPage
}

const menuBranch = ({ handle, title, children }: NavMenuNode): NavMenuNode => ({
  handle: asText(handle),
  title: asText(title),
  children: readList(children, menuBranch),
})

export function productIndex(answer: SearchAnswer, query: ProductIndexQuery = {}): CommerceData {
  if (isSearchRedirect(answer)) {
    return { categoryRedirect: redirectTarget(answer.redirect), navMenu: {}, products: [] }
  }
  const documents = required(asList(answer.value), 'products')
  const products = readProducts(documents)
  const count = asNumber(answer['@odata.count']) ?? countSoFar(query, products.length)
  const total = documents.length === count ? products.length : count
  const menu = asRecord(answer.navMenu)
  const navMenu = menu && menuBranch(menu)
  return {
    products,
    total,
    selectedRefinements: query.refinements,
    navMenu: { data: navMenu, selectedCategory: getSelectedCategory(navMenu, query.refinements) },
    // Only a search by photo has a single page.
    ...(!isImageSearchQueryType(query) && {
      keyword: query.keyword,
      // A total that promises more than there is must not be asked for without end.
      ...getPageableResponseData(query, documents.length > 0 ? count : 0),
    }),
    ...getRefinementData(readFacets(answer.facets), query, total),
  }
}

/** All brands that an answer names, whatever its page size. An answer that does not tell of brands is no empty list. */
export function brand(answer: SearchAnswer, query: ProductIndexQuery = {}): BrandSummary[] {
  if (isSearchRedirect(answer)) return []
  const facets = readFacets(answer.facets)?.filter(({ handle }) => handle === SearchFacet.brand)
  const data = getRefinementData([required(facets?.[0], 'brands')], query, asNumber(answer['@odata.count']))
  const refinement = data?.refinements[SearchFacet.brand]
  if (!refinement || !('values' in refinement)) return []
  return refinement.values.map(({ value }) => ({ id: value.toLowerCase(), title: value }))
}

export function categories(node: NavMenuNode): CategoryNode {
  const { handle, title, children } = menuBranch(node)
  return { id: handle, title, handle, categories: readList(children, categories) }
}
