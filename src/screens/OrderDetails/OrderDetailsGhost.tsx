import { View } from 'react-native'
import { Ghost, GhostChild } from '@/components'
import { spacing } from '@/theme'
import { $myOrderDetails, $orderDetailsHeader, $orderDetailsProductItem, kLinePicture } from './styles'

export const OrderDetailsGhost = () => (
  <Ghost containerStyle={$myOrderDetails.container}>
    <View style={[$orderDetailsHeader.container, { gap: spacing.tiny }]}>
      <GhostChild height={22} width={100} />
      <GhostChild height={20} width={170} />
    </View>
    <View style={$orderDetailsProductItem.container}>
      <GhostChild height={24} width={90} />
      <View style={$orderDetailsProductItem.item}>
        <GhostChild {...kLinePicture} />
        <View style={$orderDetailsProductItem.texts}>
          <GhostChild height={22} width="80%" />
          <GhostChild height={22} width="35%" />
        </View>
      </View>
    </View>
  </Ghost>
)
