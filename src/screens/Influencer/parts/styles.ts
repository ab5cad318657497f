import { StyleSheet } from 'react-native'
import { colors, spacing } from '@/theme'

/** What the sections of the program have in common. */
export const $program = StyleSheet.create({
  section: {
    gap: spacing.medium,
    marginHorizontal: spacing.medium,
    paddingVertical: spacing.extraLarge,
    borderBottomWidth: 1,
    borderColor: colors.separatorPrimary,
  },
  card: { padding: spacing.medium, borderWidth: 1, borderRadius: 4, borderColor: colors.bordersPrimary },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.extraSmall },
  shrinking: { flexShrink: 1 },
  field: { marginVertical: 0 },
  failure: { paddingTop: spacing.medium, paddingBottom: spacing.medium },
})
