import { StyleSheet } from 'react-native'
import { colors, spacing } from '@/theme'

const block = { marginHorizontal: spacing.medium, marginBottom: spacing.medium }

export const $notificationSettings = StyleSheet.create({
  content: { paddingBottom: spacing.extraSmall },
  subtitle: { ...block, marginTop: spacing.medium },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.medium,
    minHeight: 47,
    paddingHorizontal: spacing.medium,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  title: { flexShrink: 1 },
  // Two lines high, also where it takes one
  description: { ...block, minHeight: 40, marginTop: spacing.extraSmall },
  block,
  notice: {
    ...block,
    alignItems: 'flex-start',
    gap: spacing.extraSmall,
    padding: spacing.medium,
    borderRadius: 4,
    backgroundColor: colors.systemBackgroundErrorSoft,
  },
  refresh: { flexDirection: 'row', alignItems: 'center', gap: spacing.tiny },
  refreshIcon: { width: 16 },
  failure: { flexGrow: 0, minHeight: 333, paddingBottom: 0 },
})
