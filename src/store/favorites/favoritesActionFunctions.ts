import { favoritesDataSource } from '@/services/favorites'
import type { FavoriteSourceLocation, ProductRecord, SaveForLaterEntry } from '@/types'
import type { Dispatch } from '@/utils/results'
import { favoritesActions } from './favoritesSlice'
import {
  brandAdded,
  productAdded,
  productRemoved,
  type SavedGoods,
  savedItemAdded,
  savedItemRemoved,
} from './listChanges'
import { listRequests } from './listRequests'

/** A brand as any record names it. */
export type FavoriteBrand = { id: string; title: string }

// Nobody has favorites without an account: without a customer nothing is done.

export async function fetchFavoriteProducts(dispatch: Dispatch, customerId?: string) {
  if (!customerId) return
  const request = () => favoritesDataSource.fetchFavoriteProducts(customerId)
  await listRequests('products', dispatch, customerId).fetch(favoritesActions.fetchFavoriteProducts, request)
}

export async function addFavoriteProduct(
  dispatch: Dispatch,
  customerId: string | undefined,
  product: ProductRecord,
  location?: FavoriteSourceLocation,
) {
  if (!customerId) return
  const { change } = listRequests('products', dispatch, customerId)
  await change(favoritesActions.addFavoriteProduct, productAdded(product), () =>
    favoritesDataSource.addFavoriteProduct(customerId, product, location),
  )
}

export async function removeFavoriteProduct(
  dispatch: Dispatch,
  customerId: string | undefined,
  productId: string,
) {
  if (!customerId) return
  const { change } = listRequests('products', dispatch, customerId)
  await change(favoritesActions.removeFavoriteProduct, productRemoved(productId), () =>
    favoritesDataSource.removeFavoriteProduct(customerId, productId),
  )
}

export async function fetchFavoriteBrands(dispatch: Dispatch, customerId?: string) {
  if (!customerId) return
  const request = () => favoritesDataSource.fetchFavoriteBrands(customerId)
  await listRequests('brands', dispatch, customerId).fetch(favoritesActions.fetchFavoriteBrands, request)
}

export async function addFavoriteBrand(
  dispatch: Dispatch,
  customerId: string | undefined,
  brand: FavoriteBrand,
  location?: FavoriteSourceLocation,
) {
  if (!customerId) return
  const { change } = listRequests('brands', dispatch, customerId)
  await change(favoritesActions.addFavoriteBrand, brandAdded(brand.title), () =>
    favoritesDataSource.addFavoriteBrand(customerId, brand, location),
  )
}

export async function removeFavoriteBrand(
  dispatch: Dispatch,
  customerId: string | undefined,
  brandId: string,
) {
  if (!customerId) return
  const { change } = listRequests('brands', dispatch, customerId)
  await change(favoritesActions.removeFavoriteBrand, { key: brandId }, () =>
    favoritesDataSource.removeFavoriteBrand(customerId, brandId),
  )
}

export async function fetchSaveForLater(dispatch: Dispatch, customerId?: string) {
  if (!customerId) return
  const request = () => favoritesDataSource.fetchSaveForLater(customerId)
  await listRequests('saveForLater', dispatch, customerId).fetch(favoritesActions.fetchSaveForLater, request)
}

/**
 * Gives the new list, by which the caller can tell that the item is safe there. When it cannot be read, the service's
 * consent has to do, and the item is shown with the `goods` that the caller knows.
 */
export async function addSaveForLater(
  dispatch: Dispatch,
  customerId: string | undefined,
  productId: string,
  variantId: string,
  location?: FavoriteSourceLocation,
  goods?: SavedGoods,
): Promise<Record<string, SaveForLaterEntry> | undefined> {
  if (!customerId) return undefined
  const { change } = listRequests('saveForLater', dispatch, customerId)
  return change(
    favoritesActions.addSaveForLater,
    savedItemAdded(customerId, productId, variantId, goods),
    () => favoritesDataSource.addSaveForLater(customerId, productId, variantId, location),
  )
}

export async function removeSaveForLater(
  dispatch: Dispatch,
  customerId: string | undefined,
  productId: string,
  variantId: string,
) {
  if (!customerId) return
  const { change } = listRequests('saveForLater', dispatch, customerId)
  await change(favoritesActions.removeSaveForLater, savedItemRemoved(productId, variantId), () =>
    favoritesDataSource.removeSaveForLater(customerId, productId, variantId),
  )
}
