import type { LoyaltyHistoryItem, LoyaltyHistoryPage, LoyaltyHistoryQuery } from '@/types'
import { readList } from '@/utils/answers'
import { kDefaultPage, kDefaultPageLimit } from '../constants'
import { makeDate } from './makeDate'

type DateField = 'createdDate' | 'approvedDate' | 'autoApprovalDate' | 'pointsExpirationDate'
type ServedItem = Omit<LoyaltyHistoryItem, DateField> & {
  createdTime?: string
  approvedTime?: string
  autoApprovalDate?: string
  pointsExpirationDate?: string
}

export const loyaltyHistoryItem = ({
  createdTime,
  approvedTime,
  ...served
}: ServedItem): LoyaltyHistoryItem => ({
  ...served,
  createdDate: makeDate(createdTime),
  approvedDate: makeDate(approvedTime),
  autoApprovalDate: makeDate(served.autoApprovalDate),
  pointsExpirationDate: makeDate(served.pointsExpirationDate),
})

export function loyaltyHistory(
  { total = 0, results }: { total?: number; results?: ServedItem[] },
  { page = kDefaultPage, limit, startDate, endDate }: LoyaltyHistoryQuery,
): LoyaltyHistoryPage {
  const totalPages = Math.ceil(total / (limit || kDefaultPageLimit))
  return {
    total,
    totalPages,
    hasNextPage: page < totalPages,
    hasPrevPage: page > 1,
    page,
    limit,
    startDate: makeDate(startDate),
    endDate: makeDate(endDate),
    results: readList(results, loyaltyHistoryItem),
  }
}
