// The phone's stores, and Expo, which would put its own `fetch` in place again.
const kLasting = ['expo', 'expo-secure-store', '@react-native-async-storage/async-storage']

/** The app as it starts again, or in another tab of the browser. `load` requires what the test needs of it. */
export function startApp<T>(load: () => T): T {
  for (const name of kLasting) {
    const library = require(name)
    jest.doMock(name, () => library)
  }
  const { fetch } = globalThis
  jest.resetModules()
  Object.assign(globalThis, (globalThis as any).nodeNetwork, { fetch })
  return load()
}
