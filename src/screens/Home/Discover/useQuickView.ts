import { useRef } from 'react'
import { Analytics } from '@/analytics'
import { useAddedToCartNotice, useCartFailureNotice } from '@/features/cart/cartNotices'
import { ModalName, showModal, useIsInView, useProductNavigator } from '@/navigation'
import { useAppSize } from '@/platform/appSize'
import { shopifyDataSource } from '@/services/shopify'
import { addRecentlyViewed } from '@/store/recentlyViewed/recentlyViewedSlice'
import { useAppDispatch } from '@/store/store'
import { ProductDetailsModalCallback } from '@/types'
import { noop } from '@/utils/async'
import { reportError } from '@/utils/errors'

/** Shows a product in short, and goes on as the shopper leaves it. `isShown`: whether the page that asks is in view. */
export function useQuickView(isShown: boolean) {
  const dispatch = useAppDispatch()
  const isInView = useIsInView(isShown)
  const { width, height } = useAppSize()
  const openProduct = useProductNavigator()
  const confirmAdded = useAddedToCartNotice()
  const tellOfFailure = useCartFailureNotice()
  const isFetching = useRef(false)

  return async (productId: string) => {
    if (isFetching.current) return
    isFetching.current = true
    const item = await shopifyDataSource
      .fetchProduct(productId, { maxWidth: Math.round(width), maxHeight: Math.round(height) })
      .catch((error) => (isInView() ? tellOfFailure : reportError)(error))
    isFetching.current = false
    if (!item || !isInView()) return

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
