import { StyleSheet } from 'react-native'
import { colors, spacing } from '@/theme'

const spread = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: spacing.medium,
} as const

export const $shoppingPreferences = StyleSheet.create({
  header: { marginHorizontal: spacing.medium, marginTop: spacing.medium, marginBottom: spacing.large },
  loading: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  spinner: { height: 80 },
  failure: { marginVertical: spacing.medium },
  shrinking: { flexShrink: 1 },
  retakeBanner: {
    ...spread,
    minHeight: 32,
    paddingHorizontal: spacing.medium,
    backgroundColor: colors.systemBackgroundBox,
  },
  step: {
    gap: spacing.tiny,
    marginHorizontal: spacing.medium,
    paddingVertical: spacing.medium,
    borderBottomWidth: 1,
    borderBottomColor: colors.separatorPrimary,
  },
  stepTitleRow: spread,
  action: { flexDirection: 'row', alignItems: 'center', gap: spacing.extraSmall },
  actionIcon: { width: 12, height: 12 },
  answer: { maxWidth: '85%' },
  reset: { marginHorizontal: spacing.medium, marginVertical: spacing.large },
})

export const $quizBanner = StyleSheet.create({
  container: {
    gap: spacing.large,
    marginHorizontal: spacing.medium,
    marginBottom: spacing.large,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.large,
    borderRadius: 4,
    backgroundColor: colors.systemBackgroundBox,
  },
  reward: { alignItems: 'center', gap: spacing.small },
  rewardText: { color: colors.textAccentRewards },
  pictures: { flexDirection: 'row', gap: spacing.extraSmall },
  picture: { flex: 1, width: 'auto', height: 100 },
})
