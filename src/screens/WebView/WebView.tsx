import { useRef } from 'react'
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
import type { WebPageHandle } from '@/platform/webPage'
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
  const pageTitle =
    typeof params.title === 'string' ? params.title : translate('screenTitles.externalWebpage')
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
          onStateChange={({ canGoBack }) => setCanGoBack(canGoBack)}
          {...settings}
        />
      ) : (
        <NotFoundComponent hasOwnTopBar />
      )}
    </ScreenWrapper>
  )
}

export const WebView = makeScreen(WebViewScreen, ['uri'])
