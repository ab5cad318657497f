const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

const { ensureToolsAvailable, getMainActivityOrThrow, getMainApplicationOrThrow } = AndroidConfig.Manifest

/**
 * What may change while the app is open, by the phone's settings or a keyboard that is connected. Android would begin
 * its window anew, and so lead back to Home; React Native lays out by the new values itself.
 */
const kLivedThrough = [
  'fontScale',
  'fontWeightAdjustment',
  'density',
  'locale',
  'layoutDirection',
  'navigation',
]

/** Where a library's manifest may say something else, which would stop the build. */
const kOwnAnswers = ['supportsRtl', 'allowBackup', 'fullBackupContent', 'dataExtractionRules']

module.exports = (config) =>
  withAndroidManifest(config, (result) => {
    result.modResults = ensureToolsAvailable(result.modResults)
    const activity = getMainActivityOrThrow(result.modResults).$
    const known = activity['android:configChanges'].split('|')
    activity['android:configChanges'] = [...new Set([...known, ...kLivedThrough])].join('|')

    // The texts are English in every language of the phone. The script learns the direction only at its start: were it
    // to follow the language, half of the app would be mirrored after a change.
    const application = getMainApplicationOrThrow(result.modResults).$
    application['android:supportsRtl'] = 'false'
    application['tools:replace'] = kOwnAnswers.map((name) => `android:${name}`).join()
    return result
  })
