import { useState } from 'react'
import { MiraklPageType, miraklAdsDataSource } from '@/services/ads'
import { isImageSearchQueryType, onlyValueRefinement } from '@/services/partner/query'
import { createNewest } from '@/store/results/newest'
import { type ProductIndexQuery, type ProductRecord, SearchFacet } from '@/types'
import { inTime } from '@/utils/async'
import { reportError } from '@/utils/errors'

/** The most placements on a page */
export const LIMIT = 6
/** How many products stand between two placements */
export const EVERY = 3
/** Longer than that no shopper waits for products because of ads. */
const kLongestWait = 2500

/** Puts a placement after the first product and after every third one from there. */
export function interleave(products: readonly ProductRecord[], placements: readonly ProductRecord[]) {
  return products.flatMap((product, index) => {
    const slot = index / EVERY
    const placement = Number.isInteger(slot) && slot < LIMIT ? placements[slot] : undefined
    return placement ? [product, placement] : [product]
  })
}

function placementHandle(query: ProductIndexQuery, [first]: readonly ProductRecord[]) {
  if (isImageSearchQueryType(query)) return first?.primaryCategoryId?.replaceAll('/', '-')
  if (query.keyword) return query.keyword
  const { [SearchFacet.category]: chosen, categoryId } =
    onlyValueRefinement(query.refinements?.[SearchFacet.category])?.values ?? {}
  return chosen?.[0] ?? categoryId?.[0]
}

const pageType = (query: ProductIndexQuery) =>
  isImageSearchQueryType(query) || query.keyword ? MiraklPageType.SEARCH : MiraklPageType.COLLECTION

type Injected = { organic?: readonly ProductRecord[]; data: ProductRecord[] }

/** Mixes paid placements into the products of a page. */
export function useSponsoredProducts(query: ProductIndexQuery) {
  const [{ organic, data }, setInjected] = useState<Injected>({ data: [] })
  const [newest] = useState(createNewest)

  return {
    data,
    /** Whether `data` was made from these products; an older list belongs to another page. */
    isInjectedInto: (products: readonly ProductRecord[]) => products === organic,
    async injectSponsoredProducts(products: readonly ProductRecord[]) {
      const isNewest = newest.start()
      const pending = miraklAdsDataSource.fetchSponsoredProducts(
        placementHandle(query, products),
        pageType(query),
        products.length,
      )
      const placements = await inTime(pending, kLongestWait).catch((error) => {
        reportError(error)
        return []
      })
      if (isNewest()) setInjected({ organic: products, data: interleave(products, placements) })
    },
  }
}
