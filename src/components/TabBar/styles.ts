import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

const line = { borderBottomWidth: 1, borderBottomColor: colors.separatorPrimary }
const activeLine = { borderBottomWidth: 2, borderBottomColor: colors.textPrimary }

export const $tabBar = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignSelf: 'center',
    justifyContent: 'center',
    width: 240,
    backgroundColor: colors.systemBackgroundPrimary,
  },
  tab: { flex: 1, justifyContent: 'flex-end', paddingTop: spacing.extraSmall, ...line },
  activeTab: activeLine,
  // The thicker line must not lift its title above the others.
  title: { paddingBottom: spacing.extraSmall + 1 },
  activeTitle: { paddingBottom: spacing.extraSmall },
})

export const $tabBarLeftAligned = StyleSheet.create({
  scroll: { flexGrow: 0 },
  container: { minWidth: '100%', paddingLeft: spacing.medium, ...line },
  tab: { marginRight: 20, marginBottom: -1, paddingVertical: spacing.extraSmall },
  activeTab: activeLine,
  pressedTab: { opacity: 0.7 },
})
