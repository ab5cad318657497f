import { partnerDataSource } from '@/services/partner'
import { selectFavoriteBrands, selectFavoriteProducts } from '@/store/favorites'
import type { RootState } from '@/store/rootReducer'
import {
  selectAccountError,
  selectIsLoggedIn,
  selectRecentlyViewed,
  selectStylePreferences,
} from '@/store/selectors'
import { useAppSelector, useAppStore } from '@/store/store'
import { getProductResId } from '@/utils/ids'
import type { APIResult } from '@/utils/results'

/** Asks for pages of products to the shopper's taste, and tells when that taste is known. */
export function useDiscoverFeed(pageSize: number) {
  const store = useAppStore()
  const fetchPage = (page: number) => {
    const state = store.getState()
    return partnerDataSource.fetchDiscoverFeed(
      selectStylePreferences(state).value?.options,
      Object.keys(selectFavoriteProducts(state).value ?? {}).flatMap((id) => getProductResId(id)[0] ?? []),
      selectRecentlyViewed(state).value ?? [],
      Object.keys(selectFavoriteBrands(state).value ?? {}),
      pageSize,
      page,
    )
  }
  return [fetchPage, useAppSelector(selectIsTasteKnown)] as const
}

const hasEnded = ({ loading, value, error }: APIResult<unknown>) => !loading && Boolean(value ?? error)

function selectIsTasteKnown(state: RootState) {
  // Nothing more is loaded for a shopper who could not be found out.
  if (selectAccountError(state)) return true
  const favorites = selectIsLoggedIn(state)
    ? [selectFavoriteProducts(state), selectFavoriteBrands(state)]
    : []
  return [selectRecentlyViewed(state), selectStylePreferences(state), ...favorites].every(hasEnded)
}
