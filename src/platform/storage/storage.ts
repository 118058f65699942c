import AsyncStorage from '@react-native-async-storage/async-storage'
import type { KeyValueStorage } from './storage.types'

/** Android writes longer texts, but can never read them back. */
const MOST_BYTES = 2_000_000

const isTooLong = (text: string) => text.length > MOST_BYTES / 3 && new TextEncoder().encode(text).length > MOST_BYTES

export const storage: KeyValueStorage = {
  getItem: (key) => AsyncStorage.getItem(key),
  setItem: async (key, text) => {
    if (isTooLong(text)) throw new Error(`The text of ${key} is too long to be stored`)
    await AsyncStorage.setItem(key, text)
  },
  removeItem: (key) => AsyncStorage.removeItem(key),
}
