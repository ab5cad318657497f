import { useState } from 'react'
import { useMemberRecord } from '@/features/ambassador'
import { influencerDataSource } from '@/services/ambassador'

export function useInfluencerCommissions() {
  const [cash, readCash] = useMemberRecord('cash', (member) => influencerDataSource.fetchCommissions(member))
  const [points, readPoints] = useMemberRecord('points', (member) =>
    influencerDataSource.fetchRewardPoints(member),
  )
  // They are first shown together. Later, neither waits for the other.
  const [isSettled, setIsSettled] = useState(false)
  if (!isSettled && !cash.loading && !points.loading) setIsSettled(true)

  return {
    loading: !isSettled,
    cashCommissions: cash.value,
    rewardPoints: points.value,
    hasFailed: cash.value === undefined || points.value === undefined,
    fetchEarnings: () => Promise.all([readCash(), readPoints()]),
  }
}
