import { Image, View } from 'react-native'
import { Button, Text } from '@/components'
import { PreLovedTag } from '@/components/PreLovedTag'
import { OrderItemImage } from '@/features/orders'
import { formatDate, translate } from '@/i18n'
import { ScreenName, useAppNavigation } from '@/navigation'
import { controls } from '@/platform/controls'
import { iconRegistry } from '@/theme'
import type { OrderItemRecord } from '@/types'
import { currency, isPreLoved, titleWithBrand } from '@/utils'
import { getStatusText } from './orderRules'
import { $orderDetailsProductItem as $item, kLinePicture } from './styles'

type Props = { line: OrderItemRecord; fulfillmentURL?: string; canceledAt?: Date }

const readAsFormer = (price: string) => controls.readAs(translate('a11y.product.originalPrice', { price }))

export function OrderDetailsProductItem({ line, fulfillmentURL, canceledAt }: Props) {
  const { open } = useAppNavigation()
  const { brandInfo, images, price, originalPrice, quantity, variant } = line
  return (
    <View style={$item.container}>
      <View style={$item.status}>
        <Text type="bodyMedium" text={getStatusText(fulfillmentURL, line.productId, canceledAt)} />
        {fulfillmentURL ? (
          <Button
            tx="myOrderDetails.track"
            hitSlop="auto"
            onPress={() => open(ScreenName.TrackingInfoWebView, { uri: fulfillmentURL })}
            style={$item.track}
          />
        ) : null}
      </View>
      {canceledAt && (
        <Text
          type="bodySm"
          tx="myOrderDetails.cancelled"
          txOptions={{ date: formatDate(canceledAt, 'MM/dd/yyyy') }}
          style={$item.warning}
        />
      )}
      <View style={$item.item}>
        <OrderItemImage
          source={images?.[0]}
          placeholder={
            <Text type="caption" secondary center tx="errors.imageError" style={$item.noPicture} />
          }
          style={kLinePicture}
        />
        {brandInfo?.isLuxe && <Image source={iconRegistry.luxeTag} style={$item.luxeTag} />}
        <View style={$item.texts}>
          <Text type="bodySm" text={titleWithBrand(line.title, brandInfo?.brand)} style={$item.wholeWidth} />
          <View style={$item.prices}>
            <Text
              type={originalPrice ? 'bodySm' : 'bodySmSemiBold'}
              secondary={!!originalPrice}
              strikethrough={!!originalPrice}
              {...(originalPrice && readAsFormer(currency(originalPrice)))}
              text={currency(originalPrice ?? price ?? 0)}
            />
            {originalPrice && price && <Text type="bodySmSemiBold" accent text={currency(price)} />}
          </View>
          {isPreLoved(line) && <PreLovedTag />}
          {line.isFinalSale && (
            <Text type="captionMedium" tx="myOrderDetails.noReturns" style={$item.warning} />
          )}
          <View style={$item.wholeWidth}>
            {variant?.title ? <Text type="bodySm" secondary text={variant.title} /> : null}
            <Text type="bodySm" secondary tx="common.quantityAbbrv" txOptions={{ quantity }} />
          </View>
        </View>
      </View>
    </View>
  )
}
