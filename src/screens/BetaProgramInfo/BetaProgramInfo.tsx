import { StyleSheet } from 'react-native'
import { ScreenWrapper, Text } from '@/components'
import { makeScreen } from '@/navigation'
import { spacing } from '@/theme'

const BetaProgramInfoScreen = () => (
  <ScreenWrapper contentContainerStyle={$betaProgramInfo.content}>
    <Text type="bodyMedium" accessibilityRole="header" tx="shoppingAssistant.betaHeading" />
    <Text tx="shoppingAssistant.betaText" />
  </ScreenWrapper>
)

export const BetaProgramInfo = makeScreen(BetaProgramInfoScreen)

const $betaProgramInfo = StyleSheet.create({
  content: { gap: spacing.medium, paddingVertical: spacing.large, paddingHorizontal: spacing.medium },
})
