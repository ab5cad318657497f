import { StyleSheet, View } from 'react-native'
import { Ghost, GhostChild } from '@/components/Ghost'
import { kPipItemHeight } from '@/features/product/tile/styles'
import { useAppSize } from '@/platform/appSize'
import { spacing } from '@/theme/layout'
import { useLayoutState } from '@/utils/hooks'

const kTitleHeight = 22
const kCardHeight = 254

/** The first two rows of a listing that is loading. */
export function ProductIndexGhost() {
  const window = useAppSize()
  const [{ width }, onLayout] = useLayoutState()
  const cardWidth = (width || window.width) / 2 - 20
  const card = (
    <View style={$productIndexGhost.card}>
      <GhostChild height={kPipItemHeight} width={cardWidth} containerStyle={$productIndexGhost.picture} />
      <GhostChild height={kTitleHeight} width={cardWidth} />
    </View>
  )
  return (
    <View onLayout={onLayout}>
      <Ghost height={2 * kCardHeight} containerStyle={$productIndexGhost.cards}>
        {card}
        {card}
        {card}
        {card}
      </Ghost>
    </View>
  )
}

const $productIndexGhost = StyleSheet.create({
  cards: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: spacing.extraSmall,
    marginHorizontal: spacing.medium,
  },
  card: { height: kCardHeight, gap: spacing.extraSmall },
  picture: { borderRadius: 0 },
})
