const { existsSync, readFileSync } = require('node:fs')

// The keys of the real services; the browser gets its table from the server that serves the page.
const file = `${__dirname}/corvane.config.json`
const corvane = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {}

module.exports = {
  name: 'Corvane',
  slug: 'corvane',
  version: '1.22.0',
  scheme: corvane.KVO_DEEPLINK_SCHEME ?? 'corvane',
  platforms: ['android', 'web'],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  android: { package: 'com.corvane.app', versionCode: 3 },
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
  extra: { corvane },
}
