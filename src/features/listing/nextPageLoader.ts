import type { CommerceData } from '@/types'
import { reportError } from '@/utils/errors'
import { isEqual } from '@/utils/isEqual'
import type { ProductIndexSlotProps } from './commerceData'
import { mergeProductData } from './mergeProductData'

type FetchPage = (number: number) => Promise<CommerceData>

/** As many may have come as gone: what there is to choose from tells of that too. */
const haveGoodsChanged = (loaded: CommerceData, next: CommerceData) =>
  next.total !== loaded.total || !isEqual(next.refinements, loaded.refinements)

/**
 * Where goods have gone, those behind them have moved up, past the end of what is shown. Adds them from the pages before,
 * back to one that begins with goods shown already.
 */
async function catchUp(fetchPage: FetchPage, loaded: CommerceData, number: number): Promise<CommerceData> {
  const page = await fetchPage(number)
  const isReached = number === 1 || loaded.products.some(({ id }) => id === page.products[0]?.id)
  return mergeProductData(isReached ? loaded : await catchUp(fetchPage, loaded, number - 1), page)
}

/** What a listing holds with the next page that brings something new, or with all that there is. */
async function loadFurther(fetchPage: FetchPage, loaded: CommerceData): Promise<CommerceData> {
  const { page = 1, products } = loaded
  const next = await fetchPage(page + 1)
  const complete = haveGoodsChanged(loaded, next) ? await catchUp(fetchPage, loaded, page) : loaded
  const merged = mergeProductData(complete, next)
  const isUnchanged = merged.products.length === products.length
  return isUnchanged && merged.hasNextPage ? loadFurther(fetchPage, merged) : merged
}

/** Adds the next page to a listing. `onFailure` runs when that page does not come. */
export function nextPageLoader(slot: ProductIndexSlotProps, onFailure?: () => void) {
  return async () => {
    const { commerceData, commerceDataLoading, commerceDataSource, productQuery, setData, watchData } = slot
    if (!commerceData.page || commerceDataLoading) return
    const isUnchanged = watchData()
    const fetchPage = (page: number) => commerceDataSource.fetchProductIndex({ ...productQuery, page })
    try {
      const grown = await loadFurther(fetchPage, commerceData)
      if (isUnchanged()) await setData(grown)
    } catch (error) {
      reportError(error)
      onFailure?.()
    }
  }
}
