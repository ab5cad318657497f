export { FavoritesAPIError } from './FavoritesAPIError'
export { favoritesDataSource } from './favoritesDataSource'
export { savedItemKey } from './normalizers'
