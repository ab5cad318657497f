import { useEarningsHistory } from '@/features/ambassador'
import { HistoryFrame } from '@/features/history'
import { translate } from '@/i18n'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { influencerDataSource } from '@/services/ambassador'
import { PaymentHistoryCard } from './PaymentHistoryCard'

type Props = ModalProps & { userGid: string; shopifyToken: string; title?: string }

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.PaymentHistory]: Props
  }
}

function PaymentHistory({ userGid, shopifyToken, title, resolve }: Props) {
  const history = useEarningsHistory((page, pageSize) =>
    influencerDataSource.fetchPayments(userGid, shopifyToken, page, pageSize),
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
