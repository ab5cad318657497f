import { AutoEnvAttributes, ReactNativeLDClient } from '@launchdarkly/react-native-client-sdk'
import type { CreateFlagClient } from './types'

export const createFlagClient: CreateFlagClient = ({ mobileKey, version }) => {
  const listeners = new Set<() => void>()
  const connect = () => {
    // The maker's client throws without a key.
    if (!mobileKey) return undefined
    const created = new ReactNativeLDClient(mobileKey, AutoEnvAttributes.Enabled, {
      debug: false,
      applicationInfo: { version },
    })
    created.on('change', () => {
      for (const listener of listeners) listener()
    })
    return created
  }
  let client = connect()

  return {
    async identify(context) {
      // A closed client cannot be opened again.
      client ??= connect()
      const present = client
      await present?.identify(context)
      await present?.flush()
    },
    isOn: (key, fallback) => client?.boolVariation(key, fallback) ?? fallback,
    onChange(listener) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    track: async (event, data, value) => client?.track(event, data, value),
    async close() {
      const closed = client
      client = undefined
      await closed?.close()
    },
  }
}
