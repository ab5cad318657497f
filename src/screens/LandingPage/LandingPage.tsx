import { LoadFailure, ScreenLoader, ScreenWrapper } from '@/components'
import { NotFoundComponent } from '@/components/NotFound'
import { makeScreen, type ScreenName, useHeaderRightUpdater, useRouteData } from '@/navigation'
import { useLandingPageCms } from '@/services/dato'
import { LandingContextProvider } from './LandingContext'
import { LandingPageComponents } from './LandingPageComponents'
import { NotificationButton } from './NotificationButton'

type RouteData = { landingId: string; title?: string; ref?: string }

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.Landing]: RouteData
  }
}

function LandingPageScreen() {
  const { landingId } = useRouteData<RouteData>()
  const { value: content, error, loading, refetch } = useLandingPageCms(landingId)
  useHeaderRightUpdater(<NotificationButton />)

  const renderBody = () => {
    if (content) {
      return (
        <LandingContextProvider content={content}>
          <LandingPageComponents landingData={content} />
        </LandingContextProvider>
      )
    }
    if (loading) return <ScreenLoader />
    return error ? <LoadFailure onRetry={refetch} /> : <NotFoundComponent />
  }

  return <ScreenWrapper>{renderBody()}</ScreenWrapper>
}

export const LandingPage = makeScreen(LandingPageScreen, ['landingId', 'ref'])
