import type { StyleProp, ViewStyle } from 'react-native'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { markInside } from '@/platform/focus'
import type { ImageRef, ProductRecord } from '@/types'
import { ProductImage } from './ProductImage'
import { $pipItem } from './styles'

type Props = {
  product: ProductRecord
  selectedImage?: ImageRef
  onPress?: (product: ProductRecord) => unknown
  containerStyle?: StyleProp<ViewStyle>
  imageContainerStyle?: StyleProp<ViewStyle>
  /** One more picture behind the first: a screen reader and the keyboard meet the product only once. */
  isFurther?: boolean
}

/** One picture of a product tile. */
export function PIPImage({
  product,
  selectedImage,
  onPress,
  containerStyle,
  imageContainerStyle,
  isFurther,
}: Props) {
  if (!selectedImage?.uri) return null
  return (
    <Touchable
      aria-hidden={isFurther}
      focusable={!isFurther}
      accessibilityLabel={translate('a11y.product.openProduct', { title: product.title })}
      onPress={() => onPress?.(product)}
      style={[markInside.control, containerStyle]}
    >
      <ProductImage
        product={product}
        source={selectedImage}
        sourceAnimationDuration={75}
        containerStyle={[$pipItem.picture, markInside.content, imageContainerStyle]}
      />
    </Touchable>
  )
}
