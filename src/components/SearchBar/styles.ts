import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { fontFamily } from '@/theme/fontFamily'
import { spacing } from '@/theme/layout'

const icon = { width: 16, height: 16 }
const field = {
  flexDirection: 'row',
  alignItems: 'center',
  minHeight: 40,
  borderRadius: 10,
  backgroundColor: colors.systemBackgroundSecondary,
} as const

export const $searchBar = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center' },
  field: { ...field, flex: 1 },
  ctaField: field,
  searchIcon: { ...icon, position: 'absolute', left: spacing.extraSmall },
  input: {
    ...fontFamily.lexend.regular,
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    paddingVertical: 0,
    paddingLeft: spacing.extraLarge,
    fontSize: 16,
    color: colors.textSecondary,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  inputFocused: {
    borderRadius: field.borderRadius,
    outlineWidth: 1,
    outlineOffset: -1,
    outlineColor: colors.bordersActive,
  },
  inputBesideClear: { paddingRight: 40 },
  clearButton: { position: 'absolute', right: spacing.small },
  icon,
  rightButton: { marginRight: spacing.small },
  cancelButton: { marginLeft: spacing.medium },
  ctaIcon: { ...icon, marginHorizontal: spacing.extraSmall },
  ctaText: { ...fontFamily.lexend.regular, fontSize: 14, color: colors.textSecondary },
})
