import { View } from 'react-native'
import { Text } from '@/components'
import { formatDate, translate } from '@/i18n'
import type { OrderRecord } from '@/types'

export function OrderHeader({
  status,
  creationDate,
  orderId,
}: Pick<OrderRecord, 'status' | 'creationDate' | 'orderId'>) {
  const date = formatDate(creationDate)
  return (
    <View>
      <Text type="bodyMedium" text={status} />
      {date !== '' && <Text type="bodySm" secondary text={`${translate('myOrders.dateOrdered')}: ${date}`} />}
      <Text type="bodySm" secondary text={`${translate('myOrders.orderNumber')} ${orderId}`} />
    </View>
  )
}
