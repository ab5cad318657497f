/**
 * The makers' packages need a phone. In tests they stand still: they take every call, answer as they do on a
 * phone where nothing has happened yet, and can be asked which calls came.
 */
const mockAnswer = (value?: unknown) => jest.fn(async () => value)

jest.mock('@adobe/react-native-aepcore', () => ({
  MobileCore: { initializeWithAppId: mockAnswer(), trackState: jest.fn(), trackAction: jest.fn() },
}))
jest.mock('@adobe/react-native-aepedgeconsent', () => ({ Consent: { update: jest.fn() } }))
jest.mock('@adobe/react-native-aepedgeidentity', () => ({
  Identity: { getExperienceCloudId: jest.fn(async () => 'visitor-1') },
}))

jest.mock('@ua/react-native-airship', () => ({
  __esModule: true,
  default: mockAirship(),
  EventType: { DeepLink: 'deepLink', PushTokenReceived: 'pushToken' },
  PermissionStatus: { Granted: 'granted', Denied: 'denied', NotDetermined: 'not_determined' },
  iOS: { NotificationOption: { Alert: 'alert', Badge: 'badge', Sound: 'sound' } },
}))
function mockAirship() {
  return {
    takeOff: mockAnswer(true),
    addListener: jest.fn(() => ({ remove: jest.fn() })),
    push: {
      getNotificationStatus: mockAnswer({
        areNotificationsAllowed: false,
        isUserNotificationsEnabled: false,
        notificationPermissionStatus: 'not_determined',
      }),
      setUserNotificationsEnabled: mockAnswer(),
      enableUserNotifications: mockAnswer(true),
      iOS: { setNotificationOptions: mockAnswer() },
    },
    contact: { identify: mockAnswer(), reset: mockAnswer() },
    analytics: { associateIdentifier: mockAnswer(), addCustomEvent: mockAnswer() },
  }
}

jest.mock('react-native-branch', () => ({
  __esModule: true,
  default: mockBranch(),
  BranchEvent: Object.assign(
    jest.fn(() => ({ logEvent: mockAnswer() })),
    Object.fromEntries(
      'AddToCart AddToWishlist CompleteRegistration Login Purchase Search Share ViewCart ViewItem'
        .split(' ')
        .map((name) => [name, name]),
    ),
  ),
}))
function mockBranch() {
  return {
    setConsumerProtectionAttributionLevel: jest.fn(),
    setIdentity: jest.fn(),
    logout: jest.fn(),
    openURL: jest.fn(),
    getLatestReferringParams: mockAnswer({}),
    subscribe: jest.fn(() => jest.fn()),
    createBranchUniversalObject: jest.fn(async (ident: string) => ({
      ident,
      generateShortUrl: mockAnswer({ url: 'https://links.test/1' }),
      release: jest.fn(),
    })),
  }
}

jest.mock('react-native-onetrust-cmp', () => ({
  __esModule: true,
  default: {
    startSDK: mockAnswer({}),
    setBroadcastAllowedValues: jest.fn(),
    getConsentStatusForCategory: mockAnswer(-1),
    listenForConsentChanges: jest.fn(),
    showPreferenceCenterUI: jest.fn(),
    showConsentUI: mockAnswer(),
    getATTStatus: mockAnswer('n/a'),
  },
  OTDevicePermission: { IDFA: 0 },
}))

jest.mock('react-native-fbsdk-next', () => ({
  Settings: {
    setAppID: jest.fn(),
    setClientToken: jest.fn(),
    setAppName: jest.fn(),
    initializeSDK: jest.fn(),
    setAdvertiserTrackingEnabled: mockAnswer(true),
    setAutoLogAppEventsEnabled: jest.fn(),
    setAdvertiserIDCollectionEnabled: jest.fn(),
  },
  ShareDialog: { canShow: mockAnswer(true), show: mockAnswer({}) },
}))

jest.mock('klaviyo-react-native-sdk', () => ({
  Klaviyo: { setEmail: jest.fn(), resetProfile: jest.fn(), setPushToken: jest.fn() },
}))

jest.mock('@launchdarkly/react-native-client-sdk', () => ({
  AutoEnvAttributes: { Enabled: 1 },
  ReactNativeLDClient: jest.fn(() => ({
    identify: mockAnswer(),
    flush: mockAnswer(),
    boolVariation: jest.fn((_key: string, fallback: boolean) => fallback),
    on: jest.fn(),
    track: jest.fn(),
    close: mockAnswer(),
  })),
}))

jest.mock('@sentry/react-native', () => ({
  init: jest.fn(),
  reactNativeTracingIntegration: (options: object) => ({ name: 'ReactNativeTracing', options }),
  getGlobalScope: () => ({ setExtras: jest.fn() }),
  captureException: jest.fn(),
}))

jest.mock('react-native-klarna-inapp-sdk', () => ({
  KlarnaOSMView: jest.requireActual('react-native').View,
  KlarnaEnvironment: { Playground: 'playground', Production: 'production' },
  KlarnaRegion: { NA: 'na' },
  KlarnaTheme: { Light: 'light' },
}))
