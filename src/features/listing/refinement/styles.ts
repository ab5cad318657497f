import { StyleSheet } from 'react-native'
import { spacing } from '@/theme/layout'

/** Of the bar and of what stands in for it */
export const kRefinementBarHeight = 70
export const kRefinementPaddingVertical = 16

export const $refinementBar = StyleSheet.create({
  // Not as wide as the row: in a color search the color stands before the bar.
  container: { flex: 1, height: kRefinementBarHeight },
  content: {
    gap: spacing.extraSmall,
    paddingVertical: kRefinementPaddingVertical,
    paddingLeft: spacing.medium,
    paddingRight: spacing.medium,
  },
  afterColor: { paddingLeft: 0 },
})
