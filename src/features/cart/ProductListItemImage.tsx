import { memo } from 'react'
import { View } from 'react-native'
import { Icon } from '@/components/Icon'
import { MissingImage, ProductImage } from '@/features/product/tile'
import type { ProductRecord, VariantRecord } from '@/types'
import { $productListItem } from './styles'

type Props = { isLuxe?: boolean; product?: ProductRecord; variant?: Pick<VariantRecord, 'images'> }

/** The variant as it was chosen, else the product's own first picture. */
export const ProductListItemImage = memo(function ProductListItemImage({ isLuxe, product, variant }: Props) {
  const picture = [...(variant?.images ?? []), ...(product?.images ?? [])].find(({ uri }) => uri)
  if (!picture) return <MissingImage style={$productListItem.image} />
  return (
    <View>
      <ProductImage
        product={product}
        source={picture}
        sourceAnimationDuration={10}
        containerStyle={$productListItem.image}
      />
      {isLuxe && (
        <Icon icon="luxeTag" containerStyle={$productListItem.luxeTag} style={$productListItem.luxeTagIcon} />
      )}
    </View>
  )
})
