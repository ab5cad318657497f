import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

// Cards take the width of their place; these give their proportions.
export const kCategoryBoxWidth = 168
export const kBrandCategoryBoxHeight = 120
export const kDesignerCategoryBoxHeight = 222
export const kBrandCardAspect = kCategoryBoxWidth / kBrandCategoryBoxHeight
export const kDesignerCardAspect = kCategoryBoxWidth / kDesignerCategoryBoxHeight
export const kCollectionCardAspect = 0.7

/** Around each card of a carousel */
export const kCategoryBoxMarginHorizontal = spacing.tiny

export const $card = StyleSheet.create({
  frame: { borderRadius: 4, overflow: 'hidden', backgroundColor: colors.productImageOverlay },
  picture: { position: 'absolute' },
  inCarousel: { margin: kCategoryBoxMarginHorizontal },
  carouselTitle: { marginTop: 15, marginHorizontal: spacing.medium, marginBottom: spacing.medium },
})
