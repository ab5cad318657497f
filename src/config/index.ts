import { nativeConfig } from '@/platform/nativeConfig'
import manifest from '../../package.json'
import { environment } from './environment'
import { kOriginWhitelist } from './originWhitelist'

const { name, version, buildNumber } = manifest

const defaults = {
  catchErrors: 'always' as 'always' | 'dev' | 'prod',
  persistNavigation: 'never' as 'always' | 'dev' | 'prod' | 'never',
  version: nativeConfig.KVO_VERSION_NAME || version,
  androidExitRoutes: [] as string[],
  /** Milliseconds */
  defaultTimeout: 15000,
  storeCurrencyCode: 'USD',
  webView: { host: environment.kvoDomain, originWhitelist: kOriginWhitelist },
  manifest: { name, version, buildNumber },
}

/** Every setting of the app, put together once when it starts. */
export const Config = { ...defaults, ...environment }

export { validateEnvironmentConfig } from './environment'
