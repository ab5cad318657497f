const { existsSync } = require('node:fs')
const { resolve } = require('node:path')
const example = require('./corvane.config.example.json')
const { name, version, buildNumber } = require('./package.json')
const { readKeys } = require('./src/config/readKeys')

const { CORVANE_CONFIG: named } = process.env
const file = resolve(__dirname, named || 'corvane.config.json')

// A browser gets its keys from the server, so its script is built without any. A phone's app brings them along: in the
// native project, and in what Gradle packs by Expo's getAppConfig.js.
const isForPhone = process.argv.some((part) => /^(prebuild|run:android)$|getAppConfig\.js$/.test(part))
const isKeyless = named ? file.endsWith('corvane.config.example.json') : !existsSync(file)
const corvane = isKeyless && !isForPhone ? {} : readKeys(file)

const linkDomains = [
  'BRANCH_LINK_DOMAIN',
  'BRANCH_ALT_LINK_DOMAIN',
  'BRANCH_DEFAULT_LINK_DOMAIN',
  'BRANCH_DEFAULT_ALT_LINK_DOMAIN',
  'BRANCH_CTD_DOMAIN',
]
  .map((key) => corvane[key])
  // Android verifies these with their sites, which it cannot do for the sandbox's.
  .filter((host) => host && !host.includes('localhost'))

const androidKeys = {
  'io.branch.sdk.BranchKey': corvane.BRANCH_KEY,
  // Crash reporting starts before the script, to see what goes wrong there.
  'io.sentry.dsn': corvane.SENTRY_DSN,
  'io.sentry.auto-init': corvane.SENTRY_DSN && 'true',
  'io.sentry.environment': corvane.SENTRY_DSN && corvane.KVO_ENV_NAME,
  'io.sentry.release': corvane.SENTRY_DSN && `${name}@${version}`,
  'io.sentry.dist': corvane.SENTRY_DSN && String(buildNumber),
  // The script reports its own errors; this is how a fatal one ends the app.
  'io.sentry.ignored-errors':
    corvane.SENTRY_DSN && '(?s)com\\.facebook\\.react\\.common\\.JavascriptException.*',
  'com.facebook.sdk.ApplicationId': corvane.FACEBOOK_APP_ID && `fb${corvane.FACEBOOK_APP_ID}`,
  'com.facebook.sdk.ClientToken': corvane.FACEBOOK_CLIENT_TOKEN,
  // The app starts it, and tells it whether the shopper agrees to be tracked.
  'com.facebook.sdk.AutoInitEnabled': 'false',
  'com.facebook.sdk.AutoLogAppEventsEnabled': 'false',
  'com.facebook.sdk.AdvertiserIDCollectionEnabled': 'false',
  // Else each push message that comes to a closed app starts the whole script, unseen.
  'com.urbanairship.reactnative.ALLOW_HEADLESS_JS_TASK_BEFORE_MODULE': 'false',
}

/** All that is packed into the app can be read by anyone, so only what the app knows goes with it. */
const { GOOGLE_SERVICES_FILE, ...appKeys } = corvane
const packed = Object.fromEntries(Object.entries(appKeys).filter(([key]) => key in example))

if (isForPhone && GOOGLE_SERVICES_FILE && !existsSync(resolve(__dirname, GOOGLE_SERVICES_FILE))) {
  throw new Error(`${file} has a mistake:\n  GOOGLE_SERVICES_FILE names a file that is not there`)
}

module.exports = {
  name: 'Corvane',
  slug: 'corvane',
  version,
  scheme: corvane.KVO_DEEPLINK_SCHEME || 'corvane',
  platforms: ['android', 'web'],
  orientation: 'portrait',
  icon: './assets/app/icon.png',
  android: {
    package: corvane.KVO_BUNDLE_PACKAGE || 'com.corvane.app',
    versionCode: buildNumber,
    // Names the sender of push messages. Without it the app gets none.
    googleServicesFile: GOOGLE_SERVICES_FILE || undefined,
    // The project's template and the camera ask for these unless told not to.
    blockedPermissions: ['android.permission.RECORD_AUDIO', 'android.permission.SYSTEM_ALERT_WINDOW'],
    adaptiveIcon: {
      foregroundImage: './assets/app/adaptive-icon.png',
      backgroundImage: './assets/app/adaptive-icon-background.png',
    },
    intentFilters: linkDomains.length
      ? [
          {
            action: 'VIEW',
            autoVerify: true,
            data: [...new Set(linkDomains)].map((host) => ({ scheme: 'https', host })),
            category: ['BROWSABLE', 'DEFAULT'],
          },
        ]
      : [],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/app/favicon.png' },
  plugins: [
    ['expo-splash-screen', { image: './assets/app/splash.png', backgroundColor: '#ffffff' }],
    [
      'expo-camera',
      {
        cameraPermission: 'Take a photo to find products that look like it',
        recordAudioAndroid: false,
        barcodeScannerEnabled: false,
      },
    ],
    // Keeps the protected store out of backups: on another phone its entries could not be read.
    'expo-secure-store',
    ['./plugins/androidKeys', androidKeys],
    './plugins/androidGradle',
    './plugins/androidLinks',
    ['./plugins/androidNotification', 'assets/app/notification.png'],
    './plugins/androidQueries',
    './plugins/androidTheme',
    './plugins/androidWindow',
  ],
  experiments: { reactCompiler: true },
  extra: { corvane: packed },
}
