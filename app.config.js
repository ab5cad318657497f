const { existsSync, readFileSync } = require('node:fs')

// The keys of the real services; the browser gets its table from the server that serves the page.
const file = `${__dirname}/corvane.config.json`
const corvane = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {}

const linkDomains = [
  'BRANCH_LINK_DOMAIN',
  'BRANCH_ALT_LINK_DOMAIN',
  'BRANCH_DEFAULT_LINK_DOMAIN',
  'BRANCH_DEFAULT_ALT_LINK_DOMAIN',
  'BRANCH_CTD_DOMAIN',
].flatMap((key) => corvane[key] ?? [])

const androidKeys = {
  'io.branch.sdk.BranchKey': corvane.BRANCH_KEY,
  // Crash reporting starts before the script, to see what goes wrong there.
  'io.sentry.dsn': corvane.SENTRY_DSN,
  'io.sentry.auto-init': corvane.SENTRY_DSN && 'true',
  'com.facebook.sdk.ApplicationId': corvane.FACEBOOK_APP_ID && `fb${corvane.FACEBOOK_APP_ID}`,
  'com.facebook.sdk.ClientToken': corvane.FACEBOOK_CLIENT_TOKEN,
}

module.exports = {
  name: 'Corvane',
  slug: 'corvane',
  version: '1.22.0',
  scheme: corvane.KVO_DEEPLINK_SCHEME ?? 'corvane',
  platforms: ['android', 'web'],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/app/icon.png',
  android: {
    package: 'com.corvane.app',
    versionCode: 3,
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
    ['expo-camera', { cameraPermission: 'Take a photo to find products that look like it' }],
    ['./plugins/androidKeys', androidKeys],
  ],
  experiments: { reactCompiler: true },
  extra: { corvane },
}
