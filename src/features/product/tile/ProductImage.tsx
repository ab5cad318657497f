/*
 * Shows a product's photo in a clipping container, with a tinted shade over it. How the photo fits
 * comes from the caller, or else from the product's vendor and category. Without an address there
 * is no photo, but container and shade are still drawn.
 */
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Photo, type PhotoProps } from '@/platform/photo'
import { useVendorCms } from '@/services/dato/sizedQueries'
import { colors } from '@/theme/colors'
import type { ImageRef, ProductRecord } from '@/types'

type ResizeMode = PhotoProps['contentFit']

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
  onLoad?: () => void
}

/** Wide goods are shown whole. */
function useProductImageResizeMode(product: Props['product']): ResizeMode {
  const { value: vendor } = useVendorCms(product?.vendorId)
  // Either sign is enough: the vendor's setting or the category. The category is lowercased first,
  // so its spelling in capitals does not matter.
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
  onLoad,
}: Props) {
  // The hook runs even when the caller passes a resizeMode, since hooks may not be called
  // conditionally; the caller's value then wins.
  const ownResizeMode = useProductImageResizeMode(product)
  return (
    <View style={[$productImage.container, containerStyle]}>
      {source?.uri ? (
        <Photo
          uri={source.uri}
          alt={source.alt}
          contentFit={resizeMode ?? ownResizeMode}
          fadeDuration={sourceAnimationDuration}
          onLoad={onLoad}
          style={style}
        />
      ) : null}
      {shade && <View style={[$productImage.shade, shadeStyle]} />}
    </View>
  )
}

/**
 * The shade is drawn after the photo and so lies over it, and it lets touches through.
 */
const $productImage = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundColor: colors.productImageOverlay,
    pointerEvents: 'none',
  },
})
