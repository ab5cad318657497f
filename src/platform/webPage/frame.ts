import { isLocalPage, isSameOrigin, parsePageAddress } from './origins'
import type { WebPageHandle, WebPageMessage, WebPageSource, WebPageState } from './types'

/**
 * A browser neither reads nor scripts a frame of another origin, and sends no headers with it. Pages of the
 * local server help: each reports where it is, asks before it leaves, and runs scripts that it is sent.
 * Pages of other sites don't know these records and are shown as they are.
 */
type PageRecord =
  { corvane: 'opened'; url: string; title: string } | { corvane: 'leaving'; key: unknown; url: string }

export type FrameEvents = {
  mayOpen(url: string): boolean
  mayPost(origin: string): boolean
  onMessage(message: WebPageMessage): void
  onStateChange(state: WebPageState): void
  onLoad(url: string): void
  onFailure(): void
  /** Runs in every page after it has loaded. */
  injectedScript(): string | undefined
}

export type Frame = WebPageHandle & {
  open(source: WebPageSource): void
  reload(): void
  close(): void
}

/** How long a loaded page of the local server may take to report itself. Without a report it is an error page. */
const kReportTime = 1000

/**
 * Leads a frame through web pages. Every address replaces the one before, so that the browser's own history
 * stays the app's, and "back" follows the trail that is kept here.
 */
export function connectFrame(frame: HTMLIFrameElement, events: FrameEvents): Frame {
  /** The pages on the way to the one that is shown, which is the last. */
  let trail: WebPageSource[] = []
  let shownUrl = ''
  let title = ''
  /** A page is on its way, and has not reported yet. */
  let arriving = false
  let turn = 0
  let reportTimer: ReturnType<typeof setTimeout> | undefined
  /** Messages that a new page posted before it said where it is. */
  let early: MessageEvent[] = []

  const current = () => trail.at(-1)
  const post = (data: unknown, url: string) => {
    const origin = parsePageAddress(url)?.origin
    if (origin) frame.contentWindow?.postMessage(data, origin)
  }
  const run = (script: string) => post({ corvane: 'run', script }, shownUrl)

  async function show() {
    const source = current()
    if (!source) return
    const ours = ++turn
    early = []
    try {
      const address = await frameAddress(source)
      if (ours !== turn) return
      arriving = true
      frame.contentWindow?.location.replace(address)
    } catch {
      if (ours === turn) events.onFailure()
    }
  }

  function leaveBlank() {
    turn++
    arriving = false
    frame.contentWindow?.location.replace('about:blank')
    events.onFailure()
  }

  const tellState = (url: string) => events.onStateChange({ url, title, canGoBack: trail.length > 1 })

  function onOpened(url: string, newTitle: string) {
    const isNewPage = arriving
    const wasAskedFor = isNewPage ? url === new URL(current()?.uri ?? '').href : url === shownUrl
    // A redirect may have led elsewhere than was allowed.
    if (!wasAskedFor && !events.mayOpen(url)) return leaveBlank()
    if (!isNewPage && !wasAskedFor) trail.push({ uri: url })
    shownUrl = url
    title = newTitle
    if (isNewPage) onArrived()
    else tellState(url)
  }

  function onArrived() {
    arriving = false
    clearTimeout(reportTimer)
    const script = events.injectedScript()
    if (script) run(script)
    tellState(shownUrl)
    events.onLoad(shownUrl)
    for (const event of early.splice(0)) onText(event)
  }

  function onText({ data, origin }: MessageEvent<string>) {
    if (events.mayPost(origin)) {
      events.onMessage({ data, origin, url: isSameOrigin(shownUrl, origin) ? shownUrl : origin })
    }
  }

  function onLeaving(key: unknown, url: string, origin: string) {
    const allowed = events.mayOpen(url)
    if (allowed) {
      trail.push({ uri: url })
      arriving = true
      tellState(url)
    }
    post({ corvane: 'answer', key, allowed }, origin)
  }

  function onWindowMessage(event: MessageEvent) {
    if (event.source !== frame.contentWindow) return
    if (typeof event.data === 'string') {
      if (arriving) early.push(event)
      else onText(event)
      return
    }
    const record = event.data as PageRecord | undefined
    if (record?.corvane === 'leaving') onLeaving(record.key, record.url, event.origin)
    if (record?.corvane === 'opened' && isSameOrigin(record.url, event.origin)) {
      onOpened(record.url, record.title)
    }
  }

  function onFrameLoad() {
    if (!arriving) return
    const url = current()?.uri ?? ''
    if (isLocalPage(url)) {
      reportTimer = setTimeout(() => arriving && events.onFailure(), kReportTime)
    } else {
      shownUrl = url
      onArrived()
    }
  }

  window.addEventListener('message', onWindowMessage)
  frame.addEventListener('load', onFrameLoad)

  return {
    open(source) {
      trail = [source]
      show()
    },
    goBack() {
      if (trail.length < 2) return
      trail.pop()
      show()
    },
    reload: show,
    postMessage: (text) => post(text, trail[0]?.uri ?? ''),
    injectScript: run,
    close() {
      turn++
      clearTimeout(reportTimer)
      window.removeEventListener('message', onWindowMessage)
      frame.removeEventListener('load', onFrameLoad)
    },
  }
}

/** The address to open a source by. What a frame cannot send is left at the local server for the page to come. */
async function frameAddress({ uri, method = 'GET', headers, body }: WebPageSource): Promise<string> {
  const isPlain = method === 'GET' && !Object.keys(headers ?? {}).length
  if (isPlain || !isLocalPage(uri)) return uri
  const response = await fetch('/sdk/frame', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({
      url: uri,
      method,
      headers: {
        ...(body !== undefined && { 'Content-Type': 'application/x-www-form-urlencoded' }),
        ...headers,
      },
      body,
    }),
  })
  if (!response.ok) throw new Error(`No frame for the page: status ${response.status}`)
  return (await response.json()).url
}
