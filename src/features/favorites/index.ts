export { FavoriteSourceLocation } from '@/types'
export { useBrandFavorites } from './useBrandFavorites'
export { useProductFavorites } from './useProductFavorites'
export { useSaveForLater } from './useSaveForLater'
