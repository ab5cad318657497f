import { type MiraklPageType, miraklAdsDataSource } from '@/services/ads'
import type { ProductRecord } from '@/types'
import { getProductResId } from '@/utils/ids'
import { useRecord } from '@/utils/results'

async function fetchOther(number: string | undefined, pageType: MiraklPageType) {
  const products = await miraklAdsDataSource.fetchSponsoredProducts(number, pageType)
  // The services name one product in different forms.
  return products.find(({ id }) => getProductResId(id)[0] !== number) ?? null
}

/** One paid placement for the page of a product, never the product itself. */
export function useSponsoredProduct({ id }: ProductRecord, pageType: MiraklPageType) {
  const [number] = getProductResId(id)
  const [{ value: sponsored = null }] = useRecord(['sponsored product', pageType, number], () =>
    fetchOther(number, pageType),
  )
  return sponsored
}
