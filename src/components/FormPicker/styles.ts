import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

const title = { fontSize: 13, fontWeight: '800', letterSpacing: 1 } as const

export const $picker = StyleSheet.create({
  container: { width: '100%', marginBottom: 30 },
  titleRow: { flexDirection: 'row', marginBottom: spacing.extraSmall },
  title: { ...title, textTransform: 'uppercase' },
  requiredSymbol: title,
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    minHeight: 55,
    paddingHorizontal: spacing.medium,
    borderWidth: 1,
    borderColor: colors.iconTertiary,
    backgroundColor: colors.systemBackgroundPrimary,
  },
  toggleError: { borderWidth: 2, borderColor: colors.textError },
  selectedValue: { flexGrow: 1, fontSize: 17, fontWeight: '500', letterSpacing: 0.5 },
  toggleIcon: { marginLeft: 20 },
  errorRow: { flexDirection: 'row', alignItems: 'center', marginTop: 7 },
  errorIcon: { width: 13, height: 11, marginRight: spacing.extraSmall },
  errorText: { color: colors.textError },
})
