import { useRef } from 'react'
import { NotFoundComponent } from '@/components/NotFound'
import { TopBar } from '@/components/TopBar'
import { EmbeddedPage, useWebViewHistory, useWebviewRouteData, type WebViewParams } from '@/features/webView'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import type { WebPageHandle } from '@/platform/webPage'

type Props = ModalProps & Pick<WebViewParams, 'uri' | 'source' | 'title'>

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.WebView]: Props
  }
}

function WebViewModalContent({ uri, source: givenSource, title }: Props) {
  const { source, ...settings } = useWebviewRouteData({ uri, source: givenSource })
  const page = useRef<WebPageHandle>(null)
  const [setCanGoBack, goBack] = useWebViewHistory(page)
  return (
    <>
      <TopBar onPressLeftIcon={goBack} title={title} />
      {source ? (
        <EmbeddedPage
          ref={page}
          source={source}
          onStateChange={({ canGoBack }) => setCanGoBack(canGoBack)}
          {...settings}
        />
      ) : (
        <NotFoundComponent hasOwnTopBar />
      )}
    </>
  )
}

export const WebViewModal = makeModal(WebViewModalContent, ['uri'])
