import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const textInputStyles = StyleSheet.create({
  container: { width: '100%', marginVertical: spacing.medium },
  input: {
    width: '100%',
    paddingHorizontal: 15,
    paddingVertical: 0,
    borderWidth: 1,
    borderRadius: 4,
    lineHeight: 20,
    color: colors.textPrimary,
    borderColor: colors.fieldActiveStroke,
    backgroundColor: colors.systemBackgroundPrimary,
    // The browser's own ring would lie over the title on the border.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  focused: { borderColor: colors.bordersActive },
  inactive: { color: colors.textInactive },
  errorBorder: { borderColor: colors.textError },
  titleBox: { position: 'absolute', left: 12, paddingHorizontal: spacing.tiny, pointerEvents: 'none' },
  titleBoxFloating: { backgroundColor: colors.systemBackgroundPrimary },
  title: { color: colors.textSecondary },
  errorText: { color: colors.textError },
  iconButton: {
    position: 'absolute',
    right: 15,
    top: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  errorRow: { marginTop: spacing.extraSmall, marginLeft: spacing.medium },
})
