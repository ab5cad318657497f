module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform) === 'web'
  return {
    presets: [['babel-preset-expo', { reanimated: false, worklets: false }]],
    // What only native code needs is left out of the browser's bundle.
    plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: isWeb }]],
  }
}
