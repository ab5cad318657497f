import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const $markdown = StyleSheet.create({
  blocks: { gap: spacing.small },
  list: { gap: spacing.tiny },
  row: { flexDirection: 'row', gap: spacing.extraSmall },
  cell: { flex: 1 },
  quote: { paddingLeft: spacing.small, borderLeftWidth: 2, borderColor: colors.bordersPrimary },
  rule: { height: 1, backgroundColor: colors.bordersPrimary },
  em: { fontStyle: 'italic' },
  del: { textDecorationLine: 'line-through' },
})
