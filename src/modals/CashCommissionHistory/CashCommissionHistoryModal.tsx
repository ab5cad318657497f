import { Text } from '@/components'
import { useEarningsHistory } from '@/features/ambassador'
import { HistoryFrame } from '@/features/history'
import { translate } from '@/i18n'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { influencerDataSource } from '@/services/ambassador'
import { CommissionHistoryCard } from './CommissionHistoryCard'

type Props = ModalProps & { userGid: string; shopifyToken: string }

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.CashCommissionHistory]: Props
  }
}

function CashCommissionHistory({ userGid, shopifyToken, resolve }: Props) {
  const history = useEarningsHistory((page, pageSize) =>
    influencerDataSource.fetchTransactions(userGid, shopifyToken, page, pageSize),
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
