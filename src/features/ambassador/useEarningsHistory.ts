import { usePagedHistory } from '@/features/history'
import type { Member } from '@/services/ambassador'
import { selectAccount } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import type { EarningsPage } from '@/types'

type FetchPage<Item> = (
  member: Member,
  page: number,
  pageSize: number,
) => Promise<EarningsPage<Item> | undefined>

/** A history of the ambassador service, which may answer an empty one without a body. */
export function useEarningsHistory<Item>(fetchPage: FetchPage<Item>) {
  const member = useAppSelector(selectAccount)
  return usePagedHistory(async (page, pageSize) => {
    if (!member) throw new Error('Nobody is signed in')
    return (await fetchPage(member, page, pageSize)) ?? { results: [], total: 0 }
  })
}
