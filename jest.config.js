const kCompiledByBabel = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  'react-navigation',
  '@react-navigation/.*',
  '@sentry/react-native',
  '@shopify/flash-list',
  '@adobe/.*',
  '@ua/.*',
  '@launchdarkly/.*',
  'klaviyo-react-native-sdk',
  'date-fns',
  'immer',
  'marked',
  '@reduxjs',
  'react-redux',
  'redux',
  'reselect',
].join('|')

const paths = { '^@/(.*)$': '<rootDir>/src/$1', '^@test/(.*)$': '<rootDir>/test/$1' }

module.exports = {
  // Many files run side by side on one machine: slow is not wrong.
  testTimeout: 20_000,
  // Workers leave nothing open, but take more than half a second to give back their memory.
  workerGracefulExitTimeout: 10_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/android',
      resolver: '<rootDir>/test/resolver.js',
      testEnvironment: '<rootDir>/test/environment.js',
      roots: ['<rootDir>/src'],
      globalSetup: '<rootDir>/test/globalSetup.js',
      globalTeardown: '<rootDir>/test/globalTeardown.js',
      moduleNameMapper: { ...paths, '^react-freeze$': '<rootDir>/src/platform/screenLayers/Freeze.tsx' },
      setupFiles: [
        '<rootDir>/test/config.ts',
        'react-native-gesture-handler/jestSetup.js',
        '@shopify/flash-list/jestSetup.js',
      ],
      setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
      transform: { '\\.png$': '<rootDir>/test/pictures.js' },
      transformIgnorePatterns: [`/node_modules/(?!((${kCompiledByBabel})))`],
    },
    {
      displayName: 'sandbox',
      testEnvironment: 'node',
      roots: ['<rootDir>/sandbox', '<rootDir>/scripts'],
      moduleNameMapper: paths,
      transform: { '\\.[jt]sx?$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
    },
  ],
}
