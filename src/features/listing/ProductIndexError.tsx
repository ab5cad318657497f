import { Image, StyleSheet, View } from 'react-native'
import { Button } from '@/components/Button'
import { Text } from '@/components/Text'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'

type Props = { error?: unknown; onCTAPress?: () => void }

/** Takes the place of a search by photo that has failed. */
export const ProductIndexError = ({ onCTAPress }: Props) => (
  <View style={$productIndexError.container}>
    <Image source={iconRegistry.warning} resizeMode="contain" style={$productIndexError.icon} />
    <Text announced center tx="searchWithPhoto.uploadingPhotoError" style={$productIndexError.message} />
    {onCTAPress && <Button tx="common.ok" onPress={() => onCTAPress()} style={$productIndexError.button} />}
  </View>
)

const $productIndexError = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 75 },
  icon: { width: 40, height: 40, marginBottom: spacing.large },
  message: { marginBottom: spacing.large },
  button: { width: 200 },
})
