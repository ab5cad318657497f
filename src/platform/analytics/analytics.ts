import { MobileCore } from '@adobe/react-native-aepcore'
import { Consent } from '@adobe/react-native-aepedgeconsent'
import { Identity } from '@adobe/react-native-aepedgeidentity'
import type { AnalyticsService } from './types'

export const analytics: AnalyticsService = {
  trackState: (page, data) => MobileCore.trackState(page, data),
  trackAction: (action, data) => MobileCore.trackAction(action, data),
  updateConsent: (consent) => Consent.update(consent),
  getVisitorId: () => Identity.getExperienceCloudId(),
}
