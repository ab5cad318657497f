import { View } from 'react-native'
import { Text } from '@/components'
import { type TxKey, translate } from '@/i18n'
import type { TextType } from '@/theme'
import type { Money, OrderRecord } from '@/types'
import { currency } from '@/utils'
import { OrderBlock } from './OrderBlock'
import { $myOrderDetails } from './styles'

export function OrderDetailsSummary({ order }: { order: OrderRecord }) {
  const { orderDiscountCode, orderDiscount, loyaltyCredit } = order
  return (
    <OrderBlock titleTx="myOrderDetails.summary">
      <Sum tx="common.subtotal" amount={order.orderSubtotal} />
      {orderDiscountCode && orderDiscount ? (
        <Sum tx="myOrderDetails.discount" code={orderDiscountCode} sign="-" amount={orderDiscount} />
      ) : null}
      <Sum tx="myOrderDetails.shipping" amount={order.orderShipping} />
      <Sum tx="myOrderDetails.salesTax" amount={order.orderTax} />
      {loyaltyCredit.hasCredit && (
        <Sum tx="myOrderDetails.giftCardRewards" sign="-" amount={loyaltyCredit.amount} />
      )}
      <Sum type="bodySemiBold" tx="myOrderDetails.orderTotal" amount={order.orderTotal} />
    </OrderBlock>
  )
}

type SumProps = { tx: TxKey; code?: string; sign?: '-'; amount?: Money; type?: TextType }

const Sum = ({ tx, code, sign, amount, type = 'bodySm' }: SumProps) => (
  <View style={$myOrderDetails.sum}>
    <Text type={type} style={$myOrderDetails.sumLabel}>
      {code ? `${translate(tx)} ` : translate(tx)}
      {code ? <Text type={type} accent text={code} /> : null}
    </Text>
    <Text type={type} text={`${sign ?? ''}${currency(amount ?? 0)}`} />
  </View>
)
