import { useRef } from 'react'
import { ScreenWrapper } from '@/components'
import { Config } from '@/config'
import { $webView, TitledPage, useWebViewHistory, useWebviewRouteData } from '@/features/webView'
import { translate } from '@/i18n'
import { makeScreen, ScreenName, useAppNavigation } from '@/navigation'
import type { WebPageHandle } from '@/platform/webPage'
import { iconRegistry } from '@/theme'
import { useLivestreamMessages } from './useLivestreamMessages'

const kLivePage = `${Config.kvoDomain}/pages/live`
const kBlockedOrigins = ['https://firebaseio.com', 'https://*.firebaseio.com']

function LivestreamWebViewScreen() {
  const settings = useWebviewRouteData({ uri: kLivePage })
  const page = useRef<WebPageHandle>(null)
  const [setCanGoBack, goBack] = useWebViewHistory(page)
  const handleWindowMessage = useLivestreamMessages(page)
  const { open } = useAppNavigation()
  return (
    <ScreenWrapper disableScroll safeAreaEdges={['top']}>
      <TitledPage
        {...settings}
        ref={page}
        bar={{
          leftIcon: iconRegistry.arrowBack,
          onPressLeftIcon: goBack,
          titleTx: 'screenTitles.livestreams',
          rightIcon: iconRegistry.notification24Px,
          rightIconAccessibilityLabel: translate('screenTitles.notifications'),
          onPressRightIcon: () => open(ScreenName.Notifications),
          containerStyle: $webView.topBar,
        }}
        blockedOrigins={kBlockedOrigins}
        onMessage={handleWindowMessage}
        onStateChange={({ canGoBack }) => setCanGoBack(canGoBack)}
      />
    </ScreenWrapper>
  )
}

export const LivestreamWebView = makeScreen(LivestreamWebViewScreen)
