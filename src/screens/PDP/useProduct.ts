import { useId } from 'react'
import { Analytics, airship, branch } from '@/analytics'
import { useDidAppearEvent, useRouteData } from '@/navigation'
import { useAppSize } from '@/platform/appSize'
import { ProductNotFoundError, shopifyDataSource } from '@/services/shopify'
import type { PDPRouteParams, ProductRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { useIsMounted } from '@/utils/hooks'
import { useRecord } from '@/utils/results'

/** The product of the page, and everyone who wants to know that it is looked at. */
export function useProduct() {
  const { productId, nostoRef } = useRouteData<Partial<PDPRouteParams>>()
  const { width: maxWidth, height: maxHeight } = useAppSize()

  const isMounted = useIsMounted()
  const fetchProduct = async (id: string) => {
    const loaded = await shopifyDataSource.fetchProduct(id, { maxHeight, maxWidth })
    // Whoever has left already has seen nothing.
    if (isMounted.current) {
      Analytics.trackProductView(loaded, Array.isArray(nostoRef) ? nostoRef[0] : nostoRef)
      trackView(loaded)
    }
    return loaded
  }
  // Each page has its own: to open one is a view, and shows what the shop says by then.
  const [{ value: product, loading, error }, reload] = useRecord(
    ['product', productId, useId()],
    productId ? () => fetchProduct(productId) : undefined,
  )
  useDidAppearEvent(() => product && trackView(product))

  return {
    product,
    isLoading: loading,
    isNotFound: !productId || error instanceof ProductNotFoundError,
    reload,
  }
}

function trackView(product: ProductRecord) {
  branch.viewItem(product).catch(reportError)
  airship.trackBrowsedPDP(product).catch(reportError)
}
