/*
 * Holds the looks shared by a single pill and the selector, where `selected` is laid over `pill`
 * to change two colours and `pillInRow` adds gaps only within the selector.
 */
import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const $pillSelector = StyleSheet.create({
  pills: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: spacing.medium },
  pillInRow: { marginRight: spacing.extraSmall, marginBottom: spacing.medium },
  pill: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacing.medium,
    paddingVertical: 7,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.bordersPrimary,
  },
  selected: { backgroundColor: colors.buttonBackground, borderColor: colors.bordersActive },
})
