import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Ghost, GhostChild } from '@/components'
import { CartItemsGhost } from '@/features/cart'
import { spacing } from '@/theme'
import { useLayoutState } from '@/utils/hooks'
import { $cartItems } from './styles'

type Props = { width: number; style?: StyleProp<ViewStyle> }

const Line = () => <View style={$cartItems.separator} />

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
  row: { flexDirection: 'row' },
  rewards: { paddingVertical: spacing.medium },
  centered: { alignItems: 'center', justifyContent: 'center' },
  totals: { gap: 15, paddingTop: 33, paddingBottom: 29, paddingHorizontal: spacing.medium },
})
