import { reportError } from '@/utils/errors'
import { useComponentDidMount } from '@/utils/hooks'
import { kOwnFreshFor, useReading } from '@/utils/results'

const kPageSize = 20

type HistoryPage<T> = { results: T[]; total: number }

export type PagedHistory<T> = ReturnType<typeof usePagedHistory<T>>

/** A history that is read page by page. `fetchPage` is given the page counted from 1. */
export function usePagedHistory<T>(fetchPage: (page: number, pageSize: number) => Promise<HistoryPage<T>>) {
  // The number is kept with its entries: after a failure both are still those of the page loaded last.
  const [{ value, loading, error }, read] = useReading<HistoryPage<T> & { page: number }>({
    loading: true,
    freshFor: kOwnFreshFor,
  })
  const load = (page: number) =>
    read(async () => ({ ...(await fetchPage(page, kPageSize)), page })).catch(reportError)
  useComponentDidMount(() => load(1))

  const page = value?.page ?? 1
  const totalPages = Math.ceil((value?.total ?? 0) / kPageSize)
  return {
    /** Absent until a page has been loaded. */
    entries: value?.results,
    page,
    totalPages,
    loading,
    hasFailed: error !== undefined,
    reload: () => load(page),
    handlePageChange(next: number) {
      if (next !== page && next >= 1 && next <= totalPages) load(next)
    },
  }
}
