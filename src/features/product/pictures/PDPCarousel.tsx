import { Image as ImageCache } from 'expo-image'
import { use, useEffect, useRef, useState } from 'react'
import { Image, Pressable, View } from 'react-native'
import { MultiCarousel } from '@/components/MultiCarousel'
import { ScreenVisibleView } from '@/components/ScreenVisible'
import { translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { controls } from '@/platform/controls'
import { ProductOptionsContext } from '@/store/productOptions'
import { iconRegistry } from '@/theme/generated/pictures'
import { FavoriteSourceLocation, type ImageRef, type ProductRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { MissingImage } from '../tile/MissingImage'
import { ProductImage } from '../tile/ProductImage'
import { FindSimilarPicture } from './FindSimilarPicture'
import { findVariantPage } from './findVariantPage'
import { PageIndicatorBars } from './PageIndicatorBars'
import { PDPCarouselGhost } from './PDPCarouselGhost'
import { PictureZoom } from './PictureZoom'
import { ProductViewHeart } from './ProductViewHeart'
import { $pdpCarousel, kPictureAspect, kPictureGap, kPicturesPerPage, pictureHeight } from './styles'
import { useCarouselController } from './useCarouselController'

type Props = {
  product: ProductRecord
  /** Whether the way to the chosen variant's picture is seen. */
  animated?: boolean
  showFindSimilar?: boolean
  showFavorite?: boolean
  resizeMode?: 'contain' | 'cover'
  /** Stands in for the first picture until that is loaded. */
  preview?: ImageRef
  onPreviewLoad?: () => void
  height?: number
}

/** The pictures of a product view. They follow the chosen variant, and open to be looked at closely. */
export function PDPCarousel({
  product,
  animated = true,
  showFindSimilar,
  showFavorite,
  resizeMode,
  preview,
  onPreviewLoad,
  height = pictureHeight(product.brandInfo?.isLuxe),
}: Props) {
  const { images, brandInfo } = product
  const isLuxe = brandInfo?.isLuxe
  const isWhole = resizeMode === 'contain'
  const isSinglePage = images.length === 1 || (isLuxe && !isWhole)
  const wholePicturesPerPage = useWholePicturesPerPage(height)
  const picturesPerPage = isWhole ? wholePicturesPerPage : kPicturesPerPage
  const slide = useRef(0)
  const [pressedImage, setPressedImage] = useState<ImageRef>()
  const [setCarousel, setIsReady] = useVariantPicture(product, animated)

  useEffect(() => {
    ImageCache.prefetch(images.map(({ uri }) => uri)).catch(reportError)
  }, [images])

  return (
    <View style={[$pdpCarousel.container, { height }]}>
      <ScreenVisibleView
        style={$pdpCarousel.fill}
        GhostComponent={() => <PDPCarouselGhost height={pictureHeight(isLuxe)} />}
      >
        {images.length === 0 ? (
          <MissingImage style={$pdpCarousel.fill} />
        ) : (
          <MultiCarousel
            data={images}
            keyExtractor={({ uri }, index) => `${index}-${uri}`}
            itemsPerPage={isSinglePage ? 1 : picturesPerPage}
            itemStyle={!isSinglePage && { paddingRight: kPictureGap }}
            carouselController={setCarousel}
            setIsReadyToScroll={setIsReady}
            onSlideChange={({ nextIndex }) => {
              slide.current = nextIndex
            }}
            PageIndicatorComponent={isLuxe && !isWhole ? PageIndicatorBars : undefined}
            style={$pdpCarousel.fill}
            renderItem={({ item, index }) => (
              <Pressable
                accessibilityRole={controls.imageButtonRole}
                accessibilityLabel={translate('a11y.product.imageZoom')}
                onPress={() => setPressedImage(item)}
                style={{ height }}
              >
                {index === 0 && preview && (
                  <ProductImage
                    product={product}
                    source={preview}
                    onLoad={onPreviewLoad}
                    // Takes the place of the same picture below the page.
                    sourceAnimationDuration={0}
                    shade={false}
                    resizeMode={resizeMode}
                    containerStyle={$pdpCarousel.preview}
                  />
                )}
                <ProductImage
                  product={product}
                  source={item}
                  resizeMode={resizeMode}
                  containerStyle={$pdpCarousel.picture}
                />
              </Pressable>
            )}
          />
        )}
        {isLuxe && (
          <View style={$pdpCarousel.luxeTag}>
            <Image source={iconRegistry.luxeTag} style={$pdpCarousel.luxeTagPicture} />
          </View>
        )}
        {showFindSimilar && images.length > 0 && (
          <FindSimilarPicture getPicture={() => images[slide.current]} />
        )}
      </ScreenVisibleView>
      {showFavorite && (
        <ProductViewHeart
          product={product}
          location={FavoriteSourceLocation.PDP}
          containerStyle={$pdpCarousel.favorite}
        />
      )}
      {pressedImage && (
        <PictureZoom images={images} pressedImage={pressedImage} onClose={() => setPressedImage(undefined)} />
      )}
    </View>
  )
}

/** Whole pictures stand side by side, each as wide as it is drawn; below two, so that a swipe turns one of them. */
function useWholePicturesPerPage(height: number) {
  const { width } = useAppSize()
  return Math.min(1.99, width / (height * kPictureAspect + kPictureGap))
}

/** Brings the picture of the chosen variant into view, now and after each choice. */
function useVariantPicture(product: ProductRecord, animated: boolean) {
  const { selectedVariant } = use(ProductOptionsContext)
  const [carousel, setCarousel] = useCarouselController()
  const [isReady, setIsReady] = useState(false)
  useEffect(() => {
    if (isReady) carousel.current?.goTo(findVariantPage(product, selectedVariant), { animated })
  }, [isReady, product, selectedVariant, animated, carousel])
  return [setCarousel, setIsReady] as const
}
