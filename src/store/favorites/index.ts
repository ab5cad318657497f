export * from './favoritesActionFunctions'
export { type FavoritesState, favoritesActions, favoritesReducer } from './favoritesSlice'
export * from './selectors'
