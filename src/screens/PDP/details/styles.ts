import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

/** Notices span the page, one below the other, and end with a thin line. */
export const $notice = StyleSheet.create({
  row: { padding: spacing.medium, borderBottomWidth: 1, borderBottomColor: colors.separatorPrimary },
  withIcon: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  texts: { flex: 1 },
})

/** The rows at the end of the product's own part of the page: an icon, a title, and a line below. */
export const $detailRow = StyleSheet.create({
  row: { minHeight: 56, justifyContent: 'center', paddingHorizontal: spacing.medium },
  separator: { borderBottomWidth: 1, borderBottomColor: colors.separatorPrimary },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  icon: { width: 24, height: 24 },
})
