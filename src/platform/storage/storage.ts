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

export const protectedStorage: TextStore = {
  get: (key) => SecureStore.getItemAsync(keychainName(key)),
  set: (key, text) => SecureStore.setItemAsync(keychainName(key), text),
  remove: (key) => SecureStore.deleteItemAsync(keychainName(key)),
}

/** Protected like the tokens, but on every platform kept until it is removed. */
export const lastingStorage = protectedStorage
