import { http } from '@/platform/http'
import type { HttpRequest } from '@/platform/http.types'
import type { KeyValueStorage } from '@/platform/storage.types'

/** For tests, imported before everything else: the phone's edge, so that all above it is real. */

jest.mock('@/platform/http', () => ({ http: { send: jest.fn(), clearCookieJar: async () => {} } }))
jest.mock('@/platform/httpMetrics', () => ({ startHttpMetric: () => Promise.reject(new Error('No metrics')) }))
jest.mock('@/platform/crashReporting', () => ({
  crashReporting: { setAttribute: async () => {}, log: async () => {}, recordError: async () => {} },
}))
jest.mock('@/platform/analytics', () => ({ analytics: { logEvent: jest.fn(async () => {}) } }))
jest.mock('@/platform/toast', () => ({ toast: { show: jest.fn() } }))
jest.mock('@/platform/push', () => ({
  push: { logout: jest.fn(), login: jest.fn(), setEnabled: jest.fn(), getDeviceState: jest.fn() },
}))
jest.mock('@/platform/signIn/google', () => ({ googleSignIn: { signOut: jest.fn() } }))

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
jest.mock('@/platform/storage', () => ({ storage: mockStorage() }))
jest.mock('@/platform/secureStorage', () => ({ secureStorage: mockStorage() }))

type Answer = { status?: number; body?: unknown; headers?: Record<string, string>; setCookies?: string[] }
type Call = { name: string; request: HttpRequest; answer: (answer: Answer) => Promise<void> }

/** What the shop has been asked and nobody has taken yet, by method and path ("GET 1.0/shops/1"). */
const calls: Call[] = []
export const getCallNames = () => calls.map(({ name }) => name)

export const takeCall = (name: string) => {
  const index = calls.findIndex((call) => call.name === name)
  const [call] = index < 0 ? [] : calls.splice(index, 1)
  if (!call) {
    throw new Error(`The shop was not asked for ${name}, only for: ${getCallNames().join(', ')}`)
  }
  return call
}

/** Lets everything run that waits for nothing but itself. */
export const settle = () => new Promise<void>((resolve) => setTimeout(resolve, 0))

export const openShop = () => {
  calls.length = 0
  jest.mocked(http.send).mockImplementation(
    (request) =>
      new Promise((resolve) => {
        const path = request.url.replace(/^.*\/mobileapi2\//, '').replace(/\?.*$/, '')
        const answer = ({ status = 200, body, headers = {}, setCookies = [] }: Answer) => {
          resolve({ status, headers, setCookies, text: body === undefined ? '' : JSON.stringify(body) })
          return settle()
        }
        calls.push({ name: `${request.method} ${path}`, request, answer })
      }),
  )
}
