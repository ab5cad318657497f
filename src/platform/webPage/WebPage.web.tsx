import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { connectFrame, type Frame, type FrameEvents } from './frame'
import { mayOpen, mayPost, openContact } from './mayOpen'
import { PageStage, type PageStatus } from './PageStage'
import type { WebPageProps, WebPageSource } from './types'

/** A web page inside the app: in a browser, a frame. */
export function WebPage(props: WebPageProps) {
  const { ref } = props
  const element = useRef<HTMLIFrameElement>(null)
  const frame = useRef<Frame>(null)
  const [status, setStatus] = useState<PageStatus>('loading')
  const [title, setTitle] = useState('')

  /** A press in the frame takes the focus there. */
  const isPressed = () => document.activeElement === element.current && navigator.userActivation.isActive

  const events: FrameEvents = {
    mayOpen: useEffectEvent((url) => !(isPressed() && openContact(url)) && mayOpen(url, props)),
    mayPost: useEffectEvent((origin) => mayPost(origin, props)),
    injectedScript: useEffectEvent(() => props.injectedScript),
    onMessage: useEffectEvent((message) => props.onMessage?.(message)),
    onStateChange: useEffectEvent((state) => {
      setTitle(state.title)
      props.onStateChange?.(state)
    }),
    onLoad: useEffectEvent((url) => {
      setStatus('shown')
      props.onLoad?.(url)
    }),
    onFailure: useEffectEvent(() => setStatus('failed')),
  }
  const connect = useEffectEvent(() => connectFrame(element.current!, events))
  const open = useEffectEvent((source: WebPageSource) => {
    setStatus('loading')
    frame.current?.open(source)
  })

  useEffect(() => {
    frame.current = connect()
    return () => frame.current?.close()
  }, [])

  // An equal source is the same page, whoever made the record.
  const page = JSON.stringify(props.source)
  useEffect(() => open(JSON.parse(page)), [page])

  const reload = () => {
    setStatus('loading')
    frame.current?.reload()
  }
  useImperativeHandle(ref, () => ({
    goBack: () => frame.current?.goBack(),
    postMessage: (text) => frame.current?.postMessage(text),
    injectScript: (script) => frame.current?.injectScript(script),
  }))

  return (
    <PageStage
      status={status}
      onRetry={reload}
      renderLoading={props.renderLoading}
      renderFailure={props.renderFailure}
      style={props.style}
    >
      <iframe
        ref={element}
        title={title}
        // Pages may not move the app itself to another address.
        sandbox="allow-scripts allow-same-origin allow-forms allow-popups allow-downloads"
        style={{ border: 'none', flex: 1, width: '100%', height: '100%' }}
      />
    </PageStage>
  )
}
