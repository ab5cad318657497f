/*
 * Styles the carousel's frames and arrows, both arrows building on one shared position and one
 * chevron.
 */
import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

/**
 * `top` puts the upper edge at half the height; the negative margin lifts it by 15.
 */
const arrow = { position: 'absolute', top: '50%', marginTop: -15, padding: 10, zIndex: 1 } as const
/**
 * The top border and one side border form a corner, which a turn of 45 degrees makes point left or
 * right.
 */
const chevron = { width: 25, height: 25, borderColor: colors.textPrimary, borderTopWidth: 2 }

export const $multiCarousel = StyleSheet.create({
  container: { overflow: 'hidden' },
  containerSingleItem: { alignItems: 'center' },
  contentContainer: { paddingHorizontal: spacing.small },
  carouselItemContainer: { marginHorizontal: spacing.tiny },
  dotStyle: {
    width: 20,
    height: 2,
    marginHorizontal: spacing.micro,
    backgroundColor: colors.dotsSecondary,
  },
  dotActiveStyle: { backgroundColor: colors.dotsPrimary },
  pageIndicatorStyle: { marginTop: spacing.small },
  goToPrev: { ...arrow, left: 0 },
  goToNext: { ...arrow, right: 0 },
  buttonPrevIcon: { ...chevron, borderLeftWidth: 2, transform: [{ rotate: '-45deg' }] },
  buttonNextIcon: { ...chevron, borderRightWidth: 2, transform: [{ rotate: '45deg' }] },
})
