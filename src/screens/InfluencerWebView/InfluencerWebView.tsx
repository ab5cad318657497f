import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Analytics } from '@/analytics'
import { LoadFailure, ScreenLoader, ScreenWrapper, TopBar } from '@/components'
import { Config } from '@/config'
import { $webView, EmbeddedPage, useWebViewHistory } from '@/features/webView'
import { makeScreen, type ScreenName, useRouteData } from '@/navigation'
import type { WebPageHandle, WebPageSource } from '@/platform/webPage'
import { selectAccountEmail, selectCustomerId } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { iconRegistry } from '@/theme'
import { serializeParams } from '@/utils/http'
import { isIOS } from '@/utils/platform'
import { useShopifyJwt } from './useShopifyJwt'

type RouteData = { onClose: () => void }

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.InfluencerWebView]: RouteData
  }
}

/** The site signs the member in by this form. */
const signInRequest = (token: string): WebPageSource => ({
  uri: Config.kvobaDomain,
  method: 'POST',
  body: serializeParams({ id_token: token, sitekey: 'vkh' }),
  // Android sets the type itself, and takes no headers with a form.
  ...(isIOS && { headers: { 'Content-Type': 'application/x-www-form-urlencoded' } }),
})

function InfluencerWebViewScreen() {
  const { onClose } = useRouteData<RouteData>()
  const [token, loading, reloadToken] = useShopifyJwt(
    useAppSelector(selectCustomerId),
    useAppSelector(selectAccountEmail),
  )
  const page = useRef<WebPageHandle>(null)
  const [setCanGoBack, goBack] = useWebViewHistory(page, onClose)

  return (
    <ScreenWrapper disableScroll safeAreaEdges={['top']}>
      <TopBar
        leftIcon={iconRegistry.arrowBack}
        onPressLeftIcon={goBack}
        titleTx="screenTitles.influencerProgram"
        containerStyle={$webView.topBar}
      />
      {token && Config.kvobaDomain ? (
        <EmbeddedPage
          ref={page}
          source={signInRequest(token)}
          onLoad={(url) => Analytics.trackScreenView(url)}
          onStateChange={({ canGoBack }) => setCanGoBack(canGoBack)}
        />
      ) : (
        <View style={$influencerWebView.standIn}>
          {loading ? <ScreenLoader /> : <LoadFailure onRetry={reloadToken} />}
        </View>
      )}
    </ScreenWrapper>
  )
}

export const InfluencerWebView = makeScreen(InfluencerWebViewScreen)

const $influencerWebView = StyleSheet.create({ standIn: { flex: 1, overflow: 'hidden' } })
