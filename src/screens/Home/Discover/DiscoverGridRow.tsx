import { View } from 'react-native'
import { useAppSize } from '@/platform/appSize'
import type { ProductRecord } from '@/types'
import { DiscoverGridItem, type TileProps } from './DiscoverGridItem'
import { $discoverFeed, tileSizes } from './styles'

/** Every third row has a big picture, which changes sides. */
export const rowKind = (index: number) =>
  index % 6 === 0 ? 'bigLeft' : index % 3 === 0 ? 'bigRight' : 'plain'

type Props = TileProps & { items: ProductRecord[]; index: number }

/** Tiles go by their place, not by their product: a row that the list uses again keeps them. */
export function DiscoverGridRow({ items: [first, second, third], index, showTooltip, ...tile }: Props) {
  const sizes = tileSizes(useAppSize().width)
  const small = (product?: ProductRecord) =>
    product ? <DiscoverGridItem product={product} {...sizes.small} {...tile} /> : <View style={sizes.small} />
  const big = (product?: ProductRecord) =>
    product && <DiscoverGridItem product={product} {...sizes.big} {...tile} showTooltip={showTooltip} />

  const kind = rowKind(index)
  if (kind === 'plain') {
    return (
      <View style={$discoverFeed.row}>
        {small(first)}
        {small(second)}
        {small(third)}
      </View>
    )
  }
  const isLeft = kind === 'bigLeft'
  return (
    <View style={$discoverFeed.row}>
      {isLeft && big(first)}
      <View style={$discoverFeed.stack}>
        {small(isLeft ? second : first)}
        {small(isLeft ? third : second)}
      </View>
      {!isLeft && big(third)}
    </View>
  )
}
