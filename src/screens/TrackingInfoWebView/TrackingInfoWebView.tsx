import { NotFoundComponent } from '@/components/NotFound'
import { ScreenWrapper } from '@/components/ScreenWrapper'
import { EmbeddedPage, useWebviewRouteData, type WebViewParams } from '@/features/webView'
import { makeScreen, type ScreenName, useAppNavigation, useRouteData } from '@/navigation'
import { parsePageAddress } from '@/platform/webPage'

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.TrackingInfoWebView]: WebViewParams
  }
}

/** Carriers' pages open these in the place of their own. */
const kBlockedOrigins = ['https://connect.facebook.net']

/** Where a parcel is, and the returns portal. */
function TrackingInfoScreen() {
  const params = useRouteData<WebViewParams>()
  const { source, ...settings } = useWebviewRouteData(params)
  const { updateTitle } = useAppNavigation()
  const showTitle = (url: string) => {
    // Whoever sent a link may lead anywhere, so the shopper is told where that is.
    const title = params.openedByLink ? parsePageAddress(url)?.host : params.title
    if (title) updateTitle(title)
  }
  return (
    <ScreenWrapper disableScroll>
      {source ? (
        <EmbeddedPage
          source={source}
          privateBrowsing
          blockedOrigins={kBlockedOrigins}
          onStateChange={({ url }) => showTitle(url)}
          {...settings}
        />
      ) : (
        <NotFoundComponent />
      )}
    </ScreenWrapper>
  )
}

export const TrackingInfoWebView = makeScreen(TrackingInfoScreen)
