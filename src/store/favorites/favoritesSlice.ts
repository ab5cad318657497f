import type { FavoriteBrandEntry, FavoriteProductEntry, SaveForLaterEntry } from '@/types'
import {
  type APIResult,
  type AsyncActionTypes,
  asyncReducer,
  combinedReducer,
  createEmptyAPIResult,
  generateActionTypes,
  keepValue,
  mapReducersArray,
  type ReducerPair,
  resetAsyncReducer,
} from '@/utils/results'
import { loyaltyActions } from '../loyalty/loyaltySlice'

export type FavoritesState = {
  /** By the product's global id */
  products: APIResult<Record<string, FavoriteProductEntry>>
  /** By name */
  brands: APIResult<Record<string, FavoriteBrandEntry>>
  /** By `savedItemKey` */
  saveForLater: APIResult<Record<string, SaveForLaterEntry>>
}
export type FavoritesList = keyof FavoritesState

const types = generateActionTypes('favorites')
const products = types.subType('products')
const brands = types.subType('brands')
const saveForLater = types.subType('saveForLater')

export const favoritesActions = {
  addFavoriteProduct: products.async('create'),
  removeFavoriteProduct: products.async('delete'),
  fetchFavoriteProducts: products.async('fetch'),
  addFavoriteBrand: brands.async('create'),
  removeFavoriteBrand: brands.async('delete'),
  fetchFavoriteBrands: brands.async('fetch'),
  addSaveForLater: saveForLater.async('create'),
  removeSaveForLater: saveForLater.async('delete'),
  fetchSaveForLater: saveForLater.async('fetch'),
}

/** The list stays while a request runs and when it fails. */
const keepList = (list: FavoritesList, ...requests: AsyncActionTypes[]): ReducerPair<FavoritesState>[] =>
  requests.flatMap((request) => asyncReducer<FavoritesState>(request, list, keepValue(list)))

const { addFavoriteProduct, removeFavoriteProduct, fetchFavoriteProducts } = favoritesActions
const { addFavoriteBrand, removeFavoriteBrand, fetchFavoriteBrands } = favoritesActions
const { addSaveForLater, removeSaveForLater, fetchSaveForLater } = favoritesActions

export const favoritesReducer = mapReducersArray<FavoritesState>(
  [
    keepList('products', addFavoriteProduct, removeFavoriteProduct, fetchFavoriteProducts),
    keepList('brands', addFavoriteBrand, removeFavoriteBrand, fetchFavoriteBrands),
    keepList('saveForLater', addSaveForLater, removeSaveForLater, fetchSaveForLater),
    combinedReducer(
      loyaltyActions.logout,
      resetAsyncReducer<FavoritesState>('products'),
      resetAsyncReducer<FavoritesState>('brands'),
      resetAsyncReducer<FavoritesState>('saveForLater'),
    ),
  ],
  { products: createEmptyAPIResult(), brands: createEmptyAPIResult(), saveForLater: createEmptyAPIResult() },
)
