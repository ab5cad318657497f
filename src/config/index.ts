import { nativeConfig } from '@/platform/nativeConfig'
import manifest from '../../package.json'
import { environment } from './environment'
import { kLinkOrigins, kOriginWhitelist } from './originWhitelist'
import { kShop } from './shop'

const { name, version, buildNumber } = manifest

const defaults = {
  catchErrors: 'always' as 'always' | 'dev' | 'prod',
  persistNavigation: 'never' as 'always' | 'dev' | 'prod' | 'never',
  version: nativeConfig.KVO_VERSION_NAME || version,
  androidExitRoutes: [] as string[],
  /** Milliseconds */
  defaultTimeout: 15000,
  storeCurrencyCode: 'USD',
  webView: {
    host: environment.kvoDomain,
    /** Of the shop and its returns portal: only their pages stand below a title of the app. */
    ownOrigins: [environment.kvoDomain, environment.kvoReturns.domain, ...kShop.origins].filter(
      (origin) => origin !== undefined,
    ),
    originWhitelist: kOriginWhitelist,
    linkOrigins: [
      environment.kvoReturns.domain,
      environment.corporateUrl,
      environment.centersUrl,
      ...kLinkOrigins,
    ].filter((origin) => origin !== undefined),
  },
  manifest: { name, version, buildNumber },
}

/** Every setting of the app, put together once when it starts. */
export const Config = { ...defaults, ...environment }

export { validateEnvironmentConfig } from './environment'
export { kShop } from './shop'
