import AsyncStorage from '@react-native-async-storage/async-storage'
import type { KeyValueStorage } from './storage.types'

export const storage: KeyValueStorage = {
  getItem: (key) => AsyncStorage.getItem(key),
  setItem: (key, text) => AsyncStorage.setItem(key, text),
  removeItem: (key) => AsyncStorage.removeItem(key),
}
