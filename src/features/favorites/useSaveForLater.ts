import { Analytics } from '@/analytics'
import { savedItemKey } from '@/services/favorites'
import { addSaveForLater, removeSaveForLater, selectSaveForLater } from '@/store/favorites'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { type FavoriteSourceLocation, KvoError, type ProductRecord, type VariantRecord } from '@/types'
import { getProductResId, getVariantResId } from '@/utils/ids'
import { useFavorites } from './useFavorites'

/** Saves one variant of a product for later. `afterAdd` runs once it is safe on the list. `onLateFailure`: see `useFavorites`. */
export function useSaveForLater(
  location: FavoriteSourceLocation,
  product?: ProductRecord,
  variant?: VariantRecord,
  afterAdd?: () => unknown,
  onLateFailure?: (error: unknown) => void,
) {
  const dispatch = useAppDispatch()
  const list = useAppSelector(selectSaveForLater).value ?? {}
  const productNumber = product?.resourceId ?? getProductResId(product?.id)[0]
  const [variantNumber] = getVariantResId(variant?.id)
  const key = productNumber && variantNumber ? savedItemKey(productNumber, variantNumber) : ''
  const entry = list[key]
  const count = Object.keys(list).length

  const add = async (customerId: string) => {
    if (!product || !variant) return
    const goods = { productData: product, variantData: variant }
    const saved = await addSaveForLater(dispatch, customerId, product.id, variant.id, location, goods)
    if (saved && !saved[key])
      throw new KvoError('addSaveForLater', { message: 'The item is not on the list' })
    await afterAdd?.()
    Analytics.trackSaveForLater(location, product, variant, entry ? count : count + 1)
  }
  const remove = async (customerId: string) => {
    if (product?.id && variant?.id) await removeSaveForLater(dispatch, customerId, product.id, variant.id)
  }
  const { addToFavorites, removeFromFavorites } = useFavorites(Boolean(entry), add, remove, onLateFailure)

  return {
    hasInSaveForLater: Boolean(entry),
    addToSaveForLater: addToFavorites,
    removeFromSaveForLater: removeFromFavorites,
    /** Tells how long the item was on the list, after it moved to the cart. */
    trackMoveToBag() {
      if (!entry) return
      Analytics.trackMoveToBag(product, variant, Date.now() - entry.lastModified.getTime(), count - 1)
    },
  }
}
