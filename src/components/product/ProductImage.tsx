import { Image } from 'expo-image'
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useVendorCms } from '@/services/dato/sizedQueries'
import { colors } from '@/theme/colors'
import type { ImageRef, ProductRecord } from '@/types'

type ResizeMode = 'cover' | 'contain' | 'fill' | 'none' | 'scale-down'

type Props = {
  product?: Pick<ProductRecord, 'vendorId' | 'primaryCategoryId'>
  source?: Pick<ImageRef, 'uri' | 'alt'>
  containerStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ImageStyle>
  /** Sets white goods off from the white page. */
  shade?: boolean
  shadeStyle?: StyleProp<ViewStyle>
  /** Milliseconds in which the picture fades in */
  sourceAnimationDuration?: number
  resizeMode?: ResizeMode
}

/** Wide goods are shown whole. */
function useProductImageResizeMode(product: Props['product']): ResizeMode {
  const { value: vendor } = useVendorCms(product?.vendorId)
  const isWide =
    vendor?.displayWideImage || product?.primaryCategoryId?.toLowerCase().includes('sunglasses-eyewear')
  return isWide ? 'contain' : 'cover'
}

/** The photo of a product, filling its container. */
export function ProductImage({
  product,
  source,
  containerStyle,
  style,
  shade = true,
  shadeStyle,
  sourceAnimationDuration,
  resizeMode,
}: Props) {
  const ownResizeMode = useProductImageResizeMode(product)
  return (
    <View style={[$productImage.container, containerStyle]}>
      {source?.uri ? (
        <Image
          source={source.uri}
          alt={source.alt}
          contentFit={resizeMode ?? ownResizeMode}
          transition={sourceAnimationDuration}
          style={[$productImage.image, style]}
        />
      ) : null}
      {shade && <View style={[$productImage.shade, shadeStyle]} />}
    </View>
  )
}

const $productImage = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  image: { width: '100%', height: '100%' },
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundColor: colors.productImageOverlay,
    pointerEvents: 'none',
  },
})
