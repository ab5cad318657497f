import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const $activityPanel = StyleSheet.create({
  container: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.large,
    paddingHorizontal: spacing.medium,
    paddingTop: spacing.large,
    // Seen as the middle, the group has to stand a little above it.
    paddingBottom: 80,
  },
  badge: { width: 80, height: 80, alignItems: 'center', justifyContent: 'center' },
  diamond: {
    position: 'absolute',
    width: 56,
    height: 56,
    borderWidth: 1.5,
    borderColor: colors.textAccentRewards,
    transform: [{ rotate: '45deg' }],
  },
  texts: { maxWidth: 300, gap: spacing.extraSmall },
  controls: { alignSelf: 'stretch', gap: spacing.large, marginTop: spacing.extraSmall },
})

export const $activityForm = StyleSheet.create({
  content: { paddingHorizontal: spacing.medium, paddingTop: spacing.extraLarge },
  prompt: { marginBottom: spacing.extraSmall },
  footer: { gap: spacing.medium, padding: spacing.medium },
})
