import { StyleSheet, View } from 'react-native'
import { Button, ButtonType } from '@/components/Button'
import { WriteFailure } from '@/components/WriteFailure'
import { spacing } from '@/theme/layout'

/** Stands above products that stay because those that were asked for did not come. */
export const ListingFailure = ({ onRetry }: { onRetry: () => unknown }) => (
  <View style={$listingFailure.container}>
    <WriteFailure />
    <Button type={ButtonType.secondary} tx="profileForm.tryAgain" onPress={onRetry} />
  </View>
)

const $listingFailure = StyleSheet.create({
  container: { gap: spacing.extraSmall, marginHorizontal: spacing.medium, marginBottom: spacing.medium },
})
