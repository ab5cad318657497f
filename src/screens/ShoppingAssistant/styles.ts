import { StyleSheet } from 'react-native'
import { colors, spacing } from '@/theme'

export const $chat = StyleSheet.create({
  inset: { marginHorizontal: spacing.medium },
  pill: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    maxWidth: '100%',
    minHeight: 44,
    paddingVertical: spacing.extraSmall,
    paddingHorizontal: spacing.medium,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.bordersPrimary,
  },
  askedPill: { borderColor: colors.bordersActive, backgroundColor: colors.buttonBackground },
})
