module.exports = {
  dependencies: {
    // Only iOS keeps cookies of web views that have to be removed by name.
    '@preeternal/react-native-cookie-manager': { platforms: { android: null } },
    // It serves iPhones alone. On Android its messaging service would compete with the push SDK's.
    'klaviyo-react-native-sdk': { platforms: { android: null } },
  },
}
