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

/**
 * Begins feeds of products to the shopper's taste, and tells when that taste is known. All pages of a feed use the taste
 * that it began with: for another one the service sorts the products anew, and would repeat some and leave out others.
 */
export function useDiscoverFeed(pageSize: number) {
  const store = useAppStore()
  const beginFeed = () => {
    const state = store.getState()
    const options = selectStylePreferences(state).value?.options
    const products = Object.keys(selectFavoriteProducts(state).value ?? {})
    const productIds = products.flatMap((id) => getProductResId(id)[0] ?? [])
    const viewed = selectRecentlyViewed(state).value ?? []
    const brands = Object.keys(selectFavoriteBrands(state).value ?? {})
    return (page: number) =>
      partnerDataSource.fetchDiscoverFeed(options, productIds, viewed, brands, pageSize, page)
  }
  return [beginFeed, useAppSelector(selectIsTasteKnown)] as const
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
