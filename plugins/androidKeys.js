const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

const { addMetaDataItemToMainApplication, ensureToolsAvailable, getMainApplicationOrThrow } =
  AndroidConfig.Manifest

/** Writes the keys that the Android halves of some SDKs read from the app's manifest. */
module.exports = (config, keys) =>
  withAndroidManifest(config, (result) => {
    result.modResults = ensureToolsAvailable(result.modResults)
    const application = getMainApplicationOrThrow(result.modResults)
    for (const [name, value] of Object.entries(keys)) {
      if (value) addMetaDataItemToMainApplication(application, name, value)
    }
    // An SDK's own manifest may name the same key with another value.
    for (const { $ } of application['meta-data'] ?? []) {
      if (keys[$['android:name']]) $['tools:replace'] = 'android:value'
    }
    return result
  })
