import { use, useEffect, useEffectEvent, useState } from 'react'
import { View } from 'react-native'
import { branch } from '@/analytics'
import { Pager, ScreenWrapper, TabBar, useTabState } from '@/components'
import { Tooltip, TooltipChannel, TooltipContext } from '@/components/Tooltip'
import { translate } from '@/i18n'
import { makeScreen, useDidAppearEvent } from '@/navigation'
import { findLateOrder } from '@/store/cart/cartActionFunctions'
import { useAppDispatch } from '@/store/store'
import { noop } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { CartComponent } from './CartComponent'
import { SaveForLaterComponent } from './SaveForLaterComponent'
import { $cartComponent } from './styles'

enum CartTabKeys {
  CART = 'cart',
  SAVED = 'saved',
}

const cartRoutes = [
  { key: CartTabKeys.CART, title: translate('cart.bag') },
  { key: CartTabKeys.SAVED, title: translate('cart.savedForLater') },
]

function CartScreen() {
  const [activeTab, , setTab, pagerRef] = useTabState(cartRoutes)
  const { setTooltipMessage } = use(TooltipContext)
  const dispatch = useAppDispatch()
  // The screen is made with the app. What only it shows is not asked for before.
  const [wasShown, setWasShown] = useState(false)

  useDidAppearEvent(() => {
    setWasShown(true)
    setTab(CartTabKeys.CART)
    branch.viewCart().catch(noop)
    findLateOrder(dispatch).catch(reportError)
  })
  // Only when a tab is left: this screen is made in the background, while another may be showing a message.
  const clearTooltip = useEffectEvent((_tab?: string) => setTooltipMessage())
  useEffect(() => () => clearTooltip(activeTab), [activeTab])

  return (
    <ScreenWrapper disableScroll>
      <TabBar
        routes={cartRoutes}
        active={activeTab}
        onPress={setTab}
        maxFontSizeMultiplier={1}
        style={$cartComponent.tabBar}
      />
      <View style={$cartComponent.tooltips}>
        <Tooltip channel={TooltipChannel.SaveForLaterUpdate} />
      </View>
      <Pager ref={pagerRef}>
        <CartComponent key={CartTabKeys.CART} />
        <View key={CartTabKeys.SAVED} style={{ flex: 1 }}>
          {wasShown && <SaveForLaterComponent />}
        </View>
      </Pager>
    </ScreenWrapper>
  )
}

export const Cart = makeScreen(CartScreen)
