import { useEffect, useEffectEvent } from 'react'
import { influencerDataSource, kNoWithdrawalMethod } from '@/services/ambassador'
import type { CommissionBalances, InfluencerEnrollment, WithdrawalInfo, WithdrawalMethods } from '@/types'
import { reportError } from '@/utils/errors'
import { useAPIResultState } from '@/utils/results'

export type Payouts = ReturnType<typeof usePayouts>

/** A member's balance and the account that it is paid into. Both are read again with each new `enrollment`. */
export function usePayouts(customerId = '', token = '', enrollment?: InfluencerEnrollment) {
  const [balanceData, runBalances] = useAPIResultState<CommissionBalances>()
  const [withdrawalsData, runWithdrawals] = useAPIResultState<WithdrawalInfo>()

  const readWithdrawals = () => influencerDataSource.fetchWithdrawals(customerId, token)
  const fetchBalances = () =>
    runBalances(influencerDataSource.fetchBalances(customerId, token)).catch(reportError)
  const fetchWithdrawals = () => runWithdrawals(readWithdrawals()).catch(reportError)

  const onEnrollment = useEffectEvent(() => {
    if (!balanceData.loading) fetchBalances()
    // A reading must not overtake a change of the account.
    if (!withdrawalsData.loading) fetchWithdrawals()
  })
  useEffect(() => {
    if (enrollment) onEnrollment()
  }, [enrollment])

  const remove = async (method: WithdrawalMethods) => {
    await influencerDataSource.deleteWithdrawalMethod(customerId, token, method)
    return readWithdrawals().catch((error) => {
      reportError(error)
      return kNoWithdrawalMethod
    })
  }

  return {
    balanceData,
    withdrawalsData,
    fetchBalances,
    fetchWithdrawals,
    authorizeWithdrawalMethod: (method: WithdrawalMethods, code: string) =>
      runWithdrawals(influencerDataSource.authorizeWithdrawalMethod(customerId, token, method, code)).catch(
        reportError,
      ),
    deleteWithdrawalMethod: (method: WithdrawalMethods) => runWithdrawals(remove(method)).catch(reportError),
  }
}
