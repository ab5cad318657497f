import { StyleSheet } from 'react-native'
import { colors, spacing } from '@/theme'

export const kOrderImageWidth = 60

export const $orders = StyleSheet.create({
  failure: { marginHorizontal: spacing.medium, marginTop: spacing.medium },
  search: { marginHorizontal: spacing.medium, marginVertical: spacing.extraSmall },
  row: {
    gap: spacing.small,
    marginHorizontal: spacing.medium,
    paddingVertical: spacing.medium,
    borderBottomWidth: 1,
    borderBottomColor: colors.separatorPrimary,
  },
  ghostPictures: { flexDirection: 'row', gap: spacing.extraSmall },
  // The slots are counted without the gaps between them.
  picture: { width: kOrderImageWidth, height: kOrderImageWidth, flexShrink: 1 },
})
