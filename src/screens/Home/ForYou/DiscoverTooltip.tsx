import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/Text'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

/** Points up to the Discover tab. */
export const DiscoverTooltip = () => (
  <View style={$discoverTooltip.bubble}>
    <View style={$discoverTooltip.triangle} />
    <Text type="bodyMedium" center tx="home.discoverTabNudge" style={$discoverTooltip.text} />
  </View>
)

const kTriangle = 12

const $discoverTooltip = StyleSheet.create({
  bubble: {
    marginTop: kTriangle + spacing.tiny,
    marginHorizontal: spacing.medium,
    paddingVertical: spacing.small,
    paddingHorizontal: spacing.small,
    borderRadius: 4,
    backgroundColor: colors.textPrimary,
  },
  triangle: {
    position: 'absolute',
    top: 1 - kTriangle,
    right: '33.3%',
    marginRight: -kTriangle,
    borderLeftWidth: kTriangle,
    borderRightWidth: kTriangle,
    borderBottomWidth: kTriangle,
    borderColor: colors.transparent,
    borderBottomColor: colors.textPrimary,
  },
  text: { color: colors.textButtonLabelPrimary },
})
