import { LoadFailure } from '@/components/LoadFailure'
import { renderScreenLoader } from '@/components/ScreenLoader'
import { WebPage, type WebPageProps } from '@/platform/webPage'

/** A web page with the app's own loader and failure. */
export const EmbeddedPage = (props: WebPageProps) => (
  <WebPage
    renderLoading={renderScreenLoader}
    renderFailure={(retry) => <LoadFailure onRetry={retry} />}
    {...props}
  />
)
