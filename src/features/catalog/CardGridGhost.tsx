import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Ghost, GhostChild } from '@/components/Ghost'
import { spacing } from '@/theme/layout'
import { useLayoutState } from '@/utils/hooks'

type Props = {
  cols: number
  rows: number
  /** Without a width the cards share that of the grid. */
  cardProps: { height: number; width?: number }
  /** How many of the columns are in view */
  viewCols?: number
  cardMargin?: number
  viewMarginHorizontal?: number
  cardStyle?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
}

/** Stands in for cards, column by column. */
export function CardGridGhost({
  cols,
  rows,
  cardProps: { height, width },
  viewCols = cols,
  cardMargin = spacing.extraSmall,
  viewMarginHorizontal = 0,
  cardStyle,
  containerStyle,
}: Props) {
  const [layout, onLayout] = useLayoutState()
  const sharedWidth = Math.max(0, (layout.width - 2 * viewMarginHorizontal) / viewCols - cardMargin / 2)
  return (
    <View onLayout={width === undefined ? onLayout : undefined}>
      <Ghost
        height={rows > 1 ? rows * (height + cardMargin) : height}
        gap={cardMargin}
        containerStyle={[containerStyle, $cardGridGhost.grid, { marginHorizontal: viewMarginHorizontal }]}
      >
        {Array.from({ length: cols * rows }, (_, index) => (
          <GhostChild key={index} height={height} width={width ?? sharedWidth} containerStyle={cardStyle} />
        ))}
      </Ghost>
    </View>
  )
}

const $cardGridGhost = StyleSheet.create({ grid: { flexWrap: 'wrap' } })
