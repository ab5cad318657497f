import { View } from 'react-native'
import { Glyph } from '@/platform/photo'
import { imageAssets } from '@/theme/generated/pictures'
import { $homeScreen } from './styles'

export const HomeBanner = () => (
  <View style={$homeScreen.banner}>
    <Glyph picture={imageAssets.kvoBanner} style={$homeScreen.logo} />
  </View>
)
