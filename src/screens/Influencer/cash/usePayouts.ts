import { useEffect, useEffectEvent } from 'react'
import { influencerDataSource, kNoWithdrawalMethod, type Member } from '@/services/ambassador'
import type { CommissionBalances, InfluencerEnrollment, WithdrawalInfo, WithdrawalMethods } from '@/types'
import { reportError } from '@/utils/errors'
import { useAPIResultState } from '@/utils/results'
import { createWriter } from '@/utils/writer'

export type Payouts = ReturnType<typeof usePayouts>

/** The account, if it is now as it should be. */
async function findAccount(member: Member, isConnected: boolean) {
  const account = await influencerDataSource.fetchWithdrawals(member)
  return account.hasWithdrawalMethod === isConnected ? account : undefined
}

const connect = (member: Member, method: WithdrawalMethods, code: string) =>
  createWriter()(
    () => influencerDataSource.authorizeWithdrawalMethod(member, method, code),
    () => findAccount(member, true),
  )

const disconnect = (member: Member, method: WithdrawalMethods) =>
  createWriter()(
    () => influencerDataSource.deleteWithdrawalMethod(member, method).then(() => kNoWithdrawalMethod),
    () => findAccount(member, false),
  )

/** A member's balance and the account that it is paid into. Both are read again with each new `enrollment`. */
export function usePayouts(member?: Member, enrollment?: InfluencerEnrollment) {
  const [balanceData, runBalances] = useAPIResultState<CommissionBalances>()
  const [withdrawalsData, runWithdrawals] = useAPIResultState<WithdrawalInfo>()

  const load =
    <T>(run: (pending: Promise<T>) => Promise<T>, request: (owner: Member) => Promise<T>) =>
    async () => {
      if (member) await run(request(member)).catch(reportError)
    }
  const fetchBalances = load(runBalances, (owner) => influencerDataSource.fetchBalances(owner))
  const fetchWithdrawals = load(runWithdrawals, (owner) => influencerDataSource.fetchWithdrawals(owner))

  const onEnrollment = useEffectEvent(() => {
    if (!balanceData.loading) fetchBalances()
    // A reading must not overtake a change of the account.
    if (!withdrawalsData.loading) fetchWithdrawals()
  })
  useEffect(() => {
    if (enrollment) onEnrollment()
  }, [enrollment])

  return {
    balanceData,
    withdrawalsData,
    fetchBalances,
    fetchWithdrawals,
    authorizeWithdrawalMethod: (method: WithdrawalMethods, code: string) =>
      load(runWithdrawals, (owner) => connect(owner, method, code))(),
    deleteWithdrawalMethod: (method: WithdrawalMethods) =>
      load(runWithdrawals, (owner) => disconnect(owner, method))(),
  }
}
