import { StyleSheet } from 'react-native'
import { spacing } from '@/theme/layout'

export const kItemWidth = 100
export const kItemHeight = 124
export const kItemGap = 4

export const RecentlyViewedStyles = StyleSheet.create({
  title: { marginHorizontal: spacing.medium, marginBottom: spacing.small },
  // Inside the list, so that its tiles run to the edges of the screen.
  content: { paddingHorizontal: spacing.medium },
  ghost: { flexDirection: 'row', paddingHorizontal: spacing.medium },
  item: { marginRight: kItemGap },
  picture: { width: kItemWidth, height: kItemHeight },
  luxeTag: { position: 'absolute', bottom: 0, left: 0 },
  luxeTagIcon: { width: 30, height: 12 },
})
