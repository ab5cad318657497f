import { favoritesDataSource } from '@/services/favorites'
import type { FavoriteSourceLocation, ProductRecord, SaveForLaterEntry } from '@/types'
import type { Dispatch } from '@/utils/results'
import { favoritesActions } from './favoritesSlice'
import { runListRequest } from './listRequests'

/** A brand as any record names it. */
export type FavoriteBrand = { id: string; title: string }

// Nobody has favorites without an account: without a customer nothing is done.

export async function fetchFavoriteProducts(dispatch: Dispatch, customerId?: string) {
  if (!customerId) return
  const request = favoritesDataSource.fetchFavoriteProducts(customerId)
  await runListRequest(dispatch, 'products', favoritesActions.fetchFavoriteProducts, request)
}

export async function addFavoriteProduct(
  dispatch: Dispatch,
  customerId: string | undefined,
  product: ProductRecord,
  location?: FavoriteSourceLocation,
) {
  if (!customerId) return
  const request = favoritesDataSource.addFavoriteProduct(customerId, product, location)
  await runListRequest(dispatch, 'products', favoritesActions.addFavoriteProduct, request)
}

export async function removeFavoriteProduct(
  dispatch: Dispatch,
  customerId: string | undefined,
  productId: string,
) {
  if (!customerId) return
  const request = favoritesDataSource.removeFavoriteProduct(customerId, productId)
  await runListRequest(dispatch, 'products', favoritesActions.removeFavoriteProduct, request)
}

export async function fetchFavoriteBrands(dispatch: Dispatch, customerId?: string) {
  if (!customerId) return
  const request = favoritesDataSource.fetchFavoriteBrands(customerId)
  await runListRequest(dispatch, 'brands', favoritesActions.fetchFavoriteBrands, request)
}

export async function addFavoriteBrand(
  dispatch: Dispatch,
  customerId: string | undefined,
  brand: FavoriteBrand,
  location?: FavoriteSourceLocation,
) {
  if (!customerId) return
  const request = favoritesDataSource.addFavoriteBrand(customerId, brand, location)
  await runListRequest(dispatch, 'brands', favoritesActions.addFavoriteBrand, request)
}

export async function removeFavoriteBrand(
  dispatch: Dispatch,
  customerId: string | undefined,
  brandId: string,
) {
  if (!customerId) return
  const request = favoritesDataSource.removeFavoriteBrand(customerId, brandId)
  await runListRequest(dispatch, 'brands', favoritesActions.removeFavoriteBrand, request)
}

export async function fetchSaveForLater(dispatch: Dispatch, customerId?: string) {
  if (!customerId) return
  const request = favoritesDataSource.fetchSaveForLater(customerId)
  await runListRequest(dispatch, 'saveForLater', favoritesActions.fetchSaveForLater, request)
}

/** Gives the new list, by which the caller can tell that the item is safe there. */
export async function addSaveForLater(
  dispatch: Dispatch,
  customerId: string | undefined,
  productId: string,
  variantId: string,
  location?: FavoriteSourceLocation,
): Promise<Record<string, SaveForLaterEntry> | undefined> {
  if (!customerId) return undefined
  const request = favoritesDataSource.addSaveForLater(customerId, productId, variantId, location)
  return runListRequest(dispatch, 'saveForLater', favoritesActions.addSaveForLater, request)
}

export async function removeSaveForLater(
  dispatch: Dispatch,
  customerId: string | undefined,
  productId: string,
  variantId: string,
) {
  if (!customerId) return
  const request = favoritesDataSource.removeSaveForLater(customerId, productId, variantId)
  await runListRequest(dispatch, 'saveForLater', favoritesActions.removeSaveForLater, request)
}
