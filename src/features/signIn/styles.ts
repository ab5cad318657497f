import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { typography } from '@/theme/typography'

export const $form = StyleSheet.create({
  content: { paddingHorizontal: spacing.medium, paddingTop: spacing.large, paddingBottom: spacing.large },
  banner: { marginHorizontal: spacing.medium, marginTop: spacing.medium, width: 'auto' },
  intro: { marginBottom: spacing.extraSmall },
  next: { marginTop: spacing.extraSmall },
  line: { marginTop: spacing.medium },
  button: { marginTop: spacing.large },
  accent: { ...typography.bodyMedium, color: colors.textAccentRewards },
})
