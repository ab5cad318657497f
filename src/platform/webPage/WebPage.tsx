import { type ComponentRef, useImperativeHandle, useRef, useState } from 'react'
import { Platform } from 'react-native'
import { WebView, type WebViewNavigation } from 'react-native-webview'
import { mayOpen, mayPost } from './mayOpen'
import { isSameOrigin, parsePageAddress } from './origins'
import { PageStage, type PageStatus } from './PageStage'
import type { WebPageProps } from './types'

/** A web page inside the app. */
export function WebPage(props: WebPageProps) {
  const { ref, source, injectedScript, userAgent, privateBrowsing, applePay } = props
  const { onMessage, onStateChange, onLoad } = props
  const view = useRef<ComponentRef<typeof WebView>>(null)
  const [status, setStatus] = useState<PageStatus>('loading')
  const [pageUrl, setPageUrl] = useState(source.uri)

  // Android's view is of no more use once the system has ended its process.
  const [deaths, setDeaths] = useState(0)
  const lastAnswer = useRef<{ url: string; isAllowed: boolean }>(undefined)
  const isPrivate = Platform.OS === 'ios' && privateBrowsing // on Android it wipes the cookies of all pages

  const ask = (url: string) => {
    lastAnswer.current = { url, isAllowed: mayOpen(url, props) }
    return lastAnswer.current.isAllowed
  }
  /** Android does not ask before it sends a form, and goes ahead when our answer takes a quarter of a second. */
  const checkArrival = ({ url, canGoBack }: WebViewNavigation) => {
    const answer = lastAnswer.current
    if (url === 'about:blank' || (answer?.url === url ? answer.isAllowed : ask(url))) {
      setStatus((now) => (now === 'failed' ? 'loading' : now))
      return
    }
    view.current?.stopLoading()
    if (canGoBack) view.current?.goBack()
    else setStatus('failed')
  }
  const reload = () => {
    setStatus('loading')
    view.current?.reload()
  }
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    reload,
    postMessage: (text) => {
      if (isSameOrigin(pageUrl, source.uri)) view.current?.postMessage(text)
    },
    injectScript: (script) => view.current?.injectJavaScript(script),
  }))

  return (
    <PageStage
      status={status}
      onRetry={reload}
      renderLoading={props.renderLoading}
      renderFailure={props.renderFailure}
      style={props.style}
    >
      <WebView
        key={deaths}
        ref={view}
        source={source}
        // The rules for addresses are our own: this list would hand refused ones to other apps.
        originWhitelist={['*']}
        // Only iOS asks for the frames inside a page too, and only iOS says which it is.
        onShouldStartLoadWithRequest={({ url, isTopFrame }) => isTopFrame === false || ask(url)}
        // Left to the system, a link to a new window would open any address outside the app.
        onOpenWindow={({ nativeEvent: { targetUrl } }) => {
          if (ask(targetUrl)) view.current?.injectJavaScript(`location.assign(${JSON.stringify(targetUrl)})`)
        }}
        // Frames inside the page post over the same channel, each under its own origin.
        onMessage={({ nativeEvent: { data, url } }) => {
          if (!mayPost(url, props)) return
          // Newer Android versions tell the origin alone.
          const from = isSameOrigin(url, pageUrl) ? pageUrl : url
          onMessage?.({ data, url: from, origin: parsePageAddress(url)!.origin })
        }}
        onNavigationStateChange={({ url, title, canGoBack }) => {
          setPageUrl(url)
          onStateChange?.({ url, title, canGoBack })
        }}
        onLoad={({ nativeEvent }) => {
          setStatus((now) => (now === 'failed' ? now : 'shown'))
          onLoad?.(nativeEvent.url)
        }}
        onLoadStart={({ nativeEvent }) => checkArrival(nativeEvent)}
        onRenderProcessGone={() => {
          setStatus('loading')
          setDeaths(deaths + 1)
        }}
        onError={() => setStatus('failed')}
        onHttpError={({ nativeEvent }) => {
          if (nativeEvent.statusCode >= 500) setStatus('failed')
        }}
        injectedJavaScript={injectedScript}
        userAgent={userAgent}
        incognito={isPrivate}
        webviewDebuggingEnabled={false}
        sharedCookiesEnabled={!isPrivate}
        thirdPartyCookiesEnabled
        allowsInlineMediaPlayback
        allowsBackForwardNavigationGestures
        enableApplePay={applePay}
      />
    </PageStage>
  )
}
