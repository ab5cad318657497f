/*
 * Holds the button's static styles and the lookups that tie each ButtonType to them. $button is
 * built first, since barColors and labelColors read its entries while the module loads. A button
 * picks its bar, label and spinner colors by indexing these records with its type, so no branching
 * on the type is needed.
 */
import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { textStyle, typography } from '@/theme/typography'
import { SpinnerColorType } from '../Spinner'

/**
 * Members are numbers counted from 0, so primary is 0 and falsy: test for a missing type with
 * undefined, not by truthiness. A new member needs an entry in all three records below, or its
 * lookup gives undefined.
 */
export enum ButtonType {
  primary,
  secondary,
  success,
  empty,
  inactive,
  secondaryInactive,
}

/**
 * With one argument the border takes the background's color, so it blends in while its width still
 * counts in the layout; types with and without a visible outline thus keep the same size.
 */
const bar = (backgroundColor: string, borderColor = backgroundColor) => ({ backgroundColor, borderColor })

/**
 * The wrapper already carries the primary colors, so a colors entry has to come after it in a
 * style array to win.
 */
export const $button = StyleSheet.create({
  wrapper: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    // Two lines of large text need more.
    minHeight: 48,
    borderRadius: 4,
    borderWidth: 1,
    ...bar(colors.buttonPrimary),
  },
  flexContainer: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  text: {
    ...typography.bodySmMedium,
    ...textStyle.primary,
    ...textStyle.uppercase,
    flexShrink: 1,
    letterSpacing: 0.6,
    marginHorizontal: spacing.extraSmall,
  },
  spinnerContainer: { height: 24 },
  leftAccessory: { marginEnd: spacing.extraSmall, zIndex: 1 },
  rightAccessory: { marginStart: spacing.extraSmall, zIndex: 1 },

  colorsPrimary: bar(colors.buttonPrimary),
  colorsSecondary: bar(colors.buttonSecondary, colors.buttonBorderSecondary),
  colorsSuccess: bar(colors.systemBackgroundSuccess, colors.buttonBorderSuccess),
  colorsEmpty: bar(colors.buttonBackground),
  colorsInactive: bar(colors.buttonInactive),
  colorsSecondaryInactive: bar(colors.buttonSecondary, colors.buttonInactive),

  textPrimary: { color: colors.textButtonLabelPrimary },
  textSecondary: { color: colors.textButtonLabelSecondary },
  textSuccess: { color: colors.textSuccess },
  textEmpty: { color: colors.textInactive },
  textInactive: { color: colors.textButtonLabelPrimary },
  textSecondaryInactive: { color: colors.textInactive },

  pressedLabel: { opacity: 0.9 },
  pressedIcon: { opacity: 0.75 },
})

/**
 * Chosen by type like the bar, because the spinner takes a SpinnerColorType and not a style.
 */
export const buttonTypeSpinnerColor = {
  [ButtonType.primary]: SpinnerColorType.light,
  [ButtonType.secondary]: SpinnerColorType.dark,
  [ButtonType.success]: SpinnerColorType.light,
  [ButtonType.empty]: SpinnerColorType.light,
  [ButtonType.inactive]: SpinnerColorType.light,
  [ButtonType.secondaryInactive]: SpinnerColorType.dark,
}

export const barColors = {
  [ButtonType.primary]: $button.colorsPrimary,
  [ButtonType.secondary]: $button.colorsSecondary,
  [ButtonType.success]: $button.colorsSuccess,
  [ButtonType.empty]: $button.colorsEmpty,
  [ButtonType.inactive]: $button.colorsInactive,
  [ButtonType.secondaryInactive]: $button.colorsSecondaryInactive,
}

/**
 * Labels are keyed apart from bars because types share them differently: inactive has the label
 * color of primary on another bar.
 */
export const labelColors = {
  [ButtonType.primary]: $button.textPrimary,
  [ButtonType.secondary]: $button.textSecondary,
  [ButtonType.success]: $button.textSuccess,
  [ButtonType.empty]: $button.textEmpty,
  [ButtonType.inactive]: $button.textInactive,
  [ButtonType.secondaryInactive]: $button.textSecondaryInactive,
}
