import { View } from 'react-native'
import { Ghost, GhostChild } from '@/components'
import { spacing } from '@/theme'
import { $orders, kOrderImageWidth } from './styles'

const kThree = [0, 1, 2]

export const OrdersGhost = () => (
  <Ghost>
    <GhostChild height={36} containerStyle={$orders.search} />
    {[0, 1].map((row) => (
      <View key={row} style={$orders.row}>
        <View style={{ gap: spacing.tiny }}>
          {kThree.map((line) => (
            <GhostChild key={line} height={20} width={186} />
          ))}
        </View>
        <View style={$orders.ghostPictures}>
          {kThree.map((picture) => (
            <GhostChild key={picture} height={kOrderImageWidth} width={kOrderImageWidth} />
          ))}
        </View>
      </View>
    ))}
  </Ghost>
)
