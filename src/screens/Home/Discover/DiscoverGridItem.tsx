import { memo } from 'react'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { MissingImage } from '@/features/product/tile/MissingImage'
import { ProductImage } from '@/features/product/tile/ProductImage'
import { translate } from '@/i18n'
import type { ProductRecord } from '@/types'
import { currency } from '@/utils/money'
import { DiscoverHelpTooltip } from './DiscoverHelpTooltip'
import { $discoverFeed } from './styles'

export type TileProps = {
  handleProductTap: (productId: string) => unknown
  showPrice?: boolean
  showTooltip?: boolean
}

type Props = TileProps & { product: ProductRecord; width: number; height: number }

export const DiscoverGridItem = memo(function DiscoverGridItem({
  product,
  width,
  height,
  handleProductTap,
  showPrice,
  showTooltip,
}: Props) {
  const image = product.images?.[0]
  const price = showPrice ? currency(product.price) : ''
  const size = { width, height }
  return (
    <Touchable
      activeOpacity={0.8}
      accessibilityLabel={translate('a11y.product.openProduct', { title: product.title })}
      onPress={() => handleProductTap(product.id)}
      style={$discoverFeed.tile}
    >
      {image ? (
        <ProductImage product={product} source={image} containerStyle={size} />
      ) : (
        <MissingImage style={size} />
      )}
      {price !== '' && <Text type="captionMedium" text={price} style={$discoverFeed.price} />}
      {showTooltip && <DiscoverHelpTooltip />}
    </Touchable>
  )
})
