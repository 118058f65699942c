import * as SecureStore from 'expo-secure-store'
import { playedSystem } from '../system/playedSystem'
import type { KeyValueStorage } from './storage.types'

const OPTIONS: SecureStore.SecureStoreOptions = {
  keychainService: playedSystem === 'ios' ? 'ryxKeychain' : 'ryxSharedPrefs',
  // A backup never carries a session to another phone. A notification may start the application behind the locked screen.
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
}

/** Keychain or encrypted preferences. Keys may hold letters, digits, ".", "-" and "_" only. */
export const secureStorage: KeyValueStorage = {
  getItem: (key) => SecureStore.getItemAsync(key, OPTIONS),
  setItem: (key, text) => SecureStore.setItemAsync(key, text, OPTIONS),
  removeItem: (key) => SecureStore.deleteItemAsync(key, OPTIONS),
}
