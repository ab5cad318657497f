import { ScreenWrapper } from '@/components/ScreenWrapper'
import { TitledPage, useWebviewRouteData, type WebViewParams } from '@/features/webView'
import { translate } from '@/i18n'
import { makeScreen, type ScreenName, useDidDisappearEvent, useRouteData } from '@/navigation'

type Params = WebViewParams & { onLeave?: () => void }

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.TrackingInfoWebView]: Params
  }
}

/** Carriers' pages open these in the place of their own. */
const kBlockedOrigins = ['https://connect.facebook.net']

/** Where a parcel is, and the returns portal. */
function TrackingInfoScreen() {
  const params = useRouteData<Params>()
  const settings = useWebviewRouteData(params)
  useDidDisappearEvent(() => params.onLeave?.())
  return (
    <ScreenWrapper disableScroll>
      <TitledPage
        privateBrowsing
        blockedOrigins={kBlockedOrigins}
        {...settings}
        title={params.title || translate('screenTitles.trackingInfo')}
      />
    </ScreenWrapper>
  )
}

export const TrackingInfoWebView = makeScreen(TrackingInfoScreen)
