import type { KeyValueStorage } from './storage.types'

const PREFIX = 'secure.'

// A browser has no keychain. Values lie open in localStorage, so only test accounts belong here.
export const secureStorage: KeyValueStorage = {
  getItem: async (key) => localStorage.getItem(PREFIX + key),
  setItem: async (key, text) => localStorage.setItem(PREFIX + key, text),
  removeItem: async (key) => localStorage.removeItem(PREFIX + key),
}
