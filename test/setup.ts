import './sdks'

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'))
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)
jest.mock('react-native-webview', () => ({ WebView: jest.requireActual('react-native').View }))
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)

jest.mock('expo-secure-store', () => {
  const entries = new Map<string, string>()
  return {
    getItemAsync: async (key: string) => entries.get(key) ?? null,
    setItemAsync: async (key: string, text: string) => void entries.set(key, text),
    deleteItemAsync: async (key: string) => void entries.delete(key),
  }
})

Object.assign(globalThis.expo.modules, { WebStorage: { clear: jest.fn(async () => undefined) } })

// The connection never changes.
jest.mock('expo-network', () => ({
  addNetworkStateListener: () => ({ remove() {} }),
  getNetworkStateAsync: async () => ({ isConnected: true }),
}))

require('react-native-reanimated').setUpTests()

// Many files run side by side on one machine: slow is not wrong.
require('@testing-library/react-native').configure({ asyncUtilTimeout: 5000 })
