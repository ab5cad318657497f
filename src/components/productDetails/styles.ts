import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

/** Notices span the page, one below the other, and end with a thin line. */
export const $notice = StyleSheet.create({
  row: { padding: spacing.medium, borderBottomWidth: 1, borderBottomColor: colors.separatorPrimary },
  withIcon: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  texts: { flex: 1 },
})
