import { StyleSheet, View } from 'react-native'
import { Text } from '@/components'
import { renderInOrder } from '@/components/renderInOrder'
import { cashText } from '@/features/ambassador'
import { HistoryCard } from '@/features/history'
import { formatDate, translate } from '@/i18n'
import { spacing } from '@/theme'
import type { CommissionHistoryItem, CommissionOrderTransaction } from '@/types'

type Props = { historyItem: CommissionHistoryItem; handleShowInfo: () => void }

export function CommissionHistoryCard({ historyItem, handleShowInfo }: Props) {
  const { orderId, orderDate, commission, pending, orderTransactions } = historyItem
  const amount = cashText(commission)
  const order = orderTransactions.length > 0 && {
    title: translate('cashCommissionHistory.orderNumber', { orderId }),
    details: renderInOrder(orderTransactions, (line) => <OrderLine {...line} />),
  }
  return (
    <HistoryCard
      amount={pending ? `${amount} ${translate('cashCommissionHistory.pending')}` : amount}
      onShowInfo={pending ? handleShowInfo : undefined}
      date={formatDate(orderDate, 'MM/dd/yy')}
      {...order}
    />
  )
}

const OrderLine = ({ commission, title = '-', returned }: CommissionOrderTransaction) => (
  <View style={$commissionHistoryCard.line}>
    <Text type="bodySm" secondary text={cashText(commission)} style={$commissionHistoryCard.amount} />
    <Text type="bodySm" secondary numberOfLines={1} text={title} style={$commissionHistoryCard.title} />
    {returned && <Text type="bodySm" secondary tx="cashCommissionHistory.returned" />}
  </View>
)

const $commissionHistoryCard = StyleSheet.create({
  line: { flexDirection: 'row', gap: spacing.tiny },
  amount: { minWidth: '20%' },
  title: { flexShrink: 1 },
})
