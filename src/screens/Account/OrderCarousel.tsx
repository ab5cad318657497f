import { FlatList, Image, View } from 'react-native'
import { Ghost, GhostChild, LoadFailure, SectionHeader, Text, WriteFailure } from '@/components'
import { translate } from '@/i18n'
import { ScreenName, useAppNavigation } from '@/navigation'
import { selectOrders } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { iconRegistry, typography, utilityStyles } from '@/theme'
import { OrderCarouselItem } from './OrderCarouselItem'
import { $orderCarousel, kOrderTileHeight } from './styles'

const kMostOrders = 10

/** The latest orders. */
export function OrderCarousel({ onRetry }: { onRetry: () => unknown }) {
  const { push } = useAppNavigation()
  const { value: orders, error } = useAppSelector(selectOrders)
  if (error && !orders?.length) {
    return <LoadFailure onRetry={onRetry} style={[$orderCarousel.container, $orderCarousel.failure]} />
  }
  if (!orders) return <OrderCarouselGhost />
  if (orders.length === 0) return <NoOrders />
  return (
    <View style={$orderCarousel.container}>
      {error !== undefined && <WriteFailure style={$orderCarousel.notice} />}
      <SectionHeader
        title={translate('orderCarousel.title')}
        titleStyle={typography.subtitle}
        ctaTitle={translate('orderCarousel.viewAll')}
        onPressCta={() => push(ScreenName.Orders)}
        style={$orderCarousel.header}
      />
      <FlatList
        horizontal
        data={orders.slice(0, kMostOrders)}
        keyExtractor={({ orderId }) => orderId}
        renderItem={({ item }) => <OrderCarouselItem order={item} />}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={$orderCarousel.list}
      />
    </View>
  )
}

const NoOrders = () => (
  <View style={$orderCarousel.empty}>
    <Image source={iconRegistry.shipping} />
    <View style={utilityStyles.flex}>
      <Text type="subtitle" accessibilityRole="header" tx="orderCarousel.title" />
      <Text type="bodySm" secondary tx="orderCarousel.noOrders" />
    </View>
  </View>
)

const OrderCarouselGhost = () => (
  <Ghost containerStyle={$orderCarousel.container}>
    <GhostChild height={26} containerStyle={$orderCarousel.header} />
    <GhostChild height={kOrderTileHeight} />
  </Ghost>
)
