import { StyleSheet } from 'react-native'
import { colors, spacing } from '@/theme'

/** Sections span the page and end with a thin line. */
export const $pdp = StyleSheet.create({
  content: { flexGrow: 1 },
  last: { paddingBottom: spacing.extraLarge },
  section: { borderBottomWidth: 1, borderBottomColor: colors.separatorPrimary },
  options: { gap: spacing.large, paddingVertical: spacing.large, paddingHorizontal: spacing.medium },
  notice: { padding: spacing.medium },
})
