import * as Sentry from '@sentry/react-native'
import { type CrashReporter, kIgnoredErrors } from './types'

export const crash: CrashReporter = {
  start({ dsn, environment, release, dist, extras }) {
    Sentry.init({
      dsn,
      environment,
      release,
      dist,
      maxBreadcrumbs: 10,
      normalizeDepth: 6,
      ignoreErrors: [kIgnoredErrors],
      tracesSampleRate: 1,
      // Addresses of requests hold e-mail addresses and tokens, and libraries log what they like.
      integrations: [Sentry.reactNativeTracingIntegration({ traceFetch: false, traceXHR: false })],
      beforeBreadcrumb: (crumb) => (crumb.type === 'http' || crumb.category === 'console' ? null : crumb),
      enableNativeNagger: false,
      enableNdkScopeSync: true,
      // The native half is started by the app's manifest, so that crashes before this call are seen too.
      autoInitializeNativeSdk: false,
    })
    Sentry.getGlobalScope().setExtras(extras)
  },
  report: (error, { level, extras }) => {
    Sentry.captureException(error, { level, extra: extras })
  },
}
