import type { RootState } from '../rootReducer'

export const selectFavoriteProducts = (state: RootState) => state.favorites.products
export const selectFavoriteBrands = (state: RootState) => state.favorites.brands
export const selectSaveForLater = (state: RootState) => state.favorites.saveForLater
