import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type KlarnaOsmViewProps = {
  clientId: string
  /** In whole cents */
  purchaseAmount: number
  /** Called with the height that the message needs, each time that changes. */
  onHeightChange: (height: number) => void
  /** There is no message to show. */
  onOSMViewError: (error: { name: string; message: string }) => void
  style?: StyleProp<ViewStyle>
}

/** The installments that the pay-later service offers for an amount. */
export type KlarnaOsmView = (props: KlarnaOsmViewProps) => ReactNode
