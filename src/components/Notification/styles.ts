/*
 * Splits the notification's look into the layout that all types share and two tables of colours,
 * one for the frame and one for the text.
 */
import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const $notification = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    padding: spacing.medium,
    borderWidth: 1,
    borderRadius: 4,
  },
  icon: { width: 16, height: 16, marginRight: spacing.medium },
  message: { flex: 1 },
})

/**
 * `Notification` looks these up by its `type`, so a new type needs an entry here, in the texts and
 * among the icons.
 */
export const $notificationTypes = StyleSheet.create({
  default: { backgroundColor: colors.systemBackgroundSelected, borderColor: colors.textPrimary },
  success: { backgroundColor: colors.systemBackgroundSuccess, borderColor: colors.textSuccess },
  error: { backgroundColor: colors.systemBackgroundError, borderColor: colors.textError },
})

export const $notificationTexts = StyleSheet.create({
  default: {},
  success: { color: colors.textSuccess },
  error: { color: colors.textError },
})
