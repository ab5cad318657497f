import { Image, StyleSheet, View } from 'react-native'
import { imageAssets } from '@/theme'

/** The shop's name, for a place that is still to be built. */
export const Placeholder = () => (
  <View style={$placeholder.container}>
    <Image source={imageAssets.kvoBanner} />
  </View>
)

const $placeholder = StyleSheet.create({
  container: { alignItems: 'center', flex: 1, justifyContent: 'center' },
})
