import { influencerDataSource } from '@/services/ambassador'
import type { CashCommissions, RewardPoints } from '@/types'
import { reportError } from '@/utils/errors'
import { useAPIResultState } from '@/utils/results'
import type { Member } from '../parts'

export function useInfluencerCommissions({ customerId, shopifyToken }: Member) {
  const [cash, runCash] = useAPIResultState<CashCommissions>({ loading: true })
  const [points, runPoints] = useAPIResultState<RewardPoints>({ loading: true })
  return {
    loading: cash.loading || points.loading,
    cashCommissions: cash.value,
    rewardPoints: points.value,
    fetchEarnings() {
      runCash(influencerDataSource.fetchCommissions(customerId, shopifyToken)).catch(reportError)
      runPoints(influencerDataSource.fetchRewardPoints(customerId, shopifyToken)).catch(reportError)
    },
  }
}
