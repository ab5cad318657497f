/*
 * Stands in for the row of products while it loads, with blocks the size of real tiles.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { Ghost, GhostChild } from '@/components/Ghost'
import { kItemGap, kItemHeight, kItemWidth, RecentlyViewedStyles } from './styles'

/**
 * Four blocks of 100 cover 400 points before gaps; the names serve only as keys.
 */
const kBlocks = ['first', 'second', 'third', 'fourth']

export const RecentlyViewedGhost = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <Ghost height={kItemHeight} gap={kItemGap} containerStyle={[RecentlyViewedStyles.ghost, style]}>
    {kBlocks.map((key) => (
      <GhostChild key={key} width={kItemWidth} height={kItemHeight} />
    ))}
  </Ghost>
)
