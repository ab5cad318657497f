import { influencerDataSource, type Member } from '@/services/ambassador'
import type { CashCommissions, RewardPoints } from '@/types'
import { reportError } from '@/utils/errors'
import { kOwnFreshFor, useReading } from '@/utils/results'

export function useInfluencerCommissions(member: Member) {
  const [cash, readCash] = useReading<CashCommissions>({ loading: true, freshFor: kOwnFreshFor })
  const [points, readPoints] = useReading<RewardPoints>({ loading: true, freshFor: kOwnFreshFor })
  return {
    loading: cash.loading || points.loading,
    cashCommissions: cash.value,
    rewardPoints: points.value,
    hasFailed: cash.error !== undefined || points.error !== undefined,
    fetchEarnings() {
      readCash(() => influencerDataSource.fetchCommissions(member)).catch(reportError)
      readPoints(() => influencerDataSource.fetchRewardPoints(member)).catch(reportError)
    },
  }
}
