import { useState } from 'react'
import { useMemberRecord } from '@/features/ambassador'
import { influencerDataSource } from '@/services/ambassador'

export type Earnings = ReturnType<typeof useInfluencerCommissions>

/** What a member has earned so far. */
export function useInfluencerCommissions(isMember: boolean) {
  const options = { isOnDemand: !isMember }
  const [cash, readCash] = useMemberRecord(
    ['cash'],
    (member) => influencerDataSource.fetchCommissions(member),
    options,
  )
  const [points, readPoints] = useMemberRecord(
    ['points'],
    (member) => influencerDataSource.fetchRewardPoints(member),
    options,
  )
  // They are first shown together. Later, neither waits for the other.
  const [isSettled, setIsSettled] = useState(false)
  if (isMember && !isSettled && !cash.loading && !points.loading) setIsSettled(true)

  return {
    loading: !isSettled,
    cashCommissions: cash.value,
    rewardPoints: points.value,
    hasFailed: cash.value === undefined || points.value === undefined,
    fetchEarnings: () => Promise.all([readCash(), readPoints()]),
  }
}
