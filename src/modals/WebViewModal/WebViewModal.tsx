import { useRef } from 'react'
import { TitledPage, useWebViewHistory, useWebviewRouteData, type WebViewParams } from '@/features/webView'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import type { WebPageHandle } from '@/platform/webPage'

type Props = ModalProps & Pick<WebViewParams, 'uri' | 'source' | 'title'>

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.WebView]: Props
  }
}

function WebViewModalContent({ uri, source, title }: Props) {
  const settings = useWebviewRouteData({ uri, source })
  const page = useRef<WebPageHandle>(null)
  const [setCanGoBack, goBack] = useWebViewHistory(page)
  return (
    <TitledPage
      ref={page}
      bar={{ onPressLeftIcon: goBack, title }}
      onStateChange={({ canGoBack }) => setCanGoBack(canGoBack)}
      {...settings}
    />
  )
}

export const WebViewModal = makeModal(WebViewModalContent, ['uri'])
