import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

const icon = { width: 16, height: 16 }

export const $menuList = StyleSheet.create({
  list: { marginLeft: spacing.medium, marginVertical: spacing.large },
  title: { marginBottom: spacing.extraSmall },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderBottomColor: colors.bordersPrimary,
  },
  press: { width: '100%', paddingVertical: spacing.medium },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  icon: { ...icon, marginRight: spacing.medium },
  iconRight: { ...icon, marginHorizontal: spacing.medium },
  badge: {
    borderRadius: 20,
    paddingHorizontal: spacing.small,
    marginRight: spacing.extraSmall,
    backgroundColor: colors.badgeBackgroundLight,
  },
  badgeText: { fontSize: 12, color: colors.systemBackgroundPrimary },
  iconRow: { flexDirection: 'row', paddingVertical: spacing.medium },
  iconButton: { marginRight: 25 },
  iconButtonImage: { width: 24, height: 24 },
})
