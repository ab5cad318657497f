import { useRef } from 'react'
import { useCustomerRecord } from '@/store/customerRecords'

const kPageSize = 20

type HistoryPage<T> = { results: T[]; total: number }

export type PagedHistory<T> = ReturnType<typeof usePagedHistory<T>>

/** A history of the customer that is read page by page. `fetchPage` is given the page counted from 1. */
export function usePagedHistory<T>(
  name: string,
  fetchPage: (page: number, pageSize: number) => Promise<HistoryPage<T>>,
) {
  const wanted = useRef(1)
  // The number is kept with its entries: after a failure both are still those of the page loaded last.
  const [{ value, loading, error }, reload] = useCustomerRecord(['history', name], async () => {
    const page = wanted.current
    return { ...(await fetchPage(page, kPageSize)), page }
  })
  const load = async (next: number) => {
    wanted.current = next
    const shown = (await reload()).value
    // What is read again by itself is the page in view, not the one that has failed.
    wanted.current = shown?.page ?? 1
  }

  const page = value?.page ?? 1
  const totalPages = Math.ceil((value?.total ?? 0) / kPageSize)
  return {
    /** Absent until a page has been loaded. */
    entries: value?.results,
    page,
    totalPages,
    loading: loading || (value === undefined && error === undefined),
    hasFailed: error !== undefined,
    reload: () => load(page),
    handlePageChange(next: number) {
      if (next !== page && next >= 1 && next <= totalPages) load(next)
    },
  }
}
