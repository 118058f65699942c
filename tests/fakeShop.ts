import './phone'
import { act } from '@testing-library/react-native'
import { http } from '@/platform/network/http'
import type { HttpRequest } from '@/platform/network/http.types'
import { useStore } from '@/state/store/useStore'

/** For tests, imported before everything else. The phone's edge and the network are replaced; all above them is real. */

jest.mock('@/platform/network/http', () => ({ http: { send: jest.fn(), clearCookieJar: async () => {} } }))
const mockReconnectListeners = new Set<() => void>()
jest.mock('@/platform/network/network', () => ({
  onReconnect: (listener: () => void) => {
    mockReconnectListeners.add(listener)
    return () => mockReconnectListeners.delete(listener)
  },
}))

/** Lets the clock run, with all that happens meanwhile. */
export const pass = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

/** The result of an action, with all that happens until then. */
export const finish = async <Result>(action: Promise<Result>, milliseconds = 0) => {
  await pass(milliseconds)
  return action
}

export const reconnect = () => {
  mockReconnectListeners.forEach((listener) => {
    listener()
  })
  return pass()
}

type Answer =
  | { status?: number; headers?: Record<string, string>; setCookies?: string[]; body?: unknown; delay?: number }
  | 'OFFLINE'
type Call = { name: string; body?: unknown }

/** Answers calls by method and path: "GET 1.0/user/data". Whoever needs a changing answer gives a function. */
export const openFakeShop = (answers: Record<string, Answer | ((request: HttpRequest) => Answer)>) => {
  const calls: Call[] = []

  const answer = async (request: HttpRequest) => {
    const { url, method, body } = request
    const name = `${method} ${url.replace(useStore.getState().environment.url, '')}`
    calls.push({ name, ...(body && { body: JSON.parse(body) }) })
    const prepared = answers[name] ?? { status: 404 }
    const given = typeof prepared === 'function' ? prepared(request) : prepared
    if (given === 'OFFLINE') {
      throw new Error('Network Error')
    }
    if (given.delay) {
      await new Promise((resolve) => setTimeout(resolve, given.delay))
    }
    return {
      status: given.status ?? 200,
      headers: { 'content-type': 'application/json', ...given.headers },
      setCookies: given.setCookies ?? [],
      text: given.body === undefined ? '' : JSON.stringify(given.body),
    }
  }
  jest.mocked(http.send).mockImplementation(answer)

  return { calls, count: (name: string) => calls.filter((call) => call.name === name).length }
}

export const setLoggedIn = (isLoggedIn: boolean) =>
  act(async () =>
    useStore.setState((state) => {
      state.auth.isLoggedIn = isLoggedIn
    }),
  )
