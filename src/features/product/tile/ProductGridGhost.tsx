/*
 * Draws a header and below it a grid of placeholder blocks sized from the wrapper's measured
 * width. Each layout change updates that width and with it the cells and the skeleton's height.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Ghost, GhostChild } from '@/components/Ghost'
import { type ComponentProp, renderComponentProp } from '@/components/renderComponentProp'
import { colors } from '@/theme/colors'
import { useLayoutState } from '@/utils/hooks'
import { kProductMargin } from './styles'

type Props = {
  HeaderComponent?: ComponentProp
  ghostContainerStyle?: StyleProp<ViewStyle>
  /** Height over width of a cell */
  itemAspectRatio?: number
  numberOfColumns?: number
  numberOfRows?: number
  style?: StyleProp<ViewStyle>
}

export function ProductGridGhost({
  HeaderComponent,
  ghostContainerStyle,
  itemAspectRatio = 1,
  numberOfColumns = 2,
  numberOfRows = 3,
  style,
}: Props) {
  const [{ width }, onLayout] = useLayoutState()
  // One margin per column is taken off first. A width of 408 with two columns gives (408 - 8) / 2
  // = 200; a width under 8 gives 0, not a negative size.
  const cellWidth = Math.max(0, width - numberOfColumns * kProductMargin) / numberOfColumns
  // With the default ratio and three rows, those cells make a height of (200 + 4) * 3 = 612.
  const cellHeight = itemAspectRatio * cellWidth
  return (
    <View style={style} onLayout={onLayout}>
      {renderComponentProp(HeaderComponent)}
      <Ghost
        backgroundColor={colors.productImageOverlay}
        gap={kProductMargin}
        height={(cellHeight + kProductMargin) * numberOfRows}
        containerStyle={[$productGridGhost.cells, ghostContainerStyle]}
      >
        {Array.from({ length: numberOfRows * numberOfColumns }, (_, index) => (
          <GhostChild key={index} width={cellWidth} height={cellHeight} />
        ))}
      </Ghost>
    </View>
  )
}

const $productGridGhost = StyleSheet.create({
  cells: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
})
