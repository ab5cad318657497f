import { useState } from 'react'
import { LoadFailure, WriteFailure } from '@/components'
import { translate } from '@/i18n'
import { ModalName, showModal } from '@/navigation'
import { WithdrawalMethods } from '@/types'
import { createSingleRun, noop } from '@/utils/async'
import { $program, Heading, Section, SectionSpinner, TextAction } from '../parts'
import { BalanceCard } from './BalanceCard'
import type { Payouts } from './usePayouts'
import { WithdrawalMethodCard } from './WithdrawalMethodCard'

export function InfluencerCashBalance({ payouts }: { payouts: Payouts }) {
  const { value: balances, error } = payouts.balanceData
  const showHistory = () => showModal(ModalName.PaymentHistory).catch(noop)

  const renderContent = () => {
    const failure = error ? <LoadFailure onRetry={payouts.fetchBalances} style={$program.failure} /> : null
    if (!balances) return failure ?? <SectionSpinner height={349} />
    return (
      <>
        {failure}
        <TextAction tx="influencer.cashBalance.viewHistory" onPress={showHistory} />
        <BalanceCard {...balances} />
        <PayoutAccount payouts={payouts} hasMoney={balances.availableBalance.value.gt(0)} />
      </>
    )
  }
  return (
    <Section>
      <Heading type="h2" tx="influencer.cashBalance.title" />
      {renderContent()}
    </Section>
  )
}

function PayoutAccount({ payouts, hasMoney }: { payouts: Payouts; hasMoney: boolean }) {
  const { value: account, error } = payouts.withdrawalsData
  const [runAlone] = useState(createSingleRun)
  const connectPayPal = async () => {
    const code = await showModal(ModalName.PayPalLogin).catch(noop)
    if (code) await payouts.authorizeWithdrawalMethod(WithdrawalMethods.PayPal, code)
  }

  if (error && !account) return <LoadFailure onRetry={payouts.fetchWithdrawals} style={$program.failure} />
  if (payouts.isChangingAccount || !account) return <SectionSpinner height={122} />
  return (
    <>
      {hasMoney && !account.hasWithdrawalMethod && (
        <WriteFailure text={translate('influencer.cashBalance.noWithdrawalError')} />
      )}
      <Heading type="subtitle" tx="influencer.cashBalance.withdrawalMethod" />
      <WithdrawalMethodCard
        data={account}
        handleAddPayPal={() => runAlone(connectPayPal)}
        deleteWithdrawalMethod={payouts.deleteWithdrawalMethod}
      />
      {error ? <WriteFailure /> : null}
    </>
  )
}
