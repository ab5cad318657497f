import { View } from 'react-native'
import { Text } from '@/components'
import { formatDate, translate } from '@/i18n'
import type { OrderRecord } from '@/types'
import { $orderDetailsHeader } from './styles'

export function OrderDetailsHeader({ orderId, creationDate }: Pick<OrderRecord, 'orderId' | 'creationDate'>) {
  const date = formatDate(creationDate, 'M/d/yyyy')
  return (
    <View style={$orderDetailsHeader.container}>
      <Text type="bodyMedium" text={`${translate('myOrderDetails.orderNumber')} ${orderId}`} />
      {date !== '' && (
        <Text type="bodySm" secondary text={`${translate('myOrderDetails.dateOrdered')} ${date}`} />
      )}
    </View>
  )
}
