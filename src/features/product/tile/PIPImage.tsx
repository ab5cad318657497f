/*
 * Chooses between the product's photo and the placeholder. Both get the same styles, so a tile
 * keeps its measures whether or not there is a picture.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { markInside } from '@/platform/focus'
import type { ImageRef, ProductRecord } from '@/types'
import { MissingImage } from './MissingImage'
import { ProductImage } from './ProductImage'
import { $pipItem } from './styles'

type Props = { product: ProductRecord; selectedImage?: ImageRef; style?: StyleProp<ViewStyle> }

/** One picture of a product tile. */
export function PIPImage({ product, selectedImage, style }: Props) {
  // Order matters: the caller's style comes last and wins over the tile's own.
  const $picture = [$pipItem.picture, markInside.content, style]
  if (!selectedImage) return <MissingImage style={$picture} />
  return (
    <ProductImage
      product={product}
      source={selectedImage}
      sourceAnimationDuration={75}
      containerStyle={$picture}
    />
  )
}
