import { cloneQuery, isImageSearchQueryType } from '@/services/partner/query'
import type { CommerceData, ProductIndexQuery } from '@/types'
import { reportError } from '@/utils/errors'
import type { ProductIndexSlotProps } from './commerceData'
import { mergeProductData } from './mergeProductData'

/** The same search as the one on screen, one page further. */
function nextQuery(loaded: CommerceData, query: ProductIndexQuery): ProductIndexQuery {
  const next = cloneQuery(loaded, query)
  if (isImageSearchQueryType(next) || isImageSearchQueryType(query)) return next
  const { limit = next.limit, page = 1 } = loaded
  return { ...next, params: query.params, limit, page: page + 1 }
}

/** Adds the next page to a listing. `onFailure` runs when that page does not come. */
export function nextPageLoader(slot: ProductIndexSlotProps, onFailure?: () => void) {
  return async () => {
    const { commerceData, commerceDataLoading, commerceDataSource, productQuery, setData, watchData } = slot
    if (!commerceData.page || commerceDataLoading) return
    const isUnchanged = watchData()
    try {
      const fetched = await commerceDataSource.fetchProductIndex(nextQuery(commerceData, productQuery))
      if (isUnchanged()) await setData(mergeProductData(commerceData, fetched))
    } catch (error) {
      reportError(error)
      onFailure?.()
    }
  }
}
