import type { LoyaltyHistoryQuery } from '@/types'
import { kDefaultPage, kDefaultPageLimit } from '../constants'

export const historyQuery = ({
  page = kDefaultPage,
  limit = kDefaultPageLimit,
  startDate,
  endDate,
}: LoyaltyHistoryQuery) => ({ page, pagesize: limit, start_date: startDate, end_date: endDate })
