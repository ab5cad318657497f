import { Config } from '@/config'
import { isAllowedOrigin, parsePageAddress, type WebPageProps, type WebPageSource } from '@/platform/webPage'

/** What a web page is opened with. A link sets `uri` alone; other fields go to the web page as they are. */
export type WebViewParams = Partial<Omit<WebPageProps, 'ref'>> & {
  /** A whole address, or a path of the shop's web site */
  uri?: string
  /** Wins over `uri`. */
  source?: WebPageSource
  title?: string
  /** Takes the place of the app's own style. */
  injectedScript?: string
  disableInjectedStyle?: boolean
  /** Set by the navigation: the address comes from outside the app. */
  openedByLink?: boolean
}

const { host, originWhitelist, linkOrigins } = Config.webView

/** Every origin that pages may move on to: the shop, then those of the caller, the app and the CMS. */
export const allowedOrigins = (own: unknown, fromCms: string[] = []): string[] => [
  host,
  ...(Array.isArray(own) ? own : []),
  ...originWhitelist,
  ...fromCms,
]

/** Carriers and editors still write "http:", where every site has long been answering by "https:". */
function wholeAddress(uri: string) {
  if (uri.startsWith('/')) return host + uri
  return parsePageAddress(uri) ? uri : uri.replace(/^http:/i, 'https:')
}

/** The page to show; none when there is no address, or one that must not be opened. */
export function pageSource(
  { uri, source, openedByLink }: WebViewParams,
  fromCms: string[] = [],
): WebPageSource | undefined {
  const page = source ?? (typeof uri === 'string' ? { uri: wholeAddress(uri) } : undefined)
  if (!page || !parsePageAddress(page.uri)) return undefined
  const mayOpen = !openedByLink || isAllowedOrigin(page.uri, [host, ...linkOrigins, ...fromCms])
  return mayOpen ? page : undefined
}
