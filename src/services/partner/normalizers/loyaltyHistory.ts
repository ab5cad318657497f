import type { CreditedProduct, LoyaltyHistoryItem, LoyaltyHistoryPage, LoyaltyHistoryQuery } from '@/types'
import { asId, asList, asNumber, asText, readList, required, type Served } from '@/utils/answers'
import { kDefaultPage, kDefaultPageLimit } from '../constants'
import { makeDate } from './makeDate'

const creditedProduct = ({ points, title, name }: Served): CreditedProduct => ({
  points: asNumber(points) ?? 0,
  title: required(asText(title) || asText(name), 'title of a product'),
})

export const loyaltyHistoryItem = (served: Served): LoyaltyHistoryItem => ({
  points: asNumber(served.points) ?? 0,
  name: required(asText(served.name), 'name of an event'),
  orderId: asId(served.orderId),
  activityId: asText(served.activityId) as LoyaltyHistoryItem['activityId'],
  products: readList(served.additionalData?.products, creditedProduct),
  createdDate: makeDate(served.createdTime),
  approvedDate: makeDate(served.approvedTime),
  autoApprovalDate: makeDate(served.autoApprovalDate),
  pointsExpirationDate: makeDate(served.pointsExpirationDate),
})

/** An answer without a list has no events; what should be one and is none is no empty history. */
export function loyaltyHistory(
  { total = 0, results = [] }: Served,
  { page = kDefaultPage, limit, startDate, endDate }: LoyaltyHistoryQuery,
): LoyaltyHistoryPage {
  const count = required(asNumber(total), 'number of events')
  const totalPages = Math.ceil(count / (limit || kDefaultPageLimit))
  return {
    total: count,
    totalPages,
    hasNextPage: page < totalPages,
    hasPrevPage: page > 1,
    page,
    limit,
    startDate: makeDate(startDate),
    endDate: makeDate(endDate),
    results: readList(required(asList(results), 'events'), loyaltyHistoryItem),
  }
}
