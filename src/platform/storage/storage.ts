import AsyncStorage from '@react-native-async-storage/async-storage'
import * as SecureStore from 'expo-secure-store'
import type { TextStore } from './types'

export const plainStorage: TextStore = {
  get: (key) => AsyncStorage.getItem(key),
  set: (key, text) => AsyncStorage.setItem(key, text),
  remove: (key) => AsyncStorage.removeItem(key),
}

// The system's keychain takes only letters, digits, ".", "-" and "_" in a name.
const keychainName = (key: string) =>
  key.replace(/[^\w.-]/g, (character) => `_${character.charCodeAt(0).toString(16)}`)

/** A phone can lose the key of its protected store, and never finds it again. Then this one takes its place. */
const kSpareKey = { keychainService: 'spare' }

export const protectedStorage: TextStore = {
  async get(key) {
    const name = keychainName(key)
    const read = () => SecureStore.getItemAsync(name)
    try {
      return (await read().catch(read)) ?? (await SecureStore.getItemAsync(name, kSpareKey))
    } catch {
      return null // what cannot be read twice is lost
    }
  },
  async set(key, text) {
    const name = keychainName(key)
    try {
      await SecureStore.setItemAsync(name, text)
    } catch {
      await SecureStore.setItemAsync(name, text, kSpareKey)
      await SecureStore.deleteItemAsync(name)
    }
  },
  async remove(key) {
    const name = keychainName(key)
    await Promise.all([SecureStore.deleteItemAsync(name), SecureStore.deleteItemAsync(name, kSpareKey)])
  },
}

/** Protected like the tokens, but on every platform kept until it is removed. */
export const lastingStorage = protectedStorage
