import * as SecureStore from 'expo-secure-store'
import { playedSystem } from '../system/playedSystem'
import type { KeyValueStorage } from './storage.types'

const OPTIONS = { keychainService: playedSystem === 'ios' ? 'ryxKeychain' : 'ryxSharedPrefs' }

/** Keychain or encrypted preferences. Keys may hold letters, digits, ".", "-" and "_" only. */
export const secureStorage: KeyValueStorage = {
  getItem: (key) => SecureStore.getItemAsync(key, OPTIONS),
  setItem: (key, text) => SecureStore.setItemAsync(key, text, OPTIONS),
  removeItem: (key) => SecureStore.deleteItemAsync(key, OPTIONS),
}
