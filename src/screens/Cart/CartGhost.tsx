import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Ghost, GhostChild } from '@/components'
import { spacing } from '@/theme'
import { useLayoutState } from '@/utils/hooks'
import { $cartItems } from './styles'

type Props = { width: number; style?: StyleProp<ViewStyle> }

const Line = () => <View style={$cartItems.separator} />

/** Stands in for a list of lines. */
export function CartItemsGhost() {
  const [{ width }, onLayout] = useLayoutState()
  return (
    <View onLayout={onLayout}>
      <CartItemGhost width={width} />
      <Line />
      <CartItemGhost width={width} />
      <Line />
    </View>
  )
}

/** Stands in for the cart while it comes for the first time. */
export function CartGhost() {
  const [{ width }, onLayout] = useLayoutState()
  return (
    <View onLayout={onLayout}>
      <CartItemsGhost />
      <CartRewardsGhost width={width} />
      <Line />
      <CartTotalsGhost width={width} />
    </View>
  )
}

export const CartItemGhost = ({ width, style }: Props) => (
  <View style={[$cartGhost.item, style]}>
    <Ghost height={168} gap={14} containerStyle={$cartGhost.row}>
      <GhostChild width={width / 3} height={168} />
      <View>
        <GhostChild width={(2 * width) / 3} height={36} containerStyle={$cartGhost.title} />
        <GhostChild width={(2 * width) / 3} height={20} containerStyle={$cartGhost.text} />
        <GhostChild width={(2 * width) / 3} height={20} containerStyle={$cartGhost.text} />
        <GhostChild width={(2 * width) / 3} height={20} />
      </View>
    </Ghost>
  </View>
)

export const CartRewardsGhost = ({ width, style }: Props) => (
  <View style={[$cartGhost.rewards, style]}>
    <Ghost height={42} containerStyle={$cartGhost.centered}>
      <GhostChild width={0.8 * width} height={24} />
    </Ghost>
  </View>
)

export const CartTotalsGhost = ({ width, style }: Props) => (
  <View style={[$cartGhost.totals, style]}>
    {['subtotal', 'shipping', 'tax'].map((row) => (
      <Ghost key={row} gap={width / 9} containerStyle={$cartGhost.row}>
        <GhostChild width={(3 * width) / 5} height={22} />
        <GhostChild width={width / 4} height={22} />
      </Ghost>
    ))}
  </View>
)

const $cartGhost = StyleSheet.create({
  item: { paddingVertical: spacing.large, paddingHorizontal: spacing.medium },
  row: { flexDirection: 'row' },
  title: { marginBottom: 10 },
  text: { marginBottom: 6 },
  rewards: { paddingVertical: spacing.medium },
  centered: { alignItems: 'center', justifyContent: 'center' },
  totals: { gap: 15, paddingTop: 33, paddingBottom: 29, paddingHorizontal: spacing.medium },
})
