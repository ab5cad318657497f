import { View } from 'react-native'
import { Text } from '@/components'
import { AddressLines } from '@/features/addresses'
import type { OrderRecord } from '@/types'
import { OrderBlock } from './OrderBlock'

/** An order that came without its address was reported when it was read. */
export const OrderDetailsShipping = ({ order: { billingAddress: address } }: { order: OrderRecord }) =>
  address ? (
    <OrderBlock titleTx="myOrderDetails.shippingAddress">
      <View>
        <Text type="bodySm" text={address.fullName} />
        <AddressLines address={address} />
      </View>
    </OrderBlock>
  ) : null
