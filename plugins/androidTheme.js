const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins')

const { assignStylesValue, getAppThemeGroup, getStyleParent } = AndroidConfig.Styles

/** The app is white at any time of day, so the system draws dark icons and light alerts on it. */
module.exports = (config) =>
  withAndroidStyles(config, (result) => {
    const parent = getAppThemeGroup()
    result.modResults = assignStylesValue(result.modResults, {
      add: true,
      parent,
      name: 'android:windowLightStatusBar',
      value: 'true',
    })
    getStyleParent(result.modResults, parent).$.parent = 'Theme.AppCompat.Light.NoActionBar'
    return result
  })
