import { View } from 'react-native'
import type { OrderRecord } from '@/types'
import { CancelOrReturn } from './CancelOrReturn'
import { OrderDetailsHeader } from './OrderDetailsHeader'
import { OrderDetailsPayment } from './OrderDetailsPayment'
import { OrderDetailsProductItem } from './OrderDetailsProductItem'
import { OrderDetailsShipping } from './OrderDetailsShipping'
import { OrderDetailsSummary } from './OrderDetailsSummary'
import { $myOrderDetails } from './styles'

type Props = {
  order: OrderRecord
  /** It may have been canceled or returned, and is being read again. */
  isOutdated: boolean
  onLeavePortal: () => void
}

export const OrderDetailsComponent = ({ order, isOutdated, onLeavePortal }: Props) => (
  <View style={$myOrderDetails.container}>
    <OrderDetailsHeader orderId={order.orderId} creationDate={order.creationDate} />
    {order.productItems.map((line, position) => (
      <OrderDetailsProductItem
        key={position} // the lines of products that are gone have no id
        line={line}
        fulfillmentURL={order.fulfillmentURLMap[line.itemId]}
        canceledAt={order.canceledAt}
      />
    ))}
    <OrderDetailsSummary order={order} />
    <OrderDetailsPayment card={order.paymentCard} />
    <OrderDetailsShipping order={order} />
    <CancelOrReturn order={order} isOutdated={isOutdated} onLeavePortal={onLeavePortal} />
  </View>
)
