import { useEffect, useEffectEvent } from 'react'
import { influencerDataSource, kNoWithdrawalMethod, type Member } from '@/services/ambassador'
import type { CommissionBalances, InfluencerEnrollment, WithdrawalInfo, WithdrawalMethods } from '@/types'
import { reportError } from '@/utils/errors'
import { kOwnFreshFor, useReading } from '@/utils/results'
import { createWriter } from '@/utils/writer'

const kOwn = { freshFor: kOwnFreshFor }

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
  const [balanceData, readBalances] = useReading<CommissionBalances>(kOwn)
  const [withdrawalsData, readWithdrawals, , runWithdrawals] = useReading<WithdrawalInfo>(kOwn)

  const fetchBalances = async () => {
    if (member) await readBalances(() => influencerDataSource.fetchBalances(member)).catch(reportError)
  }
  const fetchWithdrawals = async () => {
    if (member) await readWithdrawals(() => influencerDataSource.fetchWithdrawals(member)).catch(reportError)
  }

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
    async authorizeWithdrawalMethod(method: WithdrawalMethods, code: string) {
      if (member) await runWithdrawals(connect(member, method, code)).catch(reportError)
    },
    async deleteWithdrawalMethod(method: WithdrawalMethods) {
      if (member) await runWithdrawals(disconnect(member, method)).catch(reportError)
    },
  }
}
