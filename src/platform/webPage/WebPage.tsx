import { type ComponentRef, useImperativeHandle, useRef, useState } from 'react'
import { Platform } from 'react-native'
import { WebView, type WebViewMessageEvent, type WebViewNavigation } from 'react-native-webview'
import { isBlocked, mayOpen, mayPost, openContact } from './mayOpen'
import { isSameOrigin, parsePageAddress } from './origins'
import { PageStage, type PageStatus } from './PageStage'
import { readPageFile } from './pageFile'
import type { WebPageProps } from './types'

/** A page's message can overtake the news that it has opened, which the system holds back for a frame or two (ms). */
const kMessageDelay = 50

/** A page may let go of a file as soon as it has handed it over to be saved, before the app could read it. */
const kKeepFiles = `const release = URL.revokeObjectURL
URL.revokeObjectURL = (url) => void setTimeout(() => release.call(URL, url), 10000)`

/** Hands a file that the page has made over to be saved. */
const handOver = (url: string) =>
  `Object.assign(document.createElement('a'), { href: ${JSON.stringify(url)}, download: '' }).click()`

/** A web page inside the app. */
export function WebPage(props: WebPageProps) {
  const { ref, source, injectedScript, userAgent, privateBrowsing, applePay } = props
  const { onMessage, onStateChange, onLoad } = props
  const view = useRef<ComponentRef<typeof WebView>>(null)
  const [status, setStatus] = useState<PageStatus>('loading')
  const [openings, setOpenings] = useState(0)
  const pageUrl = useRef(source.uri)
  const lastAnswer = useRef<{ url: string; isAllowed: boolean }>(undefined)
  /** Android goes on with the news of a page after its failure, as if it had come. */
  const failure = useRef<{ url: string; canReload: boolean }>(undefined)
  const isPrivate = Platform.OS === 'ios' && privateBrowsing // on Android it wipes the cookies of all pages

  const ask = (url: string) => {
    lastAnswer.current = { url, isAllowed: mayOpen(url, props) }
    return lastAnswer.current.isAllowed
  }
  /** Not every page that leads to its own file says that it is to be saved. The web view cannot show it. */
  const takeFile = (url: string) => {
    if (!url.startsWith('blob:')) return false
    view.current?.injectJavaScript(handOver(url))
    return true
  }
  /** Android does not ask before it sends a form, and goes ahead when our answer takes a quarter of a second. */
  const checkArrival = ({ url, canGoBack }: WebViewNavigation) => {
    const answer = lastAnswer.current
    if (url === 'about:blank' || (answer?.url === url ? answer.isAllowed : ask(url))) {
      if (url === failure.current?.url) return
      failure.current = undefined
      setStatus((now) => (now === 'failed' ? 'loading' : now))
      return
    }
    view.current?.stopLoading()
    if (canGoBack) view.current?.goBack()
    else setStatus('failed')
  }
  const fail = (url: string) => {
    failure.current = { url, canReload: lastAnswer.current?.url === url }
    setStatus('failed')
  }
  const beginAnew = () => {
    failure.current = undefined
    setStatus('loading')
  }
  const openSource = () => {
    beginAnew()
    setOpenings(openings + 1)
  }
  const retry = () => {
    // Android sends no form again, and does not ask about the page that answers one.
    if (!failure.current?.canReload) return openSource()
    beginAnew()
    view.current?.reload()
  }
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    postMessage: (text) => {
      if (isSameOrigin(pageUrl.current, source.uri)) view.current?.postMessage(text)
    },
    injectScript: (script) => view.current?.injectJavaScript(script),
  }))

  /** Frames inside the page post over the same channel, each under its own origin. */
  const hear = (data: string, url: string) => {
    if (!mayPost(url, props)) return
    // Newer Android versions tell the origin alone.
    const from = isSameOrigin(url, pageUrl.current) ? pageUrl.current : url
    onMessage?.({ data, url: from, origin: parsePageAddress(url)!.origin })
  }
  /** The web view posts there too (`scripts/patchPackages.mjs`), under addresses that no page has. */
  const hearAll = ({ nativeEvent: { data, url } }: WebViewMessageEvent) => {
    if (url === 'phone:file') props.onFile?.(readPageFile(data))
    else if (url === 'phone:camera') props.onCameraRefused?.()
    else setTimeout(() => hear(data, url), kMessageDelay)
  }

  return (
    <PageStage
      status={status}
      onRetry={retry}
      renderLoading={props.renderLoading}
      renderFailure={props.renderFailure}
      style={props.style}
    >
      <WebView
        key={openings}
        ref={view}
        source={source}
        // The rules for addresses are our own: this list would hand refused ones to other apps.
        originWhitelist={['*']}
        // Only iOS asks for the frames inside a page too, and only iOS says which it is. Without a press Android asks for
        // web pages and files alone (`scripts/patchPackages.mjs`).
        onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
          isTopFrame === false ? !isBlocked(url, props) : !openContact(url) && !takeFile(url) && ask(url)
        }
        // Left to the system, a link to a new window would open any address outside the app.
        onOpenWindow={({ nativeEvent: { targetUrl } }) => {
          if (openContact(targetUrl) || takeFile(targetUrl) || !ask(targetUrl)) return
          view.current?.injectJavaScript(`location.assign(${JSON.stringify(targetUrl)})`)
        }}
        onMessage={hearAll}
        onNavigationStateChange={({ url, title, canGoBack }) => {
          pageUrl.current = url
          onStateChange?.({ url, title, canGoBack })
        }}
        onLoad={({ nativeEvent: { url } }) => {
          if (url === failure.current?.url) return
          setStatus((now) => (now === 'failed' ? now : 'shown'))
          onLoad?.(url)
        }}
        onLoadStart={({ nativeEvent }) => checkArrival(nativeEvent)}
        // Android's view is of no more use once the system has ended its process.
        onRenderProcessGone={openSource}
        onError={({ nativeEvent }) => fail(nativeEvent.url)}
        onHttpError={({ nativeEvent }) => {
          if (nativeEvent.statusCode >= 500) fail(nativeEvent.url)
        }}
        injectedJavaScriptBeforeContentLoaded={kKeepFiles}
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
