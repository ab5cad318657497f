/*
 * Shows products as tiles in a two-column grid, or a skeleton in its place while loading. The
 * caller's remaining props are spread last and so override the defaults here, renderItem included.
 */
import { memo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { View } from 'react-native'
import { Grid, type GridProps } from '@/components/Grid'
import type { ComponentProp } from '@/components/renderComponentProp'
import { utilityStyles } from '@/theme/layout'
import type { ProductRecord } from '@/types'
import { PIPItem, type PIPItemProps } from './PIPItem'
import { ProductGridGhost } from './ProductGridGhost'
import { $productCell, productCellKey, productCellStyle } from './styles'

type Props = Omit<GridProps<ProductRecord>, 'renderItem' | 'style'> & {
  loading?: boolean
  onItemPress?: (product: ProductRecord) => unknown
  onFindSimilar?: PIPItemProps['onFindSimilar']
  renderItem?: GridProps<ProductRecord>['renderItem']
  style?: StyleProp<ViewStyle>
}

/** Products in two columns. */
export const ProductGrid = memo(function ProductGrid({
  loading,
  onItemPress,
  onFindSimilar,
  gridContainerStyle,
  ...grid
}: Props) {
  // The tile gets a handler even when the caller gave none; a press then does nothing.
  const pressItem = (product: ProductRecord) => onItemPress?.(product)

  // Loading wins over data already present. The list's header and style go to the skeleton, so the
  // header stays visible meanwhile.
  if (loading) {
    return (
      <ProductGridGhost
        HeaderComponent={grid.ListHeaderComponent as ComponentProp}
        style={[utilityStyles.flex, grid.style]}
      />
    )
  }
  // The index does two jobs: its parity picks the cell's padding, and 0 marks the tile that may
  // play hints.
  return (
    <Grid
      numColumns={2}
      gridContainerStyle={[utilityStyles.flex, gridContainerStyle]}
      rowSeparatorStyle={$productCell.rowSeparator}
      keyExtractor={productCellKey}
      renderItem={({ item, index }) => (
        <View style={productCellStyle(index)}>
          <PIPItem index={index} product={item} onPress={pressItem} onFindSimilar={onFindSimilar} />
        </View>
      )}
      {...grid}
    />
  )
})
