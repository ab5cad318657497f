import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Text } from '@/components'
import { KlarnaOnsiteMessaging, KlarnaPromoMessage, SeelMessage } from '@/features/product/details'
import { RewardsPotential } from '@/features/rewards'
import { type TxKey, translate } from '@/i18n'
import { usePdpCms } from '@/services/dato'
import { selectLoyaltyProfile, useCartLoyaltyPotential } from '@/store/loyalty'
import { selectCart } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { colors, spacing } from '@/theme'
import { currency } from '@/utils/money'

/** What the cart costs, and what it earns. */
export function Totals({ style }: { style?: StyleProp<ViewStyle> }) {
  const cart = useAppSelector(selectCart)
  const hasOptedOut = useAppSelector(selectLoyaltyProfile)?.hasOptedOut
  const [potentialItem, isPotentialLoading] = useCartLoyaltyPotential(cart?.subtotal)
  const { value: content } = usePdpCms()
  if (!cart?.subtotal && !cart?.tax) return null

  const { subtotal, tax, total, items } = cart
  const hasRewardsAbove = !hasOptedOut && Boolean(potentialItem.points)
  return (
    <View style={style}>
      <RewardsPotential potentialItem={potentialItem} loading={isPotentialLoading} />
      <SeelMessage
        products={items.flatMap(({ product }) => (product ? [product] : []))}
        containerStyle={$totals.returnOption}
      />
      <View style={[$totals.rows, !hasRewardsAbove && $totals.topLine]}>
        <Row tx="cart.subtotal" value={subtotal ? currency(subtotal) : '—'} />
        <Row tx="cart.shipping" value={translate('cart.free')} />
        <Row tx="cart.tax" value={tax ? currency(tax) : translate('cart.taxUnknown')} />
      </View>
      {total && <KlarnaOnsiteMessaging amount={total} style={$totals.payLater} />}
      {content?.promo && <KlarnaPromoMessage promo={content.promo} containerStyles={$totals.payLater} />}
    </View>
  )
}

const Row = ({ tx, value }: { tx: TxKey; value: string }) => (
  <View style={$totals.row}>
    <Text tx={tx} style={$totals.half} />
    <Text type="bodyMedium" text={value} style={[$totals.half, $totals.value]} />
  </View>
)

const line = colors.separatorPrimary

const $totals = StyleSheet.create({
  returnOption: {
    marginTop: 0,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.small,
    borderBottomWidth: 1,
    borderBottomColor: line,
  },
  rows: { gap: spacing.medium, paddingHorizontal: spacing.medium, paddingTop: 20 },
  topLine: { borderTopWidth: 1, borderTopColor: line },
  row: { flexDirection: 'row' },
  half: { flex: 1 },
  value: { textAlign: 'right' },
  payLater: { marginTop: spacing.medium, marginHorizontal: spacing.medium },
})
