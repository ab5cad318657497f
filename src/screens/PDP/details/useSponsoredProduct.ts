import { useState } from 'react'
import { type MiraklPageType, miraklAdsDataSource } from '@/services/ads'
import type { ProductRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { useOnChange } from '@/utils/hooks'
import { getProductResId } from '@/utils/ids'
import { createNewest } from '@/utils/results/newest'

/** One paid placement for the page of a product, never the product itself. */
export function useSponsoredProduct(product: ProductRecord, pageType: MiraklPageType) {
  const [sponsored, setSponsored] = useState<ProductRecord | null>(null)
  const [newest] = useState(createNewest)
  const load = async () => {
    const isNewest = newest.start()
    const [number] = getProductResId(product.id)
    try {
      const products = await miraklAdsDataSource.fetchSponsoredProducts(number, pageType)
      // The services name one product in different forms.
      const other = products.find(({ id }) => getProductResId(id)[0] !== number)
      if (isNewest()) setSponsored(other ?? null)
    } catch (error) {
      reportError(error)
    }
  }
  useOnChange(load, product)
  return sponsored
}
