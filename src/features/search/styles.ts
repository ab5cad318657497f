import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

const separator = { borderBottomWidth: 1, borderBottomColor: colors.separatorPrimary }

export const $search = StyleSheet.create({
  methodRow: {
    ...separator,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    minHeight: 54,
    marginHorizontal: spacing.medium,
  },
  block: { paddingTop: 20, marginHorizontal: spacing.medium },
  separator: { ...separator, height: spacing.small, marginHorizontal: spacing.medium },
  label: { marginBottom: 6 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: 14 },
  icon: { width: 16, height: 16 },
  title: { flexShrink: 1 },
  brand: { flexShrink: 1, letterSpacing: 0.5 },
  historyHeader: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  historyItem: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 48 },
  historyTitle: { flexShrink: 1 },
  thumbnail: { width: 24, height: 24, borderRadius: 12 },
  callout: { alignItems: 'center', gap: spacing.medium, padding: spacing.large },
  calloutText: { maxWidth: 295 },
})
