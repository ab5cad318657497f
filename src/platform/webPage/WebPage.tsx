import { type ComponentRef, useImperativeHandle, useRef, useState } from 'react'
import { WebView } from 'react-native-webview'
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
        ref={view}
        source={source}
        // The rules for addresses are our own: this list would hand refused ones to other apps.
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({ url, isTopFrame }) => !isTopFrame || mayOpen(url, props)}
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
        onLoadStart={() => setStatus((now) => (now === 'failed' ? 'loading' : now))}
        onError={() => setStatus('failed')}
        onHttpError={({ nativeEvent }) => {
          if (nativeEvent.statusCode >= 500) setStatus('failed')
        }}
        injectedJavaScript={injectedScript}
        userAgent={userAgent}
        incognito={privateBrowsing}
        webviewDebuggingEnabled={false}
        sharedCookiesEnabled={!privateBrowsing}
        thirdPartyCookiesEnabled
        allowsInlineMediaPlayback
        allowsBackForwardNavigationGestures
        enableApplePay={applePay}
      />
    </PageStage>
  )
}
