import { StyleSheet, View } from 'react-native'
import { attentive } from '@/analytics'
import { Button, Text } from '@/components'
import { colors, spacing } from '@/theme'
import type { BlockProps } from './types'

/** It keeps a margin of its own instead of the page's spacing. */
export const LandingSweepstakes = ({
  primaryText,
  secondaryText,
  ctaText,
  ctaAccessibilityLabel,
}: BlockProps<'LandingSweepstake'>) => (
  <View style={$landingSweepstakes.container}>
    <Text type="subtitleSemiBold" center text={primaryText} />
    <Text center text={secondaryText} />
    <Button
      text={ctaText}
      accessibilityLabel={ctaAccessibilityLabel}
      onPress={attentive.triggerCreative}
      style={$landingSweepstakes.button}
    />
  </View>
)

const $landingSweepstakes = StyleSheet.create({
  container: {
    alignItems: 'center',
    gap: spacing.extraSmall,
    margin: spacing.medium,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.extraLarge,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  button: { width: '80%', marginTop: spacing.medium },
})
