import { StyleSheet } from 'react-native'
import { colors, spacing } from '@/theme'

const row = {
  marginHorizontal: spacing.medium,
  paddingVertical: spacing.medium,
  borderBottomWidth: 1,
  borderBottomColor: colors.separatorPrimary,
}

export const $addressBook = StyleSheet.create({
  row: { ...row, flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  preferred: { marginTop: spacing.extraSmall, letterSpacing: 0.4 },
  failure: { marginHorizontal: spacing.medium, marginTop: spacing.medium },
  add: { padding: spacing.medium },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.extraSmall,
    minHeight: 60,
    paddingHorizontal: spacing.medium,
    backgroundColor: colors.systemBackgroundError,
  },
  bannerText: { flexShrink: 1, color: colors.textError },
  emptyButton: { width: 241 },
})

export const $addressBookGhost = StyleSheet.create({
  row: { ...row, height: 125, gap: spacing.extraSmall },
})
