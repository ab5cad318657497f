/*
 * Draws a small uppercase label on a tinted ground, with its text taken from the translations.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { Text } from '../Text'

/**
 * The caller's style comes last, so it can override the container's own.
 */
export const FinalSaleTag = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[$finalSaleTag.container, style]}>
    <Text type="tag" uppercase tx="common.finalSale" style={$finalSaleTag.text} />
  </View>
)

export const $finalSaleTag = StyleSheet.create({
  container: {
    borderRadius: 2,
    paddingHorizontal: spacing.tiny,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  text: { color: colors.textButtonLabelSecondary, letterSpacing: 0.4 },
})
