/*
 * Styles the row of dots; the active style changes only the colour, so marking a dot does not
 * shift the others.
 */
import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'

export const $pageIndicator = StyleSheet.create({
  container: { flexDirection: 'row', justifyContent: 'center', width: '100%' },
  dot: {
    width: 8,
    height: 8,
    borderRadius: 5,
    marginHorizontal: 10,
    backgroundColor: colors.systemBackgroundPrimary,
  },
  dotActive: { backgroundColor: colors.iconTertiary },
})
