import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native'
import { useAppSize } from '@/platform/appSize'
import { markInside } from '@/platform/focus'
import { prefetchPhoto } from '@/platform/photo'
import { spacing } from '@/theme/layout'
import type { ImageRef, ProductRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { PeekingPage } from './PeekingPage'
import { PIPImage } from './PIPImage'
import { $pipItem } from './styles'

type Props = {
  product: ProductRecord
  images: ImageRef[]
  /** Called when the shopper has swiped to another picture. */
  onImageChange: (image?: ImageRef) => void
  /** Lets the second picture look out for a moment, to tell that there are more. */
  peeks?: boolean
  /** Has the second picture at hand when the first finger comes. */
  loadsAhead?: boolean
}

/**
 * The pictures of a tile, to be swiped. Those behind the first one are loaded when a finger comes. A screen reader would
 * turn them all before it went on: for it, and for keys, there is only the tile.
 */
export function ImagePager({ product, images, onImageChange, peeks, loadsAhead }: Props) {
  const window = useAppSize()
  // Most tiles stand in two columns: their first drawing is then the final one.
  const [width, setWidth] = useState(window.width / 2 - spacing.medium - spacing.tiny)
  const list = useRef<ComponentRef<typeof ScrollView>>(null)
  const [isUsed, setIsUsed] = useState(false)

  const [first, second] = images
  useEffect(() => {
    if (!loadsAhead) return
    for (const uri of [first?.uri, second?.uri]) if (uri) prefetchPhoto(uri).catch(reportError)
  }, [loadsAhead, first?.uri, second?.uri])

  // Lists use their tiles again for other products.
  const reset = useEffectEvent(() => {
    if (!isUsed) return
    list.current?.scrollTo({ x: 0, animated: false })
    setIsUsed(false)
    onImageChange()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each product begins with its first picture
  useEffect(() => reset(), [product.id])

  const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset
    if (x > 0) setIsUsed(true)
    onImageChange(images[Math.round(x / width)])
  }
  const drawn = isUsed ? images.length : peeks ? 2 : 1
  const pages = images
    .slice(0, drawn)
    .map((image, index) => <PIPImage key={index} product={product} selectedImage={image} style={{ width }} />)
  return (
    <ScrollView
      ref={list}
      horizontal
      pagingEnabled
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      tabIndex={-1}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onTouchStart={() => setIsUsed(true)}
      onScroll={scroll}
      style={[$pipItem.pictures, markInside.content]}
    >
      {peeks
        ? pages.map((page) => (
            <PeekingPage key={page.key} width={width}>
              {page}
            </PeekingPage>
          ))
        : pages}
      {drawn < images.length && <View style={{ width: width * (images.length - drawn) }} />}
    </ScrollView>
  )
}
