/*
 * Draws the icon of a bottom tab and, on the cart tab, a badge with the number of pieces. The
 * badge reads the store itself, so a new count redraws the badge without redrawing the tab icons.
 */
import { StyleSheet, View } from 'react-native'
import { AppTabs } from '@/navigation/names'
import type { TabConfig } from '@/navigation/types'
import { selectCartItemCount } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { colors } from '@/theme/colors'
import { fontFamily } from '@/theme/fontFamily'
import { Icon } from '../Icon'
import { Text } from '../Text'

type Props = { active?: boolean; tab: TabConfig }

/**
 * An active tab without a `selectedIcon` keeps its plain icon.
 */
export const BottomTabIcon = ({ active, tab }: Props) => (
  <View>
    <Icon icon={(active && tab.selectedIcon) || tab.icon} style={$bottomTabIcon.icon} />
    {tab.name === AppTabs.CART_TAB && <CartBadge />}
  </View>
)

/** The number of pieces in the cart, over the corner of an icon. */
export function CartBadge() {
  // An empty cart shows no badge at all rather than a 0.
  const count = useAppSelector(selectCartItemCount)
  if (!count) return null
  return (
    <View style={$bottomTabIcon.badge}>
      <Text allowFontScaling={false} style={$bottomTabIcon.badgeText} text={String(count)} />
    </View>
  )
}

/**
 * The badge's measures follow from this: it sits about 5.3 above and 10.7 beyond the icon's
 * corner, with a font size of about 10.7. The width is only a minimum, so longer numbers widen the
 * badge, while its height is fixed, which is why the text must not scale with the system font
 * size.
 */
const kDiameter = 16

const $bottomTabIcon = StyleSheet.create({
  icon: { width: 22, height: 22 },
  badge: {
    position: 'absolute',
    top: -kDiameter / 3,
    right: (-2 * kDiameter) / 3,
    minWidth: kDiameter,
    height: kDiameter,
    borderRadius: kDiameter / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.badgeBackgroundPrimary,
  },
  badgeText: {
    ...fontFamily.lexend.medium,
    fontSize: kDiameter / 1.5,
    lineHeight: kDiameter,
    color: colors.systemBackgroundPrimary,
  },
})
