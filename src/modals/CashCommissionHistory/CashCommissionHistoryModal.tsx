import { Text } from '@/components'
import { useEarningsHistory } from '@/features/ambassador'
import { HistoryFrame } from '@/features/history'
import { translate } from '@/i18n'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { influencerDataSource } from '@/services/ambassador'
import { CommissionHistoryCard } from './CommissionHistoryCard'

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.CashCommissionHistory]: ModalProps
  }
}

function CashCommissionHistory({ resolve }: ModalProps) {
  const history = useEarningsHistory('commissions', (member, page, pageSize) =>
    influencerDataSource.fetchTransactions(member, page, pageSize),
  )
  return (
    <HistoryFrame
      title={translate('cashCommissionHistory.title')}
      onBack={() => resolve()}
      history={history}
      renderEntry={(item, showInfo) => <CommissionHistoryCard historyItem={item} handleShowInfo={showInfo} />}
      note={<Text type="caption" secondary tx="cashCommissionHistory.disclaimer" />}
      pendingNoticeTx="cashCommissionHistory.pendingNotice"
      emptyTx="cashCommissionHistory.empty"
    />
  )
}

export const CashCommissionHistoryModal = makeModal(CashCommissionHistory)
