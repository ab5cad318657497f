import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/Text'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

/** Lies over the first picture and shows that it can be pressed. */
export const DiscoverHelpTooltip = () => (
  <View style={$discoverHelpTooltip.container}>
    <View style={$discoverHelpTooltip.circle}>
      <View style={$discoverHelpTooltip.dot} />
    </View>
    <View style={$discoverHelpTooltip.box}>
      <Text type="bodyMedium" center tx="home.discoverTabHelp" />
    </View>
  </View>
)

const centered = { alignItems: 'center', justifyContent: 'center' } as const
const white = colors.systemBackgroundPrimary
const boxShadow = '0 2px 8px rgba(0, 0, 0, 0.14)'

const $discoverHelpTooltip = StyleSheet.create({
  container: {
    ...StyleSheet.absoluteFill,
    ...centered,
    gap: spacing.extraSmall,
    padding: spacing.extraSmall,
  },
  circle: { ...centered, width: 40, height: 40, borderRadius: 20, backgroundColor: `${white}80`, boxShadow },
  dot: { width: 18, height: 18, borderRadius: 9, backgroundColor: white },
  box: {
    paddingVertical: spacing.extraSmall,
    paddingHorizontal: spacing.small,
    borderRadius: 4,
    backgroundColor: white,
    boxShadow,
  },
})
