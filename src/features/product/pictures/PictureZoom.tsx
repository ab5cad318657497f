/*
 * Shows a product's pictures in a modal, one per page. Pages holds two states that tie the parts
 * together: the page in view decides which ZoomImage is active, and a zoom reported by an image
 * turns off swiping, so that a drag moves the picture and not the page. Arrow keys turn pages
 * through the controller that the carousel hands over.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Modal, StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { MultiCarousel } from '@/components/MultiCarousel'
import { PageIndicator } from '@/components/PageIndicator'
import { TopBar } from '@/components/TopBar'
import { translate } from '@/i18n'
import { useAppSize, useModalKey } from '@/platform/appSize'
import { useCloseOnBack } from '@/platform/hardwareBack'
import { listenToZoomInput } from '@/platform/zoomInput'
import { colors } from '@/theme/colors'
import type { ImageRef } from '@/types'
import { uniqBy } from '@/utils/lists'
import { $bars } from './PageIndicatorBars'
import { useCarouselController } from './useCarouselController'
import { ZoomImage } from './ZoomImage'

type Props = {
  images: readonly ImageRef[]
  /** Comes first */
  pressedImage: ImageRef
  onClose: () => void
}

const kBarHeight = 54

/** All pictures of a product, each as large as the screen. */
export const PictureZoom = (props: Props) => (
  <Modal
    key={useModalKey()}
    visible
    aria-label={translate('a11y.product.pictures')}
    animationType="none"
    statusBarTranslucent
    navigationBarTranslucent
    onRequestClose={props.onClose}
  >
    <GestureHandlerRootView style={$pictureZoom.container}>
      <Pages {...props} />
    </GestureHandlerRootView>
  </Modal>
)

function Pages({ images, pressedImage, onClose }: Props) {
  const window = useAppSize()
  const { top: inset } = useSafeAreaInsets()
  // Starts at 0 because pressedImage is put at the head of the carousel's data.
  const [page, setPage] = useState(0)
  const [isZoomed, setIsZoomed] = useState(false)
  const [carousel, setCarousel] = useCarouselController()
  // With an inset of 47 this is 101: the bar takes that much, and each picture gets the rest of
  // the window's height. ZoomImage needs the same number to turn wheel positions in the window
  // into positions in its frame.
  const top = inset + kBarHeight
  useCloseOnBack(true, onClose)

  // Does nothing until the carousel has handed over its controller. Arrows work on a zoomed
  // picture too: once it is no longer active it goes back to whole, which allows swiping again.
  const turnPage = useEffectEvent((key: string) => {
    if (key === 'ArrowRight') carousel.current?.goToNext()
    if (key === 'ArrowLeft') carousel.current?.goToPrev()
  })
  // Subscribes once for the life of the modal; the function returned by the listener call is the
  // effect's cleanup.
  useEffect(() => listenToZoomInput({ onKey: (key) => turnPage(key) }), [])

  return (
    <>
      <View style={[$pictureZoom.bar, { height: top, paddingTop: inset }]}>
        <TopBar onPressLeftIcon={onClose} />
      </View>
      <MultiCarousel
        tabIndex={0}
        data={uniqBy([pressedImage, ...images], 'uri')}
        keyExtractor={({ uri }) => uri}
        itemsPerPage={1}
        swipeEnabled={!isZoomed}
        removeClippedSubviews={false}
        carouselController={setCarousel}
        onSlideChange={({ nextIndex }) => setPage(nextIndex)}
        renderItem={({ item, index }) => (
          <ZoomImage
            source={item}
            width={window.width}
            height={window.height - top}
            top={top}
            isActive={index === page}
            onZoomChange={setIsZoomed}
          />
        )}
        PageIndicatorComponent={PageIndicator}
        dotStyle={$bars.bar}
        dotActiveStyle={$bars.active}
        pageIndicatorStyle={$pictureZoom.indicator}
      />
    </>
  )
}

const $pictureZoom = StyleSheet.create({
  container: { flex: 1, backgroundColor: colors.systemBackgroundPrimary },
  bar: { zIndex: 1, backgroundColor: colors.systemBackgroundPrimary },
  indicator: { position: 'absolute', bottom: 65, pointerEvents: 'none' },
})
