import { PixelRatio } from 'react-native'
import type { ImageArgs } from '@/types'

/** Large enough for a picture as wide as a phone. */
export const defaultProductImageArgs: ImageArgs = { maxWidth: 430, maxHeight: 645 }

/** Asks the service for pictures that are as large as they will be drawn, in the device's pixels. */
export const imageTransform = ({ maxWidth, maxHeight }: ImageArgs) => ({
  maxWidth: maxWidth && Math.ceil(maxWidth),
  maxHeight: maxHeight && Math.ceil(maxHeight),
  scale: Math.min(3, Math.max(1, Math.ceil(PixelRatio.get()))),
})
