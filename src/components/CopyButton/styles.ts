/*
 * Restyles the shared button as a compact one without a border.
 */
import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

/**
 * copyPressed repeats the resting background, so pressing during the notice shows no change of
 * ground. small has to follow copyButton in the style array.
 */
export const $copyButton = StyleSheet.create({
  copyButton: {
    marginTop: spacing.extraSmall,
    paddingHorizontal: spacing.extraSmall,
    paddingVertical: spacing.micro,
    borderWidth: 0,
    borderRadius: 3,
    backgroundColor: colors.buttonBackground,
  },
  small: { minHeight: 30 },
  smallContainer: { flexDirection: 'row', justifyContent: 'flex-start', alignItems: 'flex-start' },
  copyPressed: { backgroundColor: colors.buttonBackground },
  pressedText: { color: colors.textButtonLabelPrimary },
  iconStyle: { marginLeft: spacing.extraSmall },
})
