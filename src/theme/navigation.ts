/*
 * Gives React Navigation the app's colors and Lexend faces, and holds the styles for header texts
 * and the tab bar.
 */
import type { Theme } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { colors } from './colors'
import { fontFamily } from './fontFamily'
import { typography } from './typography'

const { lexend } = fontFamily
/**
 * The order matters: on iOS the face brings its own weight, '300' for `regular`, and replaces
 * 'normal'. Elsewhere it has none, and 'normal' stays, which keeps the letters from being made
 * bold a second time.
 */
const navFont = (face: typeof lexend.regular) => ({ fontWeight: 'normal' as const, ...face })

export const navTheme: Theme = {
  dark: false,
  colors: {
    primary: colors.textPrimary,
    border: colors.bordersPrimary,
    text: colors.textPrimary,
    background: colors.systemBackgroundPrimary,
    card: colors.systemBackgroundPrimary,
    notification: colors.textNotification,
  },
  fonts: {
    regular: navFont(lexend.regular),
    medium: navFont(lexend.medium),
    bold: navFont(lexend.semiBold),
    heavy: navFont(lexend.semiBold),
  },
}

export const $navigationDefault = StyleSheet.create({
  headerText: { ...typography.subtitle, color: colors.textPrimary },
  tabBar: { backgroundColor: colors.systemBackgroundPrimary, borderTopColor: colors.bordersPrimary },
  tabBarItem: { height: 48, marginVertical: 0 },
  tabBarHide: { display: 'none' },
  tabBarShow: { display: 'flex' },
})
