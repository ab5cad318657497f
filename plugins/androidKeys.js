const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

/** Writes the keys that the Android halves of some SDKs read from the app's manifest. */
module.exports = (config, keys) =>
  withAndroidManifest(config, (result) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(result.modResults)
    for (const [name, value] of Object.entries(keys)) {
      if (value) AndroidConfig.Manifest.addMetaDataItemToMainApplication(application, name, value)
    }
    return result
  })
