import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Analytics } from '@/analytics'
import { LoadFailure, ScreenLoader, ScreenWrapper } from '@/components'
import { Config } from '@/config'
import { $webView, TitledPage, useWebViewHistory } from '@/features/webView'
import { makeScreen, type ScreenName, useRouteData } from '@/navigation'
import type { WebPageHandle, WebPageSource } from '@/platform/webPage'
import { obtainAccessToken } from '@/services/ambassador'
import { selectAccount } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { iconRegistry } from '@/theme'
import { reportError } from '@/utils/errors'
import { useComponentDidMount } from '@/utils/hooks'
import { serializeParams } from '@/utils/http'
import { isIOS } from '@/utils/platform'
import { useAPIResultState } from '@/utils/results'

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
  const member = useAppSelector(selectAccount)
  const [{ value: token, error }, run] = useAPIResultState<string>()
  const loadToken = () => member && run(obtainAccessToken(member)).catch(reportError)
  useComponentDidMount(loadToken)
  const page = useRef<WebPageHandle>(null)
  const [setCanGoBack, goBack] = useWebViewHistory(page, onClose)

  return (
    <ScreenWrapper disableScroll safeAreaEdges={['top']}>
      <TitledPage
        ref={page}
        bar={{
          leftIcon: iconRegistry.arrowBack,
          onPressLeftIcon: goBack,
          titleTx: 'screenTitles.influencerProgram',
          containerStyle: $webView.topBar,
        }}
        source={token && Config.kvobaDomain ? signInRequest(token) : undefined}
        isOwnSite
        standIn={
          <View style={$influencerWebView.standIn}>
            {error ? <LoadFailure onRetry={loadToken} /> : <ScreenLoader />}
          </View>
        }
        onLoad={(url) => Analytics.trackScreenView(url)}
        onStateChange={({ canGoBack }) => setCanGoBack(canGoBack)}
      />
    </ScreenWrapper>
  )
}

export const InfluencerWebView = makeScreen(InfluencerWebViewScreen)

const $influencerWebView = StyleSheet.create({ standIn: { flex: 1, overflow: 'hidden' } })
