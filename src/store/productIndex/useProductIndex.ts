import { useState } from 'react'
import { getSelectedSortOption, type QueryUpdater } from '@/services/partner/query'
import type { CommerceData, NavMenuNode, ProductIndexQuery } from '@/types'
import { isEqual } from '@/utils/isEqual'

type NavTitleMap = Record<string, string>

type State = {
  query: ProductIndexQuery
  /** The query that the listing was opened with */
  routeQuery: ProductIndexQuery
  page?: CommerceData
  /** The query that the page belongs to */
  pageQuery?: ProductIndexQuery
  /** The query that was given up because its page did not come */
  failedQuery?: ProductIndexQuery
  navTitleMap: NavTitleMap
}

/** The titles of a category tree by their handles; of two equal handles the later one holds. */
export function getNavTitleMap({ handle, title, children = [] }: NavMenuNode, map: NavTitleMap = {}) {
  if (handle) map[handle] = title ?? handle
  for (const child of children) getNavTitleMap(child, map)
  return map
}

/** While a new query is loading, the next change builds on it and not on the page that is still shown. */
function update(updater: QueryUpdater, { page, query, routeQuery }: State) {
  const current = page?.selectedRefinements && { ...page, selectedRefinements: query.refinements }
  return updater(current ?? page, query, routeQuery)
}

const install = (state: State, page: CommerceData): State => ({
  ...state,
  page,
  pageQuery: state.query,
  failedQuery: undefined,
  navTitleMap: page.navMenu.data ? getNavTitleMap(page.navMenu.data) : state.navTitleMap,
})

/** The products that are shown stay, so chips, order and paging have to be theirs again. */
function giveUp(state: State): State {
  const { page, pageQuery, query } = state
  const goesBack = pageQuery && page?.products.length && !isEqual(pageQuery, query)
  return goesBack ? { ...state, query: pageQuery, failedQuery: query } : { ...state, failedQuery: undefined }
}

/**
 * What a listing shows: its query and the page last loaded for it. `openCategory` is called when a search turns out to
 * stand for a category.
 */
export function useProductIndex(routeQuery: ProductIndexQuery, openCategory: (categoryId: string) => void) {
  const [state, setState] = useState<State>({ query: routeQuery, routeQuery, navTitleMap: {} })
  if (!isEqual(routeQuery, state.routeQuery)) {
    setState({ ...state, routeQuery, query: routeQuery, pageQuery: undefined })
  }

  return {
    commerceData: state.page,
    navTitleMap: state.navTitleMap,
    query: state.query,
    failedQuery: state.failedQuery,
    selectedSortOption: getSelectedSortOption(state.query),
    setQuery(next: ProductIndexQuery | QueryUpdater) {
      setState((current) => ({
        ...current,
        query: typeof next === 'function' ? update(next, current) : next,
      }))
    },
    dataFailed: () => setState(giveUp),
    dataLoaded(page: CommerceData) {
      if (page.categoryRedirect) openCategory(page.categoryRedirect)
      else setState((current) => install(current, page))
    },
  }
}
