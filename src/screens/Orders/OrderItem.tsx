import { Touchable } from '@/components'
import { OrderPictures } from '@/features/orders'
import { translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { spacing } from '@/theme'
import type { OrderRecord } from '@/types'
import { OrderHeader } from './OrderHeader'
import { $orders, kOrderImageWidth } from './styles'

type Props = { order: OrderRecord; onPress: (order: OrderRecord) => void }

export function OrderItem({ order, onPress }: Props) {
  const rowWidth = useAppSize().width - 2 * spacing.medium
  return (
    <Touchable onPress={() => onPress(order)} style={$orders.row}>
      <OrderHeader status={order.status} creationDate={order.creationDate} orderId={order.orderId} />
      <OrderPictures
        lines={order.productItems}
        slots={Math.floor(rowWidth / kOrderImageWidth)}
        overflowText={(overflowCount) => translate('myOrders.orderOverflowText', { overflowCount })}
        slotStyle={$orders.picture}
      />
    </Touchable>
  )
}
