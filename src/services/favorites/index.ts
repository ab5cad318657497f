export { FavoritesAPIError, ListNotReadError } from './FavoritesAPIError'
export { favoritesDataSource } from './favoritesDataSource'
export { savedItemKey } from './normalizers'
