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

const products = (dispatch: Dispatch, customerId: string) =>
  listRequests('products', dispatch, customerId, () => favoritesDataSource.fetchFavoriteProducts(customerId))

const brands = (dispatch: Dispatch, customerId: string) =>
  listRequests('brands', dispatch, customerId, () => favoritesDataSource.fetchFavoriteBrands(customerId))

const savedItems = (dispatch: Dispatch, customerId: string) =>
  listRequests('saveForLater', dispatch, customerId, () => favoritesDataSource.fetchSaveForLater(customerId))

// Nobody has favorites without an account: without a customer nothing is done.

export async function fetchFavoriteProducts(dispatch: Dispatch, customerId?: string) {
  if (!customerId) return
  await products(dispatch, customerId).fetch(favoritesActions.fetchFavoriteProducts)
}

export async function addFavoriteProduct(
  dispatch: Dispatch,
  customerId: string | undefined,
  product: ProductRecord,
  location?: FavoriteSourceLocation,
) {
  if (!customerId) return
  await products(dispatch, customerId).change(
    favoritesActions.addFavoriteProduct,
    productAdded(product),
    () => favoritesDataSource.addFavoriteProduct(customerId, product, location),
  )
}

export async function removeFavoriteProduct(
  dispatch: Dispatch,
  customerId: string | undefined,
  productId: string,
) {
  if (!customerId) return
  await products(dispatch, customerId).change(
    favoritesActions.removeFavoriteProduct,
    productRemoved(productId),
    () => favoritesDataSource.removeFavoriteProduct(customerId, productId),
  )
}

export async function fetchFavoriteBrands(dispatch: Dispatch, customerId?: string) {
  if (!customerId) return
  await brands(dispatch, customerId).fetch(favoritesActions.fetchFavoriteBrands)
}

export async function addFavoriteBrand(
  dispatch: Dispatch,
  customerId: string | undefined,
  brand: FavoriteBrand,
  location?: FavoriteSourceLocation,
) {
  if (!customerId) return
  await brands(dispatch, customerId).change(favoritesActions.addFavoriteBrand, brandAdded(brand.title), () =>
    favoritesDataSource.addFavoriteBrand(customerId, brand, location),
  )
}

export async function removeFavoriteBrand(
  dispatch: Dispatch,
  customerId: string | undefined,
  brandId: string,
) {
  if (!customerId) return
  await brands(dispatch, customerId).change(favoritesActions.removeFavoriteBrand, { key: brandId }, () =>
    favoritesDataSource.removeFavoriteBrand(customerId, brandId),
  )
}

export async function fetchSaveForLater(dispatch: Dispatch, customerId?: string) {
  if (!customerId) return
  await savedItems(dispatch, customerId).fetch(favoritesActions.fetchSaveForLater)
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
  return savedItems(dispatch, customerId).change(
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
  await savedItems(dispatch, customerId).change(
    favoritesActions.removeSaveForLater,
    savedItemRemoved(productId, variantId),
    () => favoritesDataSource.removeSaveForLater(customerId, productId, variantId),
  )
}
