import { influencerDataSource, type Member } from '@/services/ambassador'
import type { CashCommissions, RewardPoints } from '@/types'
import { reportError } from '@/utils/errors'
import { useAPIResultState } from '@/utils/results'

export function useInfluencerCommissions(member: Member) {
  const [cash, runCash] = useAPIResultState<CashCommissions>({ loading: true })
  const [points, runPoints] = useAPIResultState<RewardPoints>({ loading: true })
  return {
    loading: cash.loading || points.loading,
    cashCommissions: cash.value,
    rewardPoints: points.value,
    hasFailed: cash.error !== undefined || points.error !== undefined,
    fetchEarnings() {
      runCash(influencerDataSource.fetchCommissions(member)).catch(reportError)
      runPoints(influencerDataSource.fetchRewardPoints(member)).catch(reportError)
    },
  }
}
