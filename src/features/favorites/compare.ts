import type { FavoriteBrandEntry, FavoriteProductEntry } from '@/types'

function rank({ productData }: FavoriteProductEntry) {
  if (!productData) return 2
  return productData.available ? 0 : 1
}

/** What can be bought comes first, then what is sold out, then what has left the shop. */
export const favoriteProductCompare = (a: FavoriteProductEntry, b: FavoriteProductEntry) => rank(a) - rank(b)

export const favoriteBrandCompare = (a: FavoriteBrandEntry, b: FavoriteBrandEntry) =>
  a.originalName.localeCompare(b.originalName)
