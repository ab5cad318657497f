import { useRef } from 'react'
import { payPalLogin } from '@/features/ambassador'
import { TitledPage, useWebviewRouteData } from '@/features/webView'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import type { WebPageState } from '@/platform/webPage'
import { KvoError } from '@/types'
import { reportError } from '@/utils/errors'

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.PayPalLoginWebView]: ModalProps<string>
  }
}

/** Shows PayPal's login, and answers with the code that it returns with. */
function PayPalLoginWebView({ resolve, reject }: ModalProps<string>) {
  const settings = useWebviewRouteData({
    uri: payPalLogin?.connectUrl,
    originWhitelist: payPalLogin && [payPalLogin.returnOrigin],
  })
  // A web view tells of one page several times.
  const hasAnswered = useRef(false)

  const answer = (code?: string | null) => {
    if (hasAnswered.current) return
    hasAnswered.current = true
    if (code) resolve(code)
    else reject()
  }
  const onStateChange = ({ url }: WebPageState) => {
    const returned = payPalLogin?.readReturn(url)
    if (!returned || hasAnswered.current) return
    if (!returned.code) {
      reportError(new KvoError('Paypal login', { message: 'No code returned from login web view' }))
    }
    answer(returned.code)
  }

  return (
    <TitledPage
      {...settings}
      bar={{
        titleTx: 'influencer.cashBalance.payPalLogin.title',
        withSeparator: true,
        onPressLeftIcon: () => answer(),
      }}
      isOwnSite
      onStateChange={onStateChange}
    />
  )
}

export const PayPalLoginWebViewModal = makeModal(PayPalLoginWebView)
