import { View } from 'react-native'
import { KlarnaEnvironment, KlarnaOSMView, KlarnaRegion, KlarnaTheme } from 'react-native-klarna-inapp-sdk'
import type { KlarnaOsmView as OsmView } from './types'

const environment = __DEV__ ? KlarnaEnvironment.Playground : KlarnaEnvironment.Production

export const KlarnaOsmView: OsmView = ({
  clientId,
  purchaseAmount,
  onHeightChange,
  onOSMViewError,
  style,
}) => (
  <View style={style}>
    {/* The maker's view keeps its height to itself. */}
    <View onLayout={({ nativeEvent }) => onHeightChange(nativeEvent.layout.height)}>
      <KlarnaOSMView
        clientId={clientId}
        purchaseAmount={String(purchaseAmount)}
        placementKey="credit-promotion-auto-size"
        locale="en-US"
        region={KlarnaRegion.NA}
        environment={environment}
        theme={KlarnaTheme.Light}
        onError={onOSMViewError}
      />
    </View>
  </View>
)
