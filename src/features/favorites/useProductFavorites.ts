import { airship, branch } from '@/analytics'
import { addFavoriteProduct, removeFavoriteProduct, selectFavoriteProducts } from '@/store/favorites'
import { useAppDispatch, useAppSelector } from '@/store/store'
import type { FavoriteSourceLocation, ProductRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { resolveResourceId } from '@/utils/ids'
import { useFavorites } from './useFavorites'

/** The heart of a product. */
export function useProductFavorites(location: FavoriteSourceLocation, product?: ProductRecord) {
  const dispatch = useAppDispatch()
  const { value: list } = useAppSelector(selectFavoriteProducts)
  // A sponsored product is known by its bare number, the list by global ids.
  const id = resolveResourceId(product?.id, 'Product')
  const hasInFavorites = Boolean(id && list?.[id])

  const add = async (customerId: string) => {
    if (!product) return
    await addFavoriteProduct(dispatch, customerId, product, location)
    branch.addToWishlist(product).catch(reportError)
    airship.trackFavoritedProduct(product).catch(reportError)
  }
  const remove = async (customerId: string) => {
    if (!product?.id) return
    await removeFavoriteProduct(dispatch, customerId, product.id)
    airship.trackFavoritedProduct(product, false).catch(reportError)
  }
  return { hasInFavorites, ...useFavorites(hasInFavorites, add, remove) }
}
