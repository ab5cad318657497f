import { useState } from 'react'
import { MiraklPageType, miraklAdsDataSource } from '@/services/ads'
import { isImageSearchQueryType, onlyValueRefinement } from '@/services/partner/query'
import { type ProductIndexQuery, type ProductRecord, SearchFacet } from '@/types'
import { inTime } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { createNewest } from '@/utils/results/newest'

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

type Mix = { pending: Promise<ProductRecord[]>; data?: ProductRecord[] }

const mixes = new WeakMap<readonly ProductRecord[], Mix>()

const getMixedProducts = (products: readonly ProductRecord[]) => mixes.get(products)?.data

async function fetchPlacements(query: ProductIndexQuery, products: readonly ProductRecord[]) {
  const pending = miraklAdsDataSource.fetchSponsoredProducts(
    placementHandle(query, products),
    pageType(query),
    products.length,
  )
  try {
    return await inTime(pending, kLongestWait)
  } catch (error) {
    reportError(error)
    return []
  }
}

/** Mixes paid placements into a list of products; each list gets them once. */
export function mixInPlacements(query: ProductIndexQuery, products: readonly ProductRecord[]) {
  const known = mixes.get(products)
  if (known) return known.pending
  const mix: Mix = {
    pending: fetchPlacements(query, products).then((placements) => {
      mix.data = interleave(products, placements)
      return mix.data
    }),
  }
  mixes.set(products, mix)
  return mix.pending
}

/** A page's products with paid placements among them, as soon as these have come. */
export function useSponsoredProducts(query: ProductIndexQuery, products: readonly ProductRecord[]) {
  const [mixed, setMixed] = useState<{ organic: readonly ProductRecord[]; data: ProductRecord[] }>()
  const [newest] = useState(createNewest)
  return {
    data: mixed?.organic === products ? mixed.data : getMixedProducts(products),
    async injectSponsoredProducts() {
      const isNewest = newest.start()
      const data = await mixInPlacements(query, products)
      if (isNewest()) setMixed({ organic: products, data })
    },
  }
}
