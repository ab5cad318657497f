import { Config } from '@/config'
import type { WebPageSource } from '@/platform/webPage'
import type { WebViewParams } from './pageSettings'

/** Any page can keep an element out of the app by this class. */
const kHideRule = '.kvoApp__hide { display: none !important; }'

const kCorporateRules = `
body > header, body > footer, body > [role="search"], .breadcrumb { display: none !important; }
main { padding-top: 0 !important; }`

const kCentersRules = `
body > header, body > footer, body > [role="search"] { display: none !important; }
html, .search-results { margin-top: 0 !important; }`

/** Pages of the company's other sites, by the beginning of their address. */
const siteRules: [prefix: string | undefined, rules: string][] = [
  [Config.corporateUrl, kCorporateRules],
  [Config.centersUrl && `${Config.centersUrl}/search`, kCentersRules],
]

export function pageStyle(address: string) {
  const [, rules = ''] = siteRules.find(([prefix]) => prefix && address.startsWith(prefix)) ?? []
  return kHideRule + rules
}

/** Gives the page a style of the app's, and says so. */
const styleScript = (css: string) => `(function () {
  var style = document.createElement('style')
  style.id = 'KvoApp__styles'
  style.type = 'text/css'
  style.appendChild(document.createTextNode(${JSON.stringify(css)}))
  document.body.appendChild(style)
  window.ReactNativeWebView.postMessage('Done.')
})()`

/** What runs in the page once it has loaded. */
export function pageScript(
  { injectedScript, disableInjectedStyle }: WebViewParams,
  source: WebPageSource | undefined,
) {
  if (injectedScript) return injectedScript
  return source && !disableInjectedStyle ? styleScript(pageStyle(source.uri)) : undefined
}
