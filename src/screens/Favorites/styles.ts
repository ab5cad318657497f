import { StyleSheet } from 'react-native'
import { colors, spacing } from '@/theme'

export const $favorites = StyleSheet.create({
  separator: { height: 1, backgroundColor: colors.separatorPrimary },
  rowFailure: { marginHorizontal: spacing.medium, marginBottom: spacing.medium },
  unavailable: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: spacing.extraSmall,
  },
  error: { color: colors.textError },
  brands: { paddingTop: spacing.large },
  brandGhost: { justifyContent: 'center', paddingHorizontal: spacing.medium },
  emptyButton: { width: 200 },
})
