import { cashText } from '@/features/ambassador'
import { HistoryCard } from '@/features/history'
import { formatDate, translate } from '@/i18n'
import { CommissionPaymentStatus, type PaymentHistoryItem } from '@/types'

type Props = { payment: PaymentHistoryItem; handleShowInfo: () => void }

export const PaymentHistoryCard = ({ payment: { amount, date, status, type }, handleShowInfo }: Props) =>
  status === CommissionPaymentStatus.paid ? (
    <HistoryCard
      amount={cashText(amount)}
      title={translate('paymentHistory.detailText', { type })}
      date={formatDate(date, 'MM/dd/yy')}
    />
  ) : (
    <HistoryCard
      amount={`${cashText(amount)} ${translate('paymentHistory.pending')}`}
      title={translate('paymentHistory.pendingText')}
      onShowInfo={handleShowInfo}
    />
  )
