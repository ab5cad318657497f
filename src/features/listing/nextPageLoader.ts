import type { CommerceData, CommerceDataSource, ProductIndexQuery } from '@/types'
import { reportError } from '@/utils/errors'
import type { ProductIndexSlotProps } from './commerceData'
import { mergeProductData } from './mergeProductData'

/** What a listing holds with the next page that brings something new, or with all that there is. */
async function loadFurther(
  source: CommerceDataSource,
  loaded: CommerceData,
  query: ProductIndexQuery,
): Promise<CommerceData> {
  const { page = 1, total = 0, products } = loaded
  const fetchPage = (number: number) => source.fetchProductIndex({ ...query, page: number })
  const next = await fetchPage(page + 1)
  // Where goods have gone, those behind them have moved up, past the end of what is shown.
  const isShorter = next.total !== undefined && next.total < total
  const complete = isShorter ? mergeProductData(loaded, await fetchPage(page)) : loaded
  const merged = mergeProductData(complete, next)
  const isUnchanged = merged.products.length === products.length
  return isUnchanged && merged.hasNextPage ? loadFurther(source, merged, query) : merged
}

/** Adds the next page to a listing. `onFailure` runs when that page does not come. */
export function nextPageLoader(slot: ProductIndexSlotProps, onFailure?: () => void) {
  return async () => {
    const { commerceData, commerceDataLoading, commerceDataSource, productQuery, setData, watchData } = slot
    if (!commerceData.page || commerceDataLoading) return
    const isUnchanged = watchData()
    try {
      const grown = await loadFurther(commerceDataSource, commerceData, productQuery)
      if (isUnchanged()) await setData(grown)
    } catch (error) {
      reportError(error)
      onFailure?.()
    }
  }
}
