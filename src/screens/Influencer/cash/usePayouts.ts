import { useMemberRecord, writeMemberRecord } from '@/features/ambassador'
import { influencerDataSource, kNoWithdrawalMethod, type Member } from '@/services/ambassador'
import { createCustomerWriter } from '@/store/customerAction'
import type { WithdrawalInfo, WithdrawalMethods } from '@/types'
import { reportError } from '@/utils/errors'
import { useAPIResultState } from '@/utils/results'

export type Payouts = ReturnType<typeof usePayouts>

const kAccount = 'withdrawals'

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
    (_: WithdrawalInfo | undefined, account) => account,
  )

/** A member's balance and the account that it is paid into. */
export function usePayouts(isMember: boolean) {
  const options = { isOnDemand: !isMember }
  const [balanceData, reloadBalances] = useMemberRecord(
    'balances',
    (member) => influencerDataSource.fetchBalances(member),
    options,
  )
  const [account, reloadAccount] = useMemberRecord(
    kAccount,
    (member) => influencerDataSource.fetchWithdrawals(member),
    options,
  )
  const [change, runChange] = useAPIResultState<WithdrawalInfo>()

  return {
    balanceData,
    withdrawalsData: { ...account, error: account.error ?? change.error },
    isChangingAccount: change.loading,
    fetchBalances: reloadBalances,
    fetchWithdrawals: reloadAccount,
    async authorizeWithdrawalMethod(method: WithdrawalMethods, code: string) {
      const connect = (member: Member) => influencerDataSource.authorizeWithdrawalMethod(member, method, code)
      await runChange(changeAccount(true, connect)).catch(reportError)
    },
    async deleteWithdrawalMethod(method: WithdrawalMethods) {
      const disconnect = async (member: Member) => {
        await influencerDataSource.deleteWithdrawalMethod(member, method)
        return kNoWithdrawalMethod
      }
      await runChange(changeAccount(false, disconnect)).catch(reportError)
    },
  }
}
