import { useEffect, useEffectEvent } from 'react'
import { shouldShowAds } from '@/services/partner/query'
import type { CommerceData, ProductIndexQuery, ProductRecord } from '@/types'
import { useSponsoredProducts } from './useSponsoredProducts'

const kNone: ProductRecord[] = []
type Loaded = { commerceData: CommerceData; isLoading: boolean; productQuery: ProductIndexQuery }

/** The products that a listing shows: those of its page, on a first page with placements among them. */
export function useShownProducts({ commerceData, isLoading, productQuery }: Loaded): ProductRecord[] {
  const { page = 0, products } = commerceData
  const hasAds = !isLoading && shouldShowAds(page, products.length, productQuery)
  const { data, injectSponsoredProducts } = useSponsoredProducts(productQuery, products)

  const inject = useEffectEvent(() => injectSponsoredProducts())
  // biome-ignore lint/correctness/useExhaustiveDependencies: each list of products gets placements of its own
  useEffect(() => {
    if (hasAds && !data) inject()
  }, [hasAds, products])

  if (isLoading) return kNone
  if (!hasAds) return products
  return data ?? kNone
}
