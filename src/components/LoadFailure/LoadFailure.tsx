import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { illustrations } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import { Button, ButtonType } from '../Button'
import { Text } from '../Text'

type Props = { onRetry?: () => unknown; style?: StyleProp<ViewStyle> }

/** Takes the place of content that could not be loaded. The screen's title and tabs stay. */
export const LoadFailure = ({ onRetry, style }: Props) => (
  <View style={[$loadFailure.container, style]}>
    <Image source={illustrations.failedLoad} resizeMode="contain" style={$loadFailure.picture} />
    <Text announced type="h3" center tx="errorScreen.title" style={$loadFailure.title} />
    <Button
      type={ButtonType.secondary}
      tx="profileForm.tryAgain"
      enableLoading
      onPress={onRetry}
      style={$loadFailure.button}
    />
  </View>
)

const $loadFailure = StyleSheet.create({
  container: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.medium,
    // Seen as the middle, the group has to stand a little above it.
    paddingBottom: 56,
  },
  picture: { width: 48, height: 48 },
  title: { marginTop: spacing.large, marginBottom: 28 },
  button: { width: 200 },
})
