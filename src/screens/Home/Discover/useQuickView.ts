import { useNavigation } from '@react-navigation/native'
import { useRef } from 'react'
import { Analytics } from '@/analytics'
import { useAddedToCartNotice } from '@/features/cart'
import { ModalName, showModal, useProductNavigator } from '@/navigation'
import { useAppSize } from '@/platform/appSize'
import { shopifyDataSource } from '@/services/shopify'
import { addRecentlyViewed } from '@/store/recentlyViewed/recentlyViewedSlice'
import { useAppDispatch } from '@/store/store'
import { ProductDetailsModalCallback } from '@/types'
import { noop } from '@/utils/async'
import { reportError } from '@/utils/errors'

/** Shows a product in short, and goes on as the shopper leaves it. */
export function useQuickView() {
  const dispatch = useAppDispatch()
  const navigation = useNavigation()
  const { width, height } = useAppSize()
  const openProduct = useProductNavigator()
  const confirmAdded = useAddedToCartNotice()
  const isFetching = useRef(false)

  return async (productId: string) => {
    if (isFetching.current) return
    isFetching.current = true
    const item = await shopifyDataSource
      .fetchProduct(productId, { maxWidth: Math.round(width), maxHeight: Math.round(height) })
      .catch(reportError)
    isFetching.current = false
    if (!item || !navigation.isFocused()) return

    const result = await showModal(ModalName.ProductDetails, { item }).catch(noop)
    if (result?.callback === ProductDetailsModalCallback.PDP) {
      openProduct(item, { preselection: result.preselection })
      return
    }
    Analytics.trackProductView(item)
    if (result) confirmAdded()
    else await addRecentlyViewed(dispatch, item).catch(reportError)
  }
}
