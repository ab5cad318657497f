import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from '@/components'
import type { TxKey } from '@/i18n'
import { $myOrderDetails } from './styles'

export const OrderBlock = ({ titleTx, children }: { titleTx: TxKey; children: ReactNode }) => (
  <View style={$myOrderDetails.block}>
    <Text type="bodyMedium" accessibilityRole="header" tx={titleTx} />
    {children}
  </View>
)
