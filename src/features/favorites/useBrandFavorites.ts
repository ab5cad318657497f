import { Analytics, airship } from '@/analytics'
import {
  addFavoriteBrand,
  type FavoriteBrand,
  removeFavoriteBrand,
  selectFavoriteBrands,
} from '@/store/favorites'
import { useAppDispatch, useAppSelector } from '@/store/store'
import type { FavoriteSourceLocation } from '@/types'
import { reportError } from '@/utils/errors'
import { useFavorites } from './useFavorites'

/** The heart of a brand, which is known by its exact name. */
export function useBrandFavorites(location: FavoriteSourceLocation, brand?: FavoriteBrand) {
  const dispatch = useAppDispatch()
  const { value: list } = useAppSelector(selectFavoriteBrands)
  const hasInFavorites = Boolean(brand?.title && list?.[brand.title])

  const add = async (customerId: string) => {
    if (!brand) return
    await addFavoriteBrand(dispatch, customerId, brand, location)
    Analytics.trackAddBrandToFavorites(brand.id)
    airship.trackFavoritedBrand(brand).catch(reportError)
  }
  const remove = async (customerId: string) => {
    if (!brand?.id) return
    await removeFavoriteBrand(dispatch, customerId, brand.id)
    airship.trackFavoritedBrand(brand, false).catch(reportError)
  }
  return { hasInFavorites, ...useFavorites(hasInFavorites, add, remove) }
}
