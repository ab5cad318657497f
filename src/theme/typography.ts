/*
 * Builds the text styles from the faces in `fontFamily`, and apart from them the styles that
 * change a text's color, alignment or decoration. A text takes one entry of `typography` for its
 * shape and can lay entries of `textStyle` over it, as these set neither face nor size.
 */
import { StyleSheet, type TextStyle } from 'react-native'
import { colors } from './colors'
import { fontFamily } from './fontFamily'

const { crimsonPro, lexend, montserrat } = fontFamily

/**
 * The face brings the family, and on iOS the weight too; no weight is added here, since it would
 * override the face's own. `lineHeight` is a length and not a factor: `body` puts letters of 16 on
 * lines of 24, so a new size needs a new line height as well. Some entries have equal values, such
 * as `h1` and `h1Bold`, but each is changed separately.
 */
export const typography = StyleSheet.create({
  body: { ...lexend.regular, fontSize: 16, lineHeight: 24 },
  bodyMedium: { ...lexend.medium, fontSize: 16, lineHeight: 24 },
  bodySemiBold: { ...lexend.semiBold, fontSize: 16, lineHeight: 24 },
  bodySm: { ...lexend.regular, fontSize: 14, lineHeight: 22 },
  bodySmLight: { ...lexend.regular, fontSize: 14, lineHeight: 22 },
  bodySmMedium: { ...lexend.medium, fontSize: 14, lineHeight: 22 },
  bodySmSemiBold: { ...lexend.semiBold, fontSize: 14, lineHeight: 22 },
  brandLg: { ...crimsonPro.regular, fontSize: 20, lineHeight: 28 },
  brandLgMedium: { ...crimsonPro.medium, fontSize: 20, lineHeight: 26 },
  brandMd: { ...crimsonPro.regular, fontSize: 16, lineHeight: 24 },
  brandMdMedium: { ...crimsonPro.medium, fontSize: 16, lineHeight: 24 },
  brandSm: { ...crimsonPro.regular, fontSize: 14, lineHeight: 20 },
  brandSmMedium: { ...crimsonPro.medium, fontSize: 14, lineHeight: 20 },
  brandXLg: { ...crimsonPro.regular, fontSize: 24, lineHeight: 28 },
  brandXLgMedium: { ...crimsonPro.medium, fontSize: 24, lineHeight: 28 },
  caption: { ...lexend.regular, fontSize: 12, lineHeight: 20 },
  captionMedium: { ...lexend.medium, fontSize: 12, lineHeight: 20 },
  captionSemiBold: { ...lexend.semiBold, fontSize: 12, lineHeight: 20 },
  captionSm: { ...lexend.regular, fontSize: 12, lineHeight: 14 },
  captionSmSemiBold: { ...lexend.semiBold, fontSize: 10, lineHeight: 20 },
  h1: { ...montserrat.semiBold, fontSize: 28, lineHeight: 36 },
  h1Bold: { ...montserrat.semiBold, fontSize: 28, lineHeight: 36 },
  h1Light: { ...montserrat.medium, fontSize: 28, lineHeight: 36 },
  h2: { ...montserrat.semiBold, fontSize: 24, lineHeight: 32 },
  h2Bold: { ...montserrat.bold, fontSize: 24, lineHeight: 32 },
  h3: { ...montserrat.medium, fontSize: 20, lineHeight: 28 },
  h3Bold: { ...montserrat.bold, fontSize: 20, lineHeight: 28 },
  h3SemiBold: { ...montserrat.semiBold, fontSize: 20, lineHeight: 28 },
  subtitle: { ...montserrat.medium, fontSize: 18, lineHeight: 26 },
  subtitleSemiBold: { ...montserrat.semiBold, fontSize: 18, lineHeight: 26 },
  tag: { ...montserrat.semiBold, fontSize: 10, lineHeight: 18 },
})

/**
 * Follows the keys above: a new style is allowed at once, and a removed one shows up as a type
 * error where it is used.
 */
export type TextType = keyof typeof typography

/**
 * `strikethrough` and `underline` set the same property, so of the two only the later one in a
 * style array is seen.
 */
export const textStyle = StyleSheet.create({
  accent: { color: colors.textAccent },
  // In a browser; a phone's text has a property for lines of about one length.
  center: { textAlign: 'center', textWrapStyle: 'balance' } as TextStyle,
  inactive: { color: colors.textInactive },
  preferred: { color: colors.preferredText },
  primary: { color: colors.textPrimary },
  secondary: { color: colors.textSecondary },
  strikethrough: { textDecorationLine: 'line-through' },
  underline: { textDecorationLine: 'underline' },
  uppercase: { textTransform: 'uppercase' },
})
