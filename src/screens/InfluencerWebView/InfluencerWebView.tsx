import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Analytics } from '@/analytics'
import { LoadFailure, ScreenLoader, ScreenWrapper } from '@/components'
import { Config } from '@/config'
import { useMemberRecord } from '@/features/ambassador'
import { $webView, TitledPage, useWebViewHistory } from '@/features/webView'
import { makeScreen, type ScreenName, useRouteData } from '@/navigation'
import type { WebPageHandle, WebPageSource } from '@/platform/webPage'
import { obtainAccessToken } from '@/services/ambassador'
import { iconRegistry } from '@/theme'
import { useDidUnmount } from '@/utils/hooks'
import { serializeParams } from '@/utils/http'
import { isIOS } from '@/utils/platform'

/** `onClose` runs once the site is left, by whichever way. */
type RouteData = { onClose?: () => void }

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
  const [{ value, error }, reload] = useMemberRecord(['token'], (member) => obtainAccessToken(member))
  // Another one would load the site anew, whatever the member does there.
  const [token, setToken] = useState(value)
  if (value && !token) setToken(value)
  const page = useRef<WebPageHandle>(null)
  const [setCanGoBack, goBack] = useWebViewHistory(page)
  useDidUnmount(() => onClose?.())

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
            {error ? <LoadFailure onRetry={reload} /> : <ScreenLoader />}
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
