import { Image, View } from 'react-native'
import { Text } from '@/components'
import { findPicture, payVendors } from '@/theme'
import type { PaymentCard } from '@/types'
import { OrderBlock } from './OrderBlock'
import { $myOrderDetails } from './styles'

export function OrderDetailsPayment({ card: { paymentMethod, lastFour } }: { card: PaymentCard }) {
  if (!paymentMethod || !lastFour) return null
  const logo = findPicture(payVendors, paymentMethod)
  return (
    <OrderBlock titleTx="common.paymentMethod">
      <View style={$myOrderDetails.card}>
        {logo && <Image source={logo} accessibilityLabel={paymentMethod} />}
        <Text type="bodySm" text={`•••• ${lastFour}`} />
      </View>
    </OrderBlock>
  )
}
