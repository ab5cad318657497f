import { StyleSheet } from 'react-native'
import { colors, spacing } from '@/theme'

const separated = { borderBottomWidth: 1, borderBottomColor: colors.separatorPrimary }

export const $orderDetailsHeader = StyleSheet.create({
  container: {
    ...separated,
    alignItems: 'center',
    paddingTop: spacing.extraSmall,
    paddingBottom: spacing.medium,
  },
})

export const $myOrderDetails = StyleSheet.create({
  container: { paddingHorizontal: spacing.medium, paddingBottom: spacing.large },
  failure: { marginHorizontal: spacing.medium, marginTop: spacing.medium },
  block: { gap: spacing.extraSmall, marginTop: spacing.large },
  sum: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.medium },
  sumLabel: { flexShrink: 1 },
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.extraSmall },
  portal: { gap: spacing.medium, marginTop: spacing.extraLarge },
  checking: { alignSelf: 'center', marginTop: spacing.extraLarge },
})

export const kLinePicture = { width: 120, height: 132 }

export const $orderDetailsProductItem = StyleSheet.create({
  container: { ...separated, gap: spacing.small, paddingVertical: spacing.medium },
  status: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  track: { minWidth: 92, minHeight: 36 },
  item: { flexDirection: 'row', gap: spacing.medium },
  noPicture: { marginHorizontal: spacing.extraSmall },
  luxeTag: { position: 'absolute', left: 0, top: kLinePicture.height - 21, width: 50, height: 21 },
  texts: { flex: 1, alignItems: 'flex-start', gap: spacing.tiny },
  // Without it a browser lets a long word run out of the line.
  wholeWidth: { alignSelf: 'stretch' },
  prices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.extraSmall },
  warning: { color: colors.textError },
})
