import { usePagedHistory } from '@/features/history'
import type { Member } from '@/services/ambassador'
import { selectAccount } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import type { EarningsPage } from '@/types'
import { requireMember } from './memberRecords'

type FetchPage<Item> = (
  member: Member,
  page: number,
  pageSize: number,
) => Promise<EarningsPage<Item> | undefined>

/** A history of the ambassador service, which may answer an empty one without a body. */
export function useEarningsHistory<Item>(name: string, fetchPage: FetchPage<Item>) {
  const customer = useAppSelector(selectAccount)
  return usePagedHistory(
    name,
    async (page, pageSize) =>
      (await fetchPage(requireMember(customer), page, pageSize)) ?? { results: [], total: 0 },
  )
}
