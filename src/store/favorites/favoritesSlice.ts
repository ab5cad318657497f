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

/** What a change does to its list: it brings an entry, or without one takes the key away. */
export type ListChange = {
  key: string
  entry?: FavoriteProductEntry | FavoriteBrandEntry | SaveForLaterEntry
}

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
  amendList: types.value('amend'),
}

/** The list stays while a request runs and when it fails. */
const keepList = (list: FavoritesList, ...requests: AsyncActionTypes[]): ReducerPair<FavoritesState>[] =>
  requests.flatMap((request) => asyncReducer<FavoritesState>(request, list, keepValue(list)))

function amendList(state: FavoritesState, { list, key, entry }: ListChange & { list: FavoritesList }) {
  const known = state[list].value
  if (!known) return state
  // A brand is listed by its name, and removed by that name in lower case.
  const others = Object.entries(known).filter(([other]) => other.toLowerCase() !== key.toLowerCase())
  const value = Object.fromEntries(entry ? [...others, [key, entry]] : others)
  return { ...state, [list]: { ...state[list], value } }
}

const { addFavoriteProduct, removeFavoriteProduct, fetchFavoriteProducts } = favoritesActions
const { addFavoriteBrand, removeFavoriteBrand, fetchFavoriteBrands } = favoritesActions
const { addSaveForLater, removeSaveForLater, fetchSaveForLater } = favoritesActions

export const favoritesReducer = mapReducersArray<FavoritesState>(
  [
    keepList('products', addFavoriteProduct, removeFavoriteProduct, fetchFavoriteProducts),
    keepList('brands', addFavoriteBrand, removeFavoriteBrand, fetchFavoriteBrands),
    keepList('saveForLater', addSaveForLater, removeSaveForLater, fetchSaveForLater),
    [favoritesActions.amendList, (state, { value }) => amendList(state, value)],
    combinedReducer(
      loyaltyActions.logout,
      resetAsyncReducer<FavoritesState>('products'),
      resetAsyncReducer<FavoritesState>('brands'),
      resetAsyncReducer<FavoritesState>('saveForLater'),
    ),
  ],
  { products: createEmptyAPIResult(), brands: createEmptyAPIResult(), saveForLater: createEmptyAPIResult() },
)
