import { StyleSheet, useWindowDimensions } from 'react-native'
import { spacing } from '@/theme/layout'
import { Ghost, GhostChild } from '../Ghost'

const kInformationHeight = 75

/** Stands in for a carousel of products; `height` and `width` are those of a picture. */
export function ProductCarouselGhost({ height, width }: { height: number; width?: number }) {
  const window = useWindowDimensions()
  const block = <GhostChild height={height} width={width ?? window.width / 2} />
  return (
    <Ghost
      height={height + kInformationHeight}
      gap={spacing.extraSmall}
      containerStyle={$productCarouselGhost.row}
    >
      {block}
      {block}
      {block}
    </Ghost>
  )
}

const $productCarouselGhost = StyleSheet.create({
  row: { flexDirection: 'row', marginLeft: spacing.medium },
})
