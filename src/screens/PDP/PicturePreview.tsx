import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { ProductImage } from '@/components/product'
import { kPictureGap, kPicturesPerPage, pictureHeight } from '@/components/productPictures'
import type { SeenProduct } from '@/store/seenProduct'
import { colors } from '@/theme'

/** The first picture at the place that it will have among all of them. */
export function PicturePreview({ product }: { product: SeenProduct }) {
  const window = useWindowDimensions()
  const isLuxe = product.brandInfo?.isLuxe
  const width = isLuxe ? window.width : window.width / kPicturesPerPage - kPictureGap
  return (
    <View style={[$picturePreview.container, { height: pictureHeight(isLuxe) }]}>
      <ProductImage
        product={product}
        source={product.images?.[0]}
        containerStyle={[$picturePreview.picture, { width }]}
      />
      <View style={$picturePreview.next} />
    </View>
  )
}

const $picturePreview = StyleSheet.create({
  container: { flexDirection: 'row', gap: kPictureGap, overflow: 'hidden' },
  picture: { height: '100%' },
  next: { flex: 1, backgroundColor: colors.productImageOverlay },
})
