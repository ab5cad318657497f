import { View } from 'react-native'
import { Ghost, GhostChild } from '@/components'
import { $addressBookGhost } from './styles'

export const AddressBookGhost = () => (
  <Ghost>
    {[0, 1, 2].map((row) => (
      <View key={row} style={$addressBookGhost.row}>
        <GhostChild height={15} width="33%" />
        <GhostChild height={30} width="80%" />
        <GhostChild height={30} width="80%" />
      </View>
    ))}
  </Ghost>
)
