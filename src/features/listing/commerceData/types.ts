import type { QueryUpdater } from '@/services/partner/query'
import type { CommerceData, CommerceDataSource, ProductIndexQuery } from '@/types'

/** Installs a page, or loads one when it is given none. It never rejects. */
export type LoadCommerceData = (page?: CommerceData) => Promise<void>

/** What a view learns of the page that its provider holds. */
export type CommerceViewProps<Props = unknown> = {
  /** Stays while another page is loading, and when that fails. */
  commerceData?: CommerceData
  isLoading: boolean
  error?: unknown
  /** The properties whose page did not come, where the owner has gone back to those of the page. */
  failedProps?: Props
  /** The page was loaded for other properties than the present ones. */
  isOutdated: boolean
  commerceLoadData: LoadCommerceData
  /** Gives a function that tells later whether the page is still the same and no load has started since. */
  watchCommerceData: () => () => boolean
}

export type SetProductQuery = (next: ProductIndexQuery | QueryUpdater) => void

/** What a listing hands to its header, its footer and the view for an empty result. */
export type ProductIndexSlotProps = {
  /** Without products before the first page has come. */
  commerceData: CommerceData
  commerceDataLoading: boolean
  commerceDataSource: CommerceDataSource
  productQuery: ProductIndexQuery
  setData: LoadCommerceData
  watchData: CommerceViewProps['watchCommerceData']
  setQuery: SetProductQuery
}
