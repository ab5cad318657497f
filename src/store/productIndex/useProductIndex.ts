import { useState } from 'react'
import {
  convertRefinementsToFilterString,
  getSelectedSortOption,
  isImageSearchQueryType,
  isVectorizedTermQuery,
  keepHeldFilters,
  type QueryUpdater,
  setQueryVectorizeTerm,
} from '@/services/partner/query'
import type { CommerceData, NavMenuNode, ProductIndexQuery } from '@/types'
import { isEqual } from '@/utils/isEqual'

type NavTitleMap = Record<string, string>

type State = {
  query: ProductIndexQuery
  /** The query that the listing was opened with */
  routeQuery: ProductIndexQuery
  /** The filters of a link that the route names */
  linkFilters?: string
  /** Those that it named when the listing was opened: some may have been given up since */
  openingFilters?: string
  /** The page last loaded since then */
  page?: CommerceData
  /** Loading has failed, and no products stand in the place of those that were asked for. */
  isMissing: boolean
  navTitleMap: NavTitleMap
}

/** The titles of a category tree by their handles; of two equal handles the later one holds. */
export function getNavTitleMap({ handle, title, children = [] }: NavMenuNode, map: NavTitleMap = {}) {
  if (handle) map[handle] = title ?? handle
  for (const child of children) getNavTitleMap(child, map)
  return map
}

/** While a new query is loading, the next change builds on it and not on the page that is still shown. */
function update(updater: QueryUpdater, { page, query }: State, ownQuery: ProductIndexQuery) {
  const current = page?.selectedRefinements && { ...page, selectedRefinements: query.refinements }
  return updater(current ?? page, query, ownQuery)
}

const inAnyOrder = (query: ProductIndexQuery) => ({ ...query, sortBy: undefined })

/** A link may choose in place of the listing's own choice, which holds again when that of the link is given up. */
function withOwnChoices(next: ProductIndexQuery, routeQuery: ProductIndexQuery, ownQuery: ProductIndexQuery) {
  const isGivenUp = (facet: string) => {
    const choice = next.refinements?.[facet]
    return !choice || !convertRefinementsToFilterString({ [facet]: choice })
  }
  const own = Object.entries(ownQuery.refinements ?? {}).filter(
    ([facet, choice]) => isGivenUp(facet) && !isEqual(choice, routeQuery.refinements?.[facet]),
  )
  return own.length > 0 ? { ...next, refinements: { ...next.refinements, ...Object.fromEntries(own) } } : next
}

/** The query after a change by the shopper. With other filters the words themselves may find something again. */
function change(updater: QueryUpdater, state: State, ownQuery: ProductIndexQuery) {
  const { query, routeQuery } = state
  const next = withOwnChoices(update(updater, state, ownQuery), routeQuery, ownQuery)
  if (isImageSearchQueryType(next) || isEqual(inAnyOrder(next), inAnyOrder(query))) return next
  return { ...next, vectorizeTerm: isVectorizedTermQuery(routeQuery) || undefined }
}

/** Words that nothing answers are looked for once more, by what they mean. */
const findsCloser = (query: ProductIndexQuery, { products }: CommerceData) =>
  !products.length &&
  !isImageSearchQueryType(query) &&
  Boolean(query.keyword) &&
  !isVectorizedTermQuery(query)

function install(state: State, page: CommerceData): State {
  // A menu leaves out where nothing is found, but a chip may still stand for it.
  const navTitleMap = getNavTitleMap(page.navMenu.data ?? {}, { ...state.navTitleMap })
  const next = { ...state, page, isMissing: false, navTitleMap }
  return findsCloser(state.query, page)
    ? { ...next, query: update(setQueryVectorizeTerm, next, state.routeQuery) }
    : next
}

/** The products that are shown stay, so chips, order and paging have to be theirs again. */
const goBack = (state: State, shown?: ProductIndexQuery): State =>
  shown && state.page?.products.length ? { ...state, query: shown } : { ...state, isMissing: true }

/** Before the first page there is nothing to give up. */
const findHeldFilters = (
  { linkFilters, openingFilters, page, query }: State,
  { refinements: own }: ProductIndexQuery,
) => (page ? keepHeldFilters(openingFilters, query.refinements, own) : linkFilters)

/**
 * What a listing shows: its query and the page last loaded for it. `openCategory` is called when a search turns out to
 * stand for a category. `ownQuery` is what is left when all filters are given up, those of a link too. Of these
 * `linkFilters` the caller keeps in the route what still holds, or the others would come back with it.
 */
export function useProductIndex(
  routeQuery: ProductIndexQuery,
  openCategory: (categoryId: string) => void,
  ownQuery = routeQuery,
  linkFilters?: string,
) {
  const [state, setState] = useState<State>({
    query: routeQuery,
    routeQuery,
    linkFilters,
    openingFilters: linkFilters,
    isMissing: false,
    navTitleMap: {},
  })
  const heldFilters = findHeldFilters(state, ownQuery)
  if (!isEqual(routeQuery, state.routeQuery)) {
    const route = { ...state, routeQuery, linkFilters }
    const hasFollowed = linkFilters !== state.linkFilters && linkFilters === heldFilters
    setState(
      hasFollowed ? route : { ...route, openingFilters: linkFilters, query: routeQuery, page: undefined },
    )
  }

  return {
    commerceData: state.page,
    navTitleMap: state.navTitleMap,
    query: state.query,
    isMissing: state.isMissing,
    /** The filters of the link that still hold */
    heldFilters,
    selectedSortOption: getSelectedSortOption(state.query),
    setQuery(next: ProductIndexQuery | QueryUpdater) {
      setState((current) => ({
        ...current,
        query: typeof next === 'function' ? change(next, current, ownQuery) : next,
      }))
    },
    /** `shown` is the query of the page that stays in its place. */
    dataFailed: (shown?: ProductIndexQuery) => setState((current) => goBack(current, shown)),
    dataLoaded(page: CommerceData) {
      if (page.categoryRedirect) openCategory(page.categoryRedirect)
      else setState((current) => install(current, page))
    },
  }
}
