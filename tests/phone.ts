import type { KeyValueStorage } from '@/platform/storage/storage.types'

/** To be imported first in a test: replaces the phone's facilities, not the network. All code above them is real. */

jest.mock('@/platform/network/httpMetrics', () => ({ startHttpMetric: () => Promise.reject(new Error('No metrics')) }))
jest.mock('@/platform/services/crashReporting', () => ({
  crashReporting: { setAttribute: async () => {}, log: async () => {}, recordError: async () => {} },
}))
jest.mock('@/platform/services/analytics', () => ({ analytics: { logEvent: jest.fn(async () => {}) } }))
jest.mock('@/platform/dialogs/toast', () => ({ toast: { show: jest.fn(), drop: jest.fn() } }))
jest.mock('@/platform/services/push', () => ({
  push: {
    logout: jest.fn(async () => {}),
    login: jest.fn(async () => {}),
    setEnabled: jest.fn(async () => {}),
    getDeviceState: jest.fn(async () => null),
  },
}))
jest.mock('@/platform/signIn/google', () => ({ googleSignIn: { signOut: jest.fn(async () => {}) } }))
jest.mock('@/platform/signIn/facebook', () => ({
  facebookSignIn: { configure: () => {}, signOut: jest.fn(async () => {}) },
}))

jest.mock('@/platform/storage/files', () => ({ files: { deleteDocuments: jest.fn(async () => {}) } }))

const mockStorage = (): KeyValueStorage => {
  const texts = new Map<string, string>()
  return {
    getItem: jest.fn(async (key) => texts.get(key) ?? null),
    setItem: jest.fn(async (key, text) => {
      texts.set(key, text)
    }),
    removeItem: jest.fn(async (key) => {
      texts.delete(key)
    }),
  }
}
jest.mock('@/platform/storage/storage', () => ({ storage: mockStorage() }))
jest.mock('@/platform/storage/secureStorage', () => ({ secureStorage: mockStorage() }))
