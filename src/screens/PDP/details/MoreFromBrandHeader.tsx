import { Image, StyleSheet } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'

type Props = { title?: string; onPress: () => void }

/** Stands above more products of a brand, and leads to all of them. */
export const MoreFromBrandHeader = ({ title, onPress }: Props) =>
  title ? (
    <Touchable hitSlop="auto" onPress={onPress} style={$moreFromBrand.header}>
      <Text type="brandLgMedium" uppercase text={title} style={$moreFromBrand.title} />
      <Image source={iconRegistry.chevronRight16Px} />
    </Touchable>
  ) : null

const $moreFromBrand = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: spacing.medium,
    marginBottom: spacing.medium,
  },
  title: { flexShrink: 1, letterSpacing: 0.5 },
})
