import { useEarningsHistory } from '@/features/ambassador'
import { HistoryFrame } from '@/features/history'
import { translate } from '@/i18n'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { influencerDataSource } from '@/services/ambassador'
import { PaymentHistoryCard } from './PaymentHistoryCard'

type Props = ModalProps & { title?: string }

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.PaymentHistory]: Props
  }
}

function PaymentHistory({ title, resolve }: Props) {
  const history = useEarningsHistory('payments', (member, page, pageSize) =>
    influencerDataSource.fetchPayments(member, page, pageSize),
  )
  return (
    <HistoryFrame
      title={title ?? translate('paymentHistory.title')}
      onBack={() => resolve()}
      history={history}
      renderEntry={(payment, showInfo) => <PaymentHistoryCard payment={payment} handleShowInfo={showInfo} />}
      pendingNoticeTx="paymentHistory.pendingNotice"
      emptyTx="paymentHistory.empty"
    />
  )
}

export const PaymentHistoryModal = makeModal(PaymentHistory)
