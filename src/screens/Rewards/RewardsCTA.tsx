import { Image, StyleSheet } from 'react-native'
import { Text, Touchable } from '@/components'
import { colors, iconRegistry, spacing } from '@/theme'

export const RewardsCTA = ({ title, onPress }: { title: string; onPress: () => unknown }) => (
  <Touchable onPress={() => onPress()} style={$rewardsCTA.row}>
    <Text type="bodySm" text={title} style={$rewardsCTA.title} />
    <Image source={iconRegistry.chevronRight16Px} />
  </Touchable>
)

const $rewardsCTA = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: spacing.medium,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.separatorPrimary,
  },
  title: { flex: 1 },
})
