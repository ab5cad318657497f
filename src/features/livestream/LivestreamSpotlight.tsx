import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useLivestreamCms } from '@/services/dato'
import { LivestreamCard } from './LivestreamCard'

/** The next live show. It takes no space as long as none is known. */
export function LivestreamSpotlight({ containerStyle }: { containerStyle?: StyleProp<ViewStyle> }) {
  const { value } = useLivestreamCms()
  if (!value) return null
  return (
    <View style={containerStyle}>
      <LivestreamCard {...value} />
    </View>
  )
}
