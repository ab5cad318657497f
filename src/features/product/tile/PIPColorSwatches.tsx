/*
 * Draws small dots for the colors of a product, joining its color option with the swatches from
 * the CMS. A product with a single color, or none, gets no row.
 */
import { StyleSheet, View } from 'react-native'
import { ColorSwatch } from '@/components/ColorSwatch'
import { useColorSwatchCms } from '@/services/dato/queries'
import { spacing } from '@/theme/layout'
import type { ProductRecord } from '@/types'
import { isColorOption } from '@/utils/products'

/** A dot for each color of a product that comes in several. */
export function PIPColorSwatches({ product }: { product: ProductRecord }) {
  const colors = product.options?.find(isColorOption)?.values ?? []
  return colors.length > 1 ? <Dots colors={colors.map(({ value }) => value)} /> : null
}

function Dots({ colors }: { colors: string[] }) {
  const { value: swatches = {}, loading } = useColorSwatchCms()
  // Own keys only: a color named like an inherited property, such as "constructor", does not count
  // as known.
  const known = colors.filter((color) => Object.hasOwn(swatches, color))
  // While swatches load, the empty row stays and its minimum height holds the place, so the dots
  // do not push the layout when they arrive.
  if (!known.length && !loading) return null
  return (
    <View style={$pipColorSwatches.row}>
      {known.map((color) => (
        <ColorSwatch key={color} color={swatches[color]} style={$pipColorSwatches.dot} />
      ))}
    </View>
  )
}

const $pipColorSwatches = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.tiny,
    minHeight: 10,
    marginTop: spacing.extraSmall,
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
})
