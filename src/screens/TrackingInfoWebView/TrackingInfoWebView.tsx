import { NotFoundComponent } from '@/components/NotFound'
import { ScreenWrapper } from '@/components/ScreenWrapper'
import { EmbeddedPage, useWebviewRouteData, type WebViewParams } from '@/features/webView'
import { makeScreen, type ScreenName, useAppNavigation, useRouteData } from '@/navigation'

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.TrackingInfoWebView]: WebViewParams
  }
}

/** Carriers' pages open these in the place of their own. */
const kBlockedOrigins = ['https://connect.facebook.net']

const blockIntrusivePopups = (url: string) => !kBlockedOrigins.some((origin) => url.startsWith(origin))

/** Where a parcel is, and the returns portal. */
function TrackingInfoScreen() {
  const params = useRouteData<WebViewParams>()
  const { source, ...settings } = useWebviewRouteData(params)
  const { updateTitle } = useAppNavigation()
  return (
    <ScreenWrapper disableScroll>
      {source ? (
        <EmbeddedPage
          source={source}
          privateBrowsing
          onShouldStart={blockIntrusivePopups}
          onStateChange={() => params.title && updateTitle(params.title)}
          {...settings}
        />
      ) : (
        <NotFoundComponent />
      )}
    </ScreenWrapper>
  )
}

export const TrackingInfoWebView = makeScreen(TrackingInfoScreen)
