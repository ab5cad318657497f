import { StyleSheet } from 'react-native'
import { spacing } from '@/theme/layout'

export const kFindSimilarTextWidthClosed = 44
export const kFindSimilarTextWidthOpen = 135

/** A part of the next picture looks in. */
export const kPicturesPerPage = 1.2
export const kPictureGap = spacing.tiny
/** Width to height, as the shop takes its pictures */
export const kPictureAspect = 4 / 5

export const $pdpCarousel = StyleSheet.create({
  // Its heart hangs over the lower edge, above what comes next.
  container: { height: 420, zIndex: 1 },
  fill: { flex: 1 },
  picture: { width: '100%', height: '100%' },
  preview: { position: 'absolute', width: '100%', height: '100%' },
  luxeTag: { position: 'absolute', bottom: spacing.medium, left: spacing.medium, pointerEvents: 'none' },
  luxeTagPicture: { width: 51, height: 21 },
  findSimilar: { position: 'absolute', right: spacing.medium, bottom: 38 },
  findSimilarPicture: { width: 20, height: 20 },
  favorite: {
    position: 'absolute',
    right: spacing.medium,
    bottom: -22,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.14)',
  },
})

/** The height that the pictures of a product take. */
export const pictureHeight = (isLuxe?: boolean) => (isLuxe ? 500 : $pdpCarousel.container.height)
