import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { ScreenLoader, ScreenWrapper } from '@/components'
import { NotFoundComponent } from '@/components/NotFound'
import { Config } from '@/config'
import { TitledPage, useWebviewRouteData, type WebViewParams } from '@/features/webView'
import { translate } from '@/i18n'
import { AppTabs, makeScreen, type ScreenName, useAppNavigation, useRouteData } from '@/navigation'
import { showAlert } from '@/platform/alert'
import { setCartItemRestrictions } from '@/store/cart/cartActionFunctions'
import { useAppDispatch } from '@/store/store'
import { readRequest } from './requests'
import { useCheckoutPage } from './useCheckoutPage'
import { useCompletedCheckout } from './useCompletedCheckout'
import { usePaidCart } from './usePaidCart'

type RouteData = WebViewParams & {
  /** The tab of the page from which goods are bought without the cart */
  fromTab?: AppTabs
}

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.Checkout]: RouteData
  }
}

/** Whoever has bought without the cart goes back to the goods, not to the cart. */
function useReturnToTab(tab?: AppTabs) {
  const navigation = useNavigation()
  const goBack = useEffectEvent(() => {
    if (tab && tab !== AppTabs.CART_TAB && navigation.isFocused()) {
      setTimeout(() => navigation.getParent()?.goBack())
    }
  })
  useEffect(() => navigation.addListener('beforeRemove', () => goBack()), [navigation])
}

/** The shop's own web checkout. */
function CheckoutScreen() {
  const params = useRouteData<RouteData>()
  const { source, originWhitelist, userAgent } = useWebviewRouteData(params)
  const page = useCheckoutPage(source)
  const cart = usePaidCart(source?.uri)
  const onMessage = useCompletedCheckout(cart)
  const dispatch = useAppDispatch()
  const { open, pop } = useAppNavigation()
  useReturnToTab(params.fromTab)

  if (!source) {
    return (
      <ScreenWrapper disableScroll>
        <NotFoundComponent />
      </ScreenWrapper>
    )
  }

  const explainRestriction = (brands: string[]) => {
    const reasons = brands.map((brand) => translate('cart.stateRestricted', { brand }))
    if (reasons.length > 0) showAlert(translate('screenTitles.checkout'), reasons.join('\n\n'))
  }
  const onShouldStart = (url: string) => {
    const request = readRequest(url, source.uri)
    if (request?.screen) open(request.screen)
    if (request?.restrictedBrands) {
      if (cart) setCartItemRestrictions(dispatch, request.restrictedBrands)
      else explainRestriction(request.restrictedBrands)
      pop()
    }
    return !request
  }
  return (
    <ScreenWrapper disableScroll>
      {page ? (
        <TitledPage
          key={page.key}
          title={translate('screenTitles.checkout')}
          isOwnSite
          source={page.source}
          originWhitelist={originWhitelist}
          userAgent={userAgent}
          applePay
          onShouldStart={onShouldStart}
          messageOrigins={[Config.webView.host]}
          onMessage={onMessage}
        />
      ) : (
        <ScreenLoader />
      )}
    </ScreenWrapper>
  )
}

export const Checkout = makeScreen(CheckoutScreen)
