import { usePagedHistory } from '@/features/history'
import type { EarningsPage } from '@/types'

/** A history of the ambassador service, which may answer an empty one without a body. */
export const useEarningsHistory = <Item>(
  fetchPage: (page: number, pageSize: number) => Promise<EarningsPage<Item> | undefined>,
) => usePagedHistory(async (page, pageSize) => (await fetchPage(page, pageSize)) ?? { results: [], total: 0 })
