import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const $rewardsInformationContent = StyleSheet.create({
  section: { paddingHorizontal: spacing.medium, paddingVertical: 40 },
  separated: { borderTopWidth: 1, borderColor: colors.separatorPrimary },
  title: { marginBottom: spacing.large },
  tier: { marginHorizontal: 0 },
  failure: { marginBottom: spacing.large },
})

export const $rewardsInfoHeader = StyleSheet.create({
  masthead: { width: '100%', height: 330 },
  content: {
    alignItems: 'center',
    gap: spacing.large,
    paddingHorizontal: spacing.medium,
    paddingTop: spacing.extraLarge,
    paddingBottom: 40,
  },
  button: { alignSelf: 'stretch' },
})

export const $steps = StyleSheet.create({
  list: { gap: spacing.extraLarge },
  step: { alignItems: 'center', gap: spacing.extraSmall },
  badge: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
  number: { color: colors.textAccentRewards },
  description: { width: 260 },
})

export const $rewardsInfoBanner = StyleSheet.create({
  container: { gap: spacing.large, paddingHorizontal: spacing.medium, paddingVertical: 40 },
  title: { color: colors.textNotification },
  ladder: { color: colors.textNotification, lineHeight: 28 },
  button: { borderWidth: 0 },
})

export const $rewardsInfoActivities = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginHorizontal: -spacing.tiny,
    marginBottom: spacing.medium,
  },
})

export const $activityBox = StyleSheet.create({
  cell: { width: '50%', padding: spacing.tiny },
  box: {
    flexGrow: 1,
    alignItems: 'center',
    paddingHorizontal: spacing.extraSmall,
    paddingBottom: spacing.extraSmall,
    borderRadius: 4,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  icon: { width: 24, height: 24, marginBottom: spacing.small },
})
