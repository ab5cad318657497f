import { useRef, useState } from 'react'
import { NotFoundComponent } from '@/components/NotFound'
import { ScreenWrapper } from '@/components/ScreenWrapper'
import { TopBar } from '@/components/TopBar'
import {
  $webView,
  EmbeddedPage,
  useWebViewHistory,
  useWebviewRouteData,
  type WebViewParams,
} from '@/features/webView'
import { translate } from '@/i18n'
import { makeScreen, type ScreenName, useRouteData } from '@/navigation'
import { parsePageAddress, type WebPageHandle } from '@/platform/webPage'
import { iconRegistry } from '@/theme'

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.WebView]: WebViewParams
  }
}

function WebViewScreen() {
  const params = useRouteData<WebViewParams>()
  const { source, ...settings } = useWebviewRouteData(params)
  const page = useRef<WebPageHandle>(null)
  const [setCanGoBack, goBack] = useWebViewHistory(page)
  const [address, setAddress] = useState(source?.uri)
  // Whoever sent a link may lead anywhere, so the shopper is told where that is.
  const host = params.openedByLink && parsePageAddress(address)?.host
  const pageTitle = params.title || host || translate('screenTitles.externalWebpage')
  return (
    <ScreenWrapper disableScroll safeAreaEdges={['top']}>
      <TopBar
        leftIcon={iconRegistry.arrowBack}
        onPressLeftIcon={goBack}
        title={source ? pageTitle : translate('notFound.title')}
        containerStyle={$webView.topBar}
      />
      {source ? (
        <EmbeddedPage
          ref={page}
          source={source}
          onStateChange={({ canGoBack, url }) => {
            setCanGoBack(canGoBack)
            setAddress(url)
          }}
          {...settings}
        />
      ) : (
        <NotFoundComponent hasOwnTopBar />
      )}
    </ScreenWrapper>
  )
}

export const WebView = makeScreen(WebViewScreen, ['uri'])
