import { type ComponentProps, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Config } from '@/config'
import { useAppSize } from '@/platform/appSize'
import { KlarnaOsmView } from '@/platform/payLater'
import type { Money } from '@/types'
import { isAndroid } from '@/utils/platform'

type Props = {
  amount: Money
  onOSMViewError?: ComponentProps<typeof KlarnaOsmView>['onOSMViewError']
  style?: StyleProp<ViewStyle>
}

/** The pay-later service looks for its message only once it has a place. */
const kPlaceholderHeight = 1

/** What an amount comes to in installments. */
export function KlarnaOnsiteMessaging({ amount, onOSMViewError, style }: Props) {
  const [height, setHeight] = useState(kPlaceholderHeight)
  const { fontScale } = useAppSize()
  return (
    <View style={height > kPlaceholderHeight && style}>
      <KlarnaOsmView
        clientId={Config.klarna.clientId}
        purchaseAmount={amount.value.times(100).round().toNumber()}
        onHeightChange={(needed) => {
          if (needed) setHeight(needed)
        }}
        onOSMViewError={(error) => {
          onOSMViewError?.(error)
          setHeight(0)
        }}
        style={isAndroid ? { minHeight: height * fontScale } : { height }}
      />
    </View>
  )
}
