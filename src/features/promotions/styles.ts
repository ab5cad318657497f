/*
 * Holds the proportions of a promotion card and the styles built on them, which the loading
 * placeholder shares so that it matches the cards.
 */
import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

/** The proportions of a card. Its size follows the app's width. */
export const kPromoWidth = 320
/**
 * With the width above this makes a ratio of 1.6: a card 352 wide is 220 high.
 */
export const kPromoHeight = 200

export const $promoCarouselCard = StyleSheet.create({
  container: {
    aspectRatio: kPromoWidth / kPromoHeight,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    backgroundColor: colors.systemBackgroundSecondary,
  },
  words: { gap: spacing.micro, padding: spacing.medium, paddingBottom: 14 },
  text: { color: colors.textButtonLabelPrimary },
})
