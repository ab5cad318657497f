/*
 * Draws a row of three equal placeholder blocks, each half the window wide unless a width is
 * given.
 */
import { StyleSheet } from 'react-native'
import { Ghost, GhostChild } from '@/components/Ghost'
import { useAppSize } from '@/platform/appSize'
import { spacing } from '@/theme/layout'

/**
 * Room for the text below a picture: with a height of 208 the skeleton takes 283, though its
 * blocks stay 208 high.
 */
const kInformationHeight = 75

/** Stands in for a carousel of products; `height` and `width` are those of a picture. */
export function ProductCarouselGhost({ height, width }: { height: number; width?: number }) {
  const window = useAppSize()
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
