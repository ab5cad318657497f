import { StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { Photo } from '@/platform/photo'
import type { ImageRef } from '@/types'
import { useZoom } from './useZoom'

type Props = Parameters<typeof useZoom>[0] & { source: ImageRef }

/** A picture to look at closely: it is never drawn larger than it is until fingers, wheel or keys ask for it. */
export function ZoomImage({ source, ...settings }: Props) {
  const { gesture, isZoomed, $zoom } = useZoom(settings)
  const { width, height } = settings
  return (
    // A browser turns the pages by itself while the picture is shown whole.
    <GestureDetector gesture={gesture} touchAction={isZoomed ? 'none' : 'pan-x'}>
      <View style={[$zoomImage.frame, { width, height }]}>
        <Animated.View style={[StyleSheet.absoluteFill, $zoom]}>
          <Photo uri={source.uri} alt={source.alt} contentFit="scale-down" />
        </Animated.View>
      </View>
    </GestureDetector>
  )
}

const $zoomImage = StyleSheet.create({
  frame: { overflow: 'hidden' },
})
