import { KeyAvoidingView } from '@/components/KeyAvoidingView'
import { LoadFailure } from '@/components/LoadFailure'
import { renderScreenLoader } from '@/components/ScreenLoader'
import { WebPage, type WebPageProps } from '@/platform/webPage'

/** A web page with the app's own loader and failure. Its fields stay above the keyboard, also in older web views. */
export const EmbeddedPage = (props: WebPageProps) => (
  <KeyAvoidingView ignoreBottomInset>
    <WebPage
      renderLoading={renderScreenLoader}
      renderFailure={(retry) => <LoadFailure onRetry={retry} />}
      {...props}
    />
  </KeyAvoidingView>
)
