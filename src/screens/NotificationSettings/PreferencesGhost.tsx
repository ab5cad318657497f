import { View } from 'react-native'
import { Ghost, GhostChild } from '@/components'
import { $notificationSettings, kBarHeight } from './styles'

export const PreferencesGhost = ({ numberOfTypes = 1 }: { numberOfTypes?: number }) => (
  <Ghost>
    {Array.from({ length: numberOfTypes }, (_, row) => (
      <View key={row}>
        <GhostChild height={kBarHeight} />
        <View style={$notificationSettings.description} />
      </View>
    ))}
  </Ghost>
)
