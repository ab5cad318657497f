import { device } from '../device'
import { recordCall } from '../recorder'
import type { AnalyticsService } from './types'

// A call that cannot be recorded is lost, as the service would lose it.
const record = (call: string, ...args: unknown[]) => {
  recordCall('analytics', call, ...args).catch(() => undefined)
}

export const analytics: AnalyticsService = {
  initialize: async () => undefined, // the recorder needs no start
  trackState: (page, data) => record('trackState', page, data),
  trackAction: (action, data) => record('trackAction', action, data),
  updateConsent: (consent) => record('updateConsent', consent),
  getVisitorId: () => device.uniqueId(),
}
