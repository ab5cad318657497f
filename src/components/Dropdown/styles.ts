/*
 * Styles the dropdown's field, its open list and the error row beneath. Field and list spread the
 * same box, so a change to it reaches both.
 */
import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { typography } from '@/theme/typography'

/**
 * The const assertion keeps '100%' a literal type; widened to string it would not fit a style's
 * width.
 */
const box = {
  width: '100%',
  borderWidth: 1,
  borderColor: colors.fieldActiveStroke,
  borderRadius: 4,
  backgroundColor: colors.systemBackgroundPrimary,
} as const

export const $dropdown = StyleSheet.create({
  container: {
    ...box,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: spacing.small,
    paddingRight: spacing.medium,
  },
  label: { ...typography.body, flexShrink: 1, color: colors.textSecondary },
  errorContainer: {
    flexDirection: 'row',
    marginBottom: -4,
    paddingLeft: spacing.medium,
    paddingVertical: spacing.extraSmall,
  },
  errorMessage: { marginRight: 20 },
  listContainer: { ...box, marginTop: 6 },
  option: { padding: spacing.medium },
})
