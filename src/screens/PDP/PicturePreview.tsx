import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { kPictureGap, kPicturesPerPage, pictureHeight } from '@/features/product/pictures'
import { ProductImage } from '@/features/product/tile'
import { useAppSize } from '@/platform/appSize'
import type { SeenProduct } from '@/store/seenProduct'
import { colors } from '@/theme'

type Props = {
  product: SeenProduct
  /** The page's own pictures lie above already, but show nothing yet. */
  isCovered: boolean
}

/** The first picture at the place that it will have among all of them. It lies below the page. */
export function PicturePreview({ product, isCovered }: Props) {
  const window = useAppSize()
  const { top } = useSafeAreaInsets()
  const isLuxe = product.brandInfo?.isLuxe
  const width = isLuxe ? window.width : window.width / kPicturesPerPage - kPictureGap
  return (
    <View style={[$picturePreview.container, { top, height: pictureHeight(isLuxe) }]}>
      <ProductImage
        product={product}
        source={product.images?.[0]}
        shade={!isCovered}
        containerStyle={[$picturePreview.picture, { width }]}
      />
      {!isCovered && <View style={$picturePreview.next} />}
    </View>
  )
}

const $picturePreview = StyleSheet.create({
  container: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    gap: kPictureGap,
    overflow: 'hidden',
  },
  picture: { height: '100%' },
  next: { flex: 1, backgroundColor: colors.productImageOverlay },
})
