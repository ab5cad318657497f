import { memo, useId, useRef } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { markInside } from '@/platform/focus'
import { Glyph } from '@/platform/photo'
import { iconRegistry } from '@/theme/generated/pictures'
import { typography } from '@/theme/typography'
import type { ImageRef, ImageSearchQuery, ProductRecord } from '@/types'
import { photoUriToBase64 } from '@/utils/imageSize'
import { allProductImages } from '@/utils/products'
import { FindSimilarButton } from './FindSimilarButton'
import { ImagePager } from './ImagePager'
import { PIPImage } from './PIPImage'
import { PIPStatusTag } from './PIPStatusTag'
import { ProductHeart } from './ProductHeart'
import { type InformationProps, ProductInformation } from './ProductInformation'
import { preselectedColorVariant } from './preselectedColorVariant'
import { $pipItem, kFindSimilarButtonHeight } from './styles'
import { useTileHints } from './useTileHints'

export type PIPItemProps = InformationProps & {
  /** The place in its list; the first tile plays the hints. */
  index?: number
  /** Lets the shopper swipe through all pictures. */
  allowImageScroll?: boolean
  /** A hex color or the name of one: the pictures of that variant lead. */
  selectedColor?: string
  onPress?: (product: ProductRecord) => unknown
  /** Takes the picture that is shown; without it there is no button for similar products. */
  onFindSimilar?: (query: Promise<ImageSearchQuery>) => unknown
  hideFavoriteIndicator?: boolean
  style?: StyleProp<ViewStyle>
}

/** The tile of a product in listings, grids and carousels: one button, and beside it those for other things. */
export const PIPItem = memo(function PIPItem({
  product,
  index,
  allowImageScroll,
  selectedColor,
  onPress,
  onFindSimilar,
  hideFavoriteIndicator,
  style,
  ...information
}: PIPItemProps) {
  const variant = preselectedColorVariant(product.variants, selectedColor)
  const images = allProductImages(variant?.images, product.images)
  const shownImage = useRef<ImageRef>(undefined)
  // Whatever opens next shows the product as it was seen here.
  const shownProduct = variant ? { ...product, images } : product
  const canSwipe = Boolean(allowImageScroll && images.length > 1)
  const { peeks, ...hint } = useTileHints(index === 0, canSwipe)
  const informationId = useId()

  const findSimilar = () => {
    // Lists use their tiles again: what was shown last may be another product's.
    const { uri } = images.find((image) => image === shownImage.current) ?? images[0]!
    onFindSimilar?.(pictureQuery(uri))
  }

  return (
    <View style={[$pipItem.container, style]}>
      <Touchable
        accessibilityLabel={translate('a11y.product.openProduct', { title: product.title })}
        // A browser reads out no words within a button but its name and what describes it.
        aria-describedby={informationId}
        onPress={() => onPress?.(shownProduct)}
        style={markInside.control}
      >
        {canSwipe ? (
          <ImagePager
            product={product}
            images={images}
            onImageChange={(image) => {
              shownImage.current = image
            }}
            peeks={peeks}
            loadsAhead={index === 0}
          />
        ) : (
          <PIPImage product={product} selectedImage={images[0]} />
        )}
        <PIPStatusTag product={product} />
        {product.brandInfo?.isLuxe && <Glyph picture={iconRegistry.luxeTag} style={$pipItem.luxeTag} />}
        <ProductInformation id={informationId} product={product} {...information} />
      </Touchable>
      {!hideFavoriteIndicator && <ProductHeart product={product} />}
      {onFindSimilar && images.length > 0 && (
        <FindSimilarButton
          {...hint}
          icon={iconRegistry.searchLensSmall}
          diameter={kFindSimilarButtonHeight}
          padding={6}
          textWidthOpen={104}
          textStyle={typography.captionSm}
          iconStyle={$pipItem.findSimilarIcon}
          containerStyle={$pipItem.findSimilar}
          onPress={findSimilar}
        />
      )}
    </View>
  )
})

const pictureQuery = async (uri: string): Promise<ImageSearchQuery> => ({
  base64Image: await photoUriToBase64(uri, 100),
  imagePreview: { uri },
})
