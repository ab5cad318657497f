/*
 * Draws a small tag with the translated "preloved" text in capitals; the caller's `style` is laid
 * over the container, so it can move or recolour the tag but not its text.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { Text } from '../Text'

export const PreLovedTag = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[$preLovedTag.container, style]}>
    <Text type="tag" uppercase tx="common.preloved" style={$preLovedTag.text} />
  </View>
)

export const $preLovedTag = StyleSheet.create({
  container: { borderRadius: 2, paddingHorizontal: spacing.tiny, backgroundColor: colors.backgroundGray },
  text: { color: colors.textPurple, letterSpacing: 0.4 },
})
