import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { typography } from '@/theme/typography'

/** Without the safe area above it */
export const kTopBarBaseHeight = 54

/** How far the content scrolls until the bar is fully shown. */
export const kFadeDistance = 200

export const kClearBackground = `${colors.systemBackgroundPrimary}00`

export const FadingTopBarStyles = StyleSheet.create({
  topBar: {
    position: 'absolute',
    top: 0,
    left: 0,
    zIndex: 9999,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    width: '100%',
    height: kTopBarBaseHeight,
    paddingHorizontal: spacing.medium,
    paddingBottom: 10,
  },
  title: { ...typography.subtitle, color: colors.textPrimary, marginHorizontal: spacing.extraSmall },
  placeholder: { width: 24, height: 24 },
})
