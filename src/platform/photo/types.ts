import type { ComponentRef, ReactNode } from 'react'
import type { ImageRequireSource, ImageStyle, StyleProp, View } from 'react-native'

export type PhotoProps = {
  uri: string
  alt?: string
  contentFit?: 'cover' | 'contain' | 'fill' | 'none' | 'scale-down'
  /** Milliseconds in which the photo comes into view once it is loaded; 100 unless told otherwise */
  fadeDuration?: number
  onLoad?: () => void
  onError?: () => void
  style?: StyleProp<ImageStyle>
}

/** A remote photo, which is kept after its first use. It fills its container; another address never shows the old photo. */
export type Photo = (props: PhotoProps) => ReactNode

/** One of the app's own small pictures, for tiles that are drawn by the hundred. Its size comes from the style. */
export type Glyph = (props: { picture: ImageRequireSource; style: StyleProp<ImageStyle> }) => ReactNode

/** Fetches a photo before it is shown. Resolves when it has come or failed. */
export type PrefetchPhoto = (uri: string) => Promise<unknown>

/** Tells when a view comes into view that was out of it. Answers how to stop that. */
export type WatchSight = (view: ComponentRef<typeof View>, onSight: () => void) => () => void
