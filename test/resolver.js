// Jest takes one resolver; the React Native preset and reanimated each bring one.
const native = require('@react-native/jest-preset/jest/resolver')
const reanimated = require('react-native-reanimated/jest/resolver')

module.exports = (request, options) =>
  reanimated(request, {
    ...options,
    defaultResolver: (path, more) => native(path, { ...more, defaultResolver: options.defaultResolver }),
  })
