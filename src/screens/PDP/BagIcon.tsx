import { View } from 'react-native'
import { CartBadge, Icon } from '@/components'
import { translate } from '@/i18n'
import { AppTabs, ScreenName, useAppNavigation } from '@/navigation'

/** Leads to the cart, and back to it when the page was opened from there. */
export function BagIcon() {
  const { getActiveTab, popToRoot, open } = useAppNavigation()
  const openCart = () => (getActiveTab() === AppTabs.CART_TAB ? popToRoot() : open(ScreenName.Cart))
  return (
    <View>
      <Icon icon="bag" size={24} accessibilityLabel={translate('a11y.cart.openBag')} onPress={openCart} />
      <CartBadge />
    </View>
  )
}
