import { type MiraklPageType, miraklAdsDataSource } from '@/services/ads'
import type { ProductRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { useOnChange } from '@/utils/hooks'
import { getProductResId } from '@/utils/ids'
import { useReading } from '@/utils/results'

async function fetchOther(product: ProductRecord, pageType: MiraklPageType) {
  const [number] = getProductResId(product.id)
  const products = await miraklAdsDataSource.fetchSponsoredProducts(number, pageType)
  // The services name one product in different forms.
  return products.find(({ id }) => getProductResId(id)[0] !== number) ?? null
}

/** One paid placement for the page of a product, never the product itself. */
export function useSponsoredProduct(product: ProductRecord, pageType: MiraklPageType) {
  const [{ value: sponsored = null }, read] = useReading<ProductRecord | null>()
  useOnChange(() => read(() => fetchOther(product, pageType)).catch(reportError), product)
  return sponsored
}
