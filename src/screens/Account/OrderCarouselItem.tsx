import { View } from 'react-native'
import { Text, Touchable } from '@/components'
import { OrderPictures, useOpenOrder } from '@/features/orders'
import { formatDate, translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { spacing } from '@/theme'
import type { OrderRecord } from '@/types'
import { $orderCarousel } from './styles'

/** The screen's edges, the tile's own and the two gaps in a full row */
const kAroundPictures = 4 * spacing.medium + 2 * spacing.extraSmall

export function OrderCarouselItem({ order }: { order: OrderRecord }) {
  const openOrder = useOpenOrder()
  const { width } = useAppSize()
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
          slotStyle={[$orderCarousel.picture, { maxWidth: (width - kAroundPictures) / 3 }]}
        />
      </View>
      {date !== '' && <Text type="bodySm" tx="orderCarousel.date" txOptions={{ date }} />}
    </Touchable>
  )
}
