import { StyleSheet } from 'react-native'
import { spacing, typography } from '@/theme'

export const $landingBlock = StyleSheet.create({
  inset: { marginHorizontal: spacing.medium },
  title: { minHeight: typography.subtitleSemiBold.lineHeight, marginBottom: spacing.medium },
})
