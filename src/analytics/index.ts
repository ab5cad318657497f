export { Analytics } from './Analytics'
export { AirshipEventName, airship } from './airship'
export { attentive } from './attentive'
export { branch } from './branch'
export {
  type ConsentState,
  OneTrustProvider,
  onTargetingConsentChange,
  showOneTrustPreferences,
  startOneTrust,
  useTrackingConsent,
} from './consent'
export {
  FeatureFlagKey,
  LaunchDarklyError,
  requestFlags,
  trackForFlags,
  useFeatureFlag,
  useLaunchDarkly,
} from './featureFlags'
export { ifAgreed, isTrackingAllowed, isTrackingRefused } from './gate'
export { klaviyo } from './klaviyo'
export type { OrderConfirmation } from './purchasedLines'
export { configureAppTracking, initializeAppTracking } from './tracking'
