import type { ReactNode, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type WebPageSource = {
  uri: string
  method?: 'GET' | 'POST'
  headers?: Record<string, string>
  /** Form-encoded */
  body?: string
}

/** What a page posted with `ReactNativeWebView.postMessage`. */
export type WebPageMessage = {
  data: string
  /** The page that posted it. */
  url: string
  origin: string
}

export type WebPageState = { url: string; title: string; canGoBack: boolean }

export type WebPageHandle = {
  goBack(): void
  /** Reaches the page as a message event, as long as it is one of the source's origin. */
  postMessage(text: string): void
  /** Runs a script in the page that is shown. */
  injectScript(script: string): void
}

/** A file that a page wants to be saved */
export type PageFile = {
  name: string
  /** False: the app is not allowed to. */
  save(): Promise<boolean>
}

export type WebPageProps = {
  ref?: Ref<WebPageHandle>
  source: WebPageSource
  /** Origins that the shopper can move on to from the source's own; every safe one when absent. */
  originWhitelist?: string[]
  /** Never opened, and on iOS not in a frame either. */
  blockedOrigins?: string[]
  /** Asked before the page goes anywhere. False: it stays where it is. */
  onShouldStart?: (url: string) => boolean
  /** Only hears pages of the source's origin, and of `messageOrigins`. */
  onMessage?: (message: WebPageMessage) => void
  messageOrigins?: string[]
  onStateChange?: (state: WebPageState) => void
  onLoad?: (url: string) => void
  /** A browser saves files by itself. */
  onFile?: (file: PageFile) => void
  /** The page asked for a photo, but the app is not allowed to use the camera. A browser tells that by itself. */
  onCameraRefused?: () => void
  /** Runs in every page after it has loaded. */
  injectedScript?: string
  /** In a browser pages see the browser's own. */
  userAgent?: string
  /** Keeps no cookies; iOS only. */
  privateBrowsing?: boolean
  /** iOS only, where it keeps injected scripts from running. */
  applePay?: boolean
  renderLoading?: () => ReactNode
  renderFailure?: (retry: () => void) => ReactNode
  style?: StyleProp<ViewStyle>
}
