import { StyleSheet } from 'react-native'
import { spacing } from '@/theme'

export const $rewards = StyleSheet.create({
  section: {
    gap: spacing.medium,
    paddingHorizontal: spacing.medium,
    paddingTop: 40,
    paddingBottom: spacing.large,
  },
  cards: { gap: spacing.extraSmall },
  failure: { marginVertical: spacing.medium },
})
