import { useState } from 'react'
import { useMemberRecord, writeMemberRecord } from '@/features/ambassador'
import { influencerDataSource, kNoWithdrawalMethod, type Member } from '@/services/ambassador'
import { createCustomerWriter } from '@/store/customerAction'
import type { WithdrawalInfo, WithdrawalMethods } from '@/types'
import { reportError } from '@/utils/errors'
import { type RecordKey, useAPIResultState } from '@/utils/results'

export type Payouts = ReturnType<typeof usePayouts>

const kAccount: RecordKey<WithdrawalInfo> = ['withdrawals']

/** `isConnected` is how it has to be afterwards: that decides when an answer gets lost. */
const changeAccount = (isConnected: boolean, send: (member: Member) => Promise<WithdrawalInfo>) =>
  writeMemberRecord(
    kAccount,
    (member) =>
      createCustomerWriter()(
        () => send(member),
        async () => {
          const account = await influencerDataSource.fetchWithdrawals(member)
          return account.hasWithdrawalMethod === isConnected ? account : undefined
        },
      ),
    (_, account) => account,
  )

/** A member's balance and the account that it is paid into. */
export function usePayouts(isMember: boolean) {
  const options = { isOnDemand: !isMember }
  const [balanceData, reloadBalances] = useMemberRecord(
    ['balances'],
    (member) => influencerDataSource.fetchBalances(member),
    options,
  )
  const [account, reloadAccount] = useMemberRecord(
    kAccount,
    (member) => influencerDataSource.fetchWithdrawals(member),
    options,
  )
  const [change, runChange] = useAPIResultState<WithdrawalInfo>()
  const [wanted, setWanted] = useState<boolean>()
  // What seemed to fail may show later to have happened.
  const hasFailed = account.value?.hasWithdrawalMethod !== wanted

  const changeTo = async (isConnected: boolean, send: (member: Member) => Promise<WithdrawalInfo>) => {
    setWanted(isConnected)
    await runChange(changeAccount(isConnected, send)).catch(reportError)
  }

  return {
    balanceData,
    withdrawalsData: { ...account, error: account.error ?? (hasFailed ? change.error : undefined) },
    isChangingAccount: change.loading,
    fetchBalances: reloadBalances,
    fetchWithdrawals: reloadAccount,
    authorizeWithdrawalMethod: (method: WithdrawalMethods, code: string) =>
      changeTo(true, (member) => influencerDataSource.authorizeWithdrawalMethod(member, method, code)),
    deleteWithdrawalMethod: (method: WithdrawalMethods) =>
      changeTo(false, async (member) => {
        await influencerDataSource.deleteWithdrawalMethod(member, method)
        return kNoWithdrawalMethod
      }),
  }
}
