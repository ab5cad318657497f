import { LoadFailure, ScreenLoader, ScreenWrapper } from '@/components'
import { NotFoundComponent } from '@/components/NotFound'
import { makeScreen, useHeaderRightUpdater, useRouteData } from '@/navigation'
import { useLandingPageCms } from '@/services/dato'
import { LandingContextProvider } from './LandingContext'
import { LandingPageComponents } from './LandingPageComponents'
import { NotificationButton } from './NotificationButton'

function LandingPageScreen() {
  const { landingId } = useRouteData<{ landingId: string }>()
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
