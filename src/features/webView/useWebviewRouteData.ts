import { useRouteData } from '@/navigation/routeData'
import { useAppConfigCms } from '@/services/dato'
import { noop } from '@/utils/async'
import { getUserAgent } from '@/utils/platform'
import { allowedOrigins, pageSource, type WebViewParams } from './pageSettings'
import { pageScript } from './pageStyle'

/**
 * The settings that the app's web pages share, made from what a page is opened with. Without a `source`
 * there is nothing that may be shown.
 */
export function useWebviewRouteData(options: WebViewParams = {}) {
  const route = useRouteData<WebViewParams>()
  const { value: appConfig } = useAppConfigCms()
  const { uri = route.uri, openedByLink = route.openedByLink } = options
  const source = pageSource({ ...options, uri, openedByLink }, appConfig?.webviewWhitelist)
  return {
    ...options,
    source,
    injectedScript: pageScript(options, source),
    onMessage: noop as NonNullable<WebViewParams['onMessage']>,
    originWhitelist: allowedOrigins(options.originWhitelist, appConfig?.webviewWhitelist),
    userAgent: getUserAgent(),
  }
}
