import { StyleSheet, View } from 'react-native'
import { Text } from '@/components'
import { renderInOrder } from '@/components/renderInOrder'
import { HistoryCard } from '@/features/history'
import { formatDate, translate } from '@/i18n'
import { LoyaltyActivityId, type LoyaltyHistoryItem } from '@/types'

type Props = { historyItem: LoyaltyHistoryItem; handleShowInfo: () => void }

export function PointHistoryCard({ historyItem, handleShowInfo }: Props) {
  const { points, name, orderId, approvedDate, createdDate } = historyItem
  const isPending = Boolean(orderId) && !approvedDate
  const amount = `${points < 0 ? '-' : '+'} ${Math.abs(points)} ${translate('pointHistory.pointsLabel')}`
  return (
    <HistoryCard
      amount={isPending ? `${amount} ${translate('pointHistory.pending')}` : amount}
      onShowInfo={isPending ? handleShowInfo : undefined}
      title={name}
      date={formatDate(createdDate)}
      details={renderDetails(historyItem)}
    />
  )
}

function renderDetails({ activityId, products }: LoyaltyHistoryItem) {
  if (activityId === LoyaltyActivityId.REDEEMED_POINTS) {
    return <Text type="bodySm" secondary tx="pointHistory.reimbursementPoints" />
  }
  const isPurchase = activityId === LoyaltyActivityId.PURCHASE && products.length > 0
  if (!isPurchase && activityId !== LoyaltyActivityId.AMBASSADOR) return undefined
  return renderInOrder(products, ({ points, title }) => (
    <View style={$pointHistoryCard.product}>
      <Text
        type="bodySm"
        secondary
        tx="pointHistory.productPoints"
        txOptions={{ points }}
        style={$pointHistoryCard.points}
      />
      <Text type="bodySm" secondary numberOfLines={1} text={title} style={$pointHistoryCard.title} />
    </View>
  ))
}

const $pointHistoryCard = StyleSheet.create({
  product: { flexDirection: 'row' },
  points: { width: '25%' },
  title: { flex: 1 },
})
