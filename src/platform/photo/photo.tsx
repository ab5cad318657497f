import { Image } from 'expo-image'
import type { Photo as PhotoComponent } from './types'

export const Photo: PhotoComponent = ({ uri, alt, contentFit, fadeDuration, onLoad, style }) => (
  <Image
    source={uri}
    recyclingKey={uri}
    alt={alt}
    contentFit={contentFit}
    transition={fadeDuration}
    onLoad={onLoad}
    style={[$photo, style]}
  />
)

const $photo = { width: '100%', height: '100%' } as const
