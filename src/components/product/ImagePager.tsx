import { useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  useWindowDimensions,
} from 'react-native'
import { spacing } from '@/theme/layout'
import type { ImageRef, ProductRecord } from '@/types'
import { PeekingPage } from './PeekingPage'
import { PIPImage } from './PIPImage'
import { $pipItem } from './styles'

type Props = {
  product: ProductRecord
  images: ImageRef[]
  onPress?: (product: ProductRecord) => unknown
  /** Called when the shopper has swiped to another picture. */
  onImageChange: (image?: ImageRef) => void
  /** Lets the second picture look out for a moment, to tell that there are more. */
  peeks?: boolean
}

/** The pictures of a tile, to be swiped. Those behind the second one are loaded when the first swipe begins. */
export function ImagePager({ product, images, onPress, onImageChange, peeks }: Props) {
  const window = useWindowDimensions()
  // Most tiles stand in two columns: their first drawing is then the final one.
  const [width, setWidth] = useState(window.width / 2 - spacing.medium - spacing.tiny)
  const [isUsed, setIsUsed] = useState(false)

  const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    setIsUsed(true)
    onImageChange(images[Math.round(nativeEvent.contentOffset.x / width)])
  }
  return (
    <ScrollView
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onScroll={scroll}
      style={$pipItem.pictures}
    >
      {images.slice(0, isUsed ? undefined : 2).map((image, index) => {
        const page = (
          <PIPImage
            key={`${index}-${image.uri}`}
            product={product}
            selectedImage={image}
            onPress={onPress}
            imageContainerStyle={{ width }}
          />
        )
        return peeks ? (
          <PeekingPage key={page.key} width={width}>
            {page}
          </PeekingPage>
        ) : (
          page
        )
      })}
    </ScrollView>
  )
}
