module.exports = {
  dependencies: {
    // Only iOS keeps cookies of web views that have to be removed by name.
    '@preeternal/react-native-cookie-manager': { platforms: { android: null } },
  },
}
