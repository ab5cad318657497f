import { StyleSheet, View } from 'react-native'
import { Ghost, GhostChild } from '@/components/Ghost'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { kImageHeight, kImageWidth } from './styles'

/** Stands in for a list of product rows. */
export const CartItemsGhost = () => (
  <View>
    <CartItemGhost />
    <CartItemGhost />
  </View>
)

const CartItemGhost = () => (
  <View style={$cartItemGhost.item}>
    <Ghost height={kImageHeight} gap={15} containerStyle={$cartItemGhost.row}>
      <GhostChild width={kImageWidth} height={kImageHeight} />
      <View style={$cartItemGhost.texts}>
        <GhostChild height={36} containerStyle={$cartItemGhost.title} />
        <GhostChild height={20} />
        <GhostChild height={20} />
        <GhostChild height={20} />
      </View>
    </Ghost>
  </View>
)

const $cartItemGhost = StyleSheet.create({
  item: {
    paddingVertical: spacing.large,
    paddingHorizontal: spacing.medium,
    borderBottomWidth: 1,
    borderBottomColor: colors.separatorPrimary,
  },
  row: { flexDirection: 'row' },
  texts: { flex: 1, gap: 6 },
  title: { marginBottom: spacing.tiny },
})
