import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const $historyPagination = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  narrow: { paddingHorizontal: spacing.tiny },
  cells: { flexDirection: 'row' },
  cell: {
    width: 40,
    minHeight: 40,
    marginHorizontal: spacing.extraSmall,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 2,
    borderColor: colors.transparent,
  },
  selectedCell: { borderColor: colors.iconActive },
  arrow: { width: 16, height: 16, alignItems: 'center', justifyContent: 'center' },
  previous: { transform: [{ rotate: '180deg' }] },
})
