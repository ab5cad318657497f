import { WebPage, type WebPageProps } from '@/platform/webPage'
import { LoadFailure } from '../LoadFailure'
import { renderScreenLoader } from '../ScreenLoader'

/** A web page with the app's own loader and failure. */
export const EmbeddedPage = (props: WebPageProps) => (
  <WebPage
    renderLoading={renderScreenLoader}
    renderFailure={(retry) => <LoadFailure onRetry={retry} />}
    {...props}
  />
)
