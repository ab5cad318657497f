import { View } from 'react-native'
import { Text, Touchable } from '@/components'
import { OrderPictures, useOpenOrder } from '@/features/orders'
import { formatDate, translate } from '@/i18n'
import type { OrderRecord } from '@/types'
import { $orderCarousel } from './styles'

export function OrderCarouselItem({ order }: { order: OrderRecord }) {
  const openOrder = useOpenOrder()
  const date = formatDate(order.creationDate, 'MM/dd/yyyy')
  return (
    <Touchable onPress={() => openOrder(order)} style={$orderCarousel.tile}>
      <View
        accessibilityRole="image"
        accessibilityLabel={translate('a11y.account.openOrder', { order: order.orderId })}
      >
        <OrderPictures
          lines={order.productItems}
          slots={3}
          overflowText={(count) => translate('orderCarousel.itemOverflow', { count })}
          slotStyle={$orderCarousel.picture}
        />
      </View>
      {date !== '' && <Text type="bodySm" tx="orderCarousel.date" txOptions={{ date }} />}
    </Touchable>
  )
}
