import { Image, StyleSheet, View } from 'react-native'
import { Text, Touchable } from '@/components'
import type { TxKey } from '@/i18n'
import { colors, type IconKey, iconRegistry, spacing } from '@/theme'

type Props = {
  assistantEnabled: boolean
  openAssistantSearch?: () => void
  openImageSearch: () => void
  openColorSearch: () => void
}

/** The ways to search without typing. */
export const SearchMethodPills = ({
  assistantEnabled,
  openAssistantSearch,
  openImageSearch,
  openColorSearch,
}: Props) => (
  <View style={$searchMethodPills.container}>
    {assistantEnabled && <Pill icon="starsViolet" tx="shop.aiSearch" onPress={openAssistantSearch} />}
    <Pill icon="camera" tx="shop.photoSearch" onPress={openImageSearch} />
    <Pill icon="color" tx="shop.colorSearch" onPress={openColorSearch} />
  </View>
)

const Pill = ({ icon, tx, onPress }: { icon: IconKey; tx: TxKey; onPress?: () => void }) => (
  <Touchable hitSlop={{ top: 4, bottom: 4 }} onPress={() => onPress?.()} style={$searchMethodPills.pill}>
    <Image source={iconRegistry[icon]} resizeMode="contain" style={$searchMethodPills.icon} />
    <Text type="captionSm" allowFontScaling={false} numberOfLines={1} tx={tx} />
  </Touchable>
)

const $searchMethodPills = StyleSheet.create({
  container: { flexDirection: 'row', gap: spacing.extraSmall, marginTop: spacing.small },
  pill: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.tiny,
    height: 36,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.bordersPrimary,
  },
  icon: { width: 12, height: 12 },
})
