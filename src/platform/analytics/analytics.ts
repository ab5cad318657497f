import { MobileCore } from '@adobe/react-native-aepcore'
import { Consent } from '@adobe/react-native-aepedgeconsent'
import { Identity } from '@adobe/react-native-aepedgeidentity'
import { nativeConfig } from '../nativeConfig'
import type { AnalyticsService } from './types'

export const analytics: AnalyticsService = {
  async initialize() {
    const appId = nativeConfig.ADOBE_APP_ID
    if (appId) await MobileCore.initializeWithAppId(appId)
  },
  trackState: (page, data) => MobileCore.trackState(page, data),
  trackAction: (action, data) => MobileCore.trackAction(action, data),
  updateConsent: (consent) => Consent.update(consent),
  getVisitorId: async () => (nativeConfig.ADOBE_APP_ID ? Identity.getExperienceCloudId() : undefined),
}
