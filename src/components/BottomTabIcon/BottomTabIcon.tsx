import { StyleSheet, View } from 'react-native'
import { AppTabs } from '@/navigation/names'
import type { TabConfig } from '@/navigation/types'
import { useAppSize } from '@/platform/appSize'
import { selectCartItemCount } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { colors } from '@/theme/colors'
import { fontFamily } from '@/theme/fontFamily'
import { Icon } from '../Icon'
import { Text } from '../Text'

type Props = { active?: boolean; tab: TabConfig }

export const BottomTabIcon = ({ active, tab }: Props) => (
  <View>
    <Icon icon={(active && tab.selectedIcon) || tab.icon} style={$bottomTabIcon.icon} />
    {tab.name === AppTabs.CART_TAB && <CartBadge />}
  </View>
)

/** The number of pieces in the cart, over the corner of an icon. */
export function CartBadge() {
  const count = useAppSelector(selectCartItemCount)
  const { fontScale } = useAppSize()
  if (!count) return null
  // The system makes the number larger with its text size, so the badge is drawn smaller by as much.
  const diameter = 16 / fontScale
  const $place = {
    top: -diameter / 3,
    right: (-2 * diameter) / 3,
    minWidth: diameter,
    height: diameter,
    borderRadius: diameter / 2,
  }
  return (
    <View style={[$bottomTabIcon.badge, $place]}>
      <Text
        style={[$bottomTabIcon.badgeText, { fontSize: diameter / 1.5, lineHeight: diameter }]}
        text={String(count)}
      />
    </View>
  )
}

const $bottomTabIcon = StyleSheet.create({
  icon: { width: 22, height: 22 },
  badge: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.badgeBackgroundPrimary,
  },
  badgeText: { ...fontFamily.lexend.medium, color: colors.systemBackgroundPrimary },
})
