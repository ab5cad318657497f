import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const $homeScreen = StyleSheet.create({
  banner: { alignItems: 'center', paddingVertical: spacing.small },
  logo: { width: 220, height: 22 },
  roomyTabBar: { paddingVertical: spacing.medium },
  page: { flex: 1 },
  promos: { marginBottom: spacing.extraLarge },
  section: { marginBottom: 40 },
  sectionHeader: { marginHorizontal: spacing.medium, marginBottom: spacing.medium },
  quizBanner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.small,
    backgroundColor: colors.systemBackgroundSecondary,
  },
})
