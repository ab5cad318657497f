import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

/** The rows at the end of the product's own part of the page: an icon, a title, and a line below. */
export const $detailRow = StyleSheet.create({
  row: { height: 56, justifyContent: 'center', paddingHorizontal: spacing.medium },
  separator: { borderBottomWidth: 1, borderBottomColor: colors.separatorPrimary },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  icon: { width: 24, height: 24 },
})
