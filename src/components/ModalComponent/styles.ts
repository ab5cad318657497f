import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'

export const $modalHalfScreen = StyleSheet.create({
  content: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    backgroundColor: colors.systemBackgroundPrimary,
  },
  // A second tap must not press again what has just closed the sheet.
  leaving: { pointerEvents: 'none' },
  roundCorners: { borderTopLeftRadius: 20, borderTopRightRadius: 20, overflow: 'hidden' },
})
