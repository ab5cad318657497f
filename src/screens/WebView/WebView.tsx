import { useRef } from 'react'
import { ScreenWrapper } from '@/components/ScreenWrapper'
import {
  $webView,
  TitledPage,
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
  const settings = useWebviewRouteData(params)
  const page = useRef<WebPageHandle>(null)
  const [setCanGoBack, goBack] = useWebViewHistory(page)
  // A link brings no title.
  const host = params.openedByLink && parsePageAddress(settings.source?.uri)?.host
  return (
    <ScreenWrapper disableScroll safeAreaEdges={['top']}>
      <TitledPage
        ref={page}
        bar={{
          leftIcon: iconRegistry.arrowBack,
          onPressLeftIcon: goBack,
          title: params.title || host || translate('screenTitles.externalWebpage'),
          containerStyle: $webView.topBar,
        }}
        onStateChange={({ canGoBack }) => setCanGoBack(canGoBack)}
        {...settings}
      />
    </ScreenWrapper>
  )
}

export const WebView = makeScreen(WebViewScreen, ['uri'])
