/*
 * Draws a centred placeholder picture on a tinted ground; the container sets no size itself, so
 * the caller's style, merged last, gives it one and may also replace the ground.
 */
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '@/theme/colors'
import { imageAssets } from '@/theme/generated/pictures'

/** Takes the place of a product's picture where there is none. */
export const MissingImage = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[$missingImage.container, style]}>
    <Image source={imageAssets.missingImage} style={$missingImage.picture} />
  </View>
)

const $missingImage = StyleSheet.create({
  container: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.systemBackgroundSecondary,
  },
  picture: { tintColor: colors.textInactive },
})
