import '@/state/mockPhone'
import { act } from '@testing-library/react-native'
import { http } from '@/platform/http'
import type { HttpRequest } from '@/platform/http.types'
import { push } from '@/platform/push'
import { googleSignIn } from '@/platform/signIn/google'
import { useStore } from '@/state/useStore'

/** For tests, imported before everything else. The phone's edge is replaced; store, client and cache are real. */

const mockReconnectListeners = new Set<() => void>()
jest.mock('@/platform/network', () => ({
  onReconnect: (listener: () => void) => {
    mockReconnectListeners.add(listener)
    return () => mockReconnectListeners.delete(listener)
  },
}))

/** Lets the clock run, with all that happens meanwhile. */
export const pass = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

export const reconnect = () => {
  mockReconnectListeners.forEach((listener) => {
    listener()
  })
  return pass()
}

type Answer = { status?: number; body?: unknown; delay?: number } | 'OFFLINE'
type Call = { name: string; body?: unknown }

/** Answers calls by method and path: "GET 1.0/user/data". Whoever needs a changing answer gives a function. */
export const openFakeShop = (answers: Record<string, Answer | (() => Answer)>) => {
  const calls: Call[] = []

  const answer = async ({ url, method, body }: HttpRequest) => {
    const name = `${method} ${url.replace(useStore.getState().environment.url, '')}`
    calls.push({ name, ...(body && { body: JSON.parse(body) }) })
    const prepared = answers[name] ?? { status: 404 }
    const given = typeof prepared === 'function' ? prepared() : prepared
    if (given === 'OFFLINE') {
      throw new Error('Network Error')
    }
    if (given.delay) {
      await new Promise((resolve) => setTimeout(resolve, given.delay))
    }
    return {
      status: given.status ?? 200,
      headers: { 'content-type': 'application/json' },
      setCookies: [],
      text: given.body === undefined ? '' : JSON.stringify(given.body),
    }
  }
  jest.mocked(http.send).mockImplementation(answer)
  jest.mocked(push.logout).mockResolvedValue()
  jest.mocked(googleSignIn.signOut).mockResolvedValue()

  return { calls, count: (name: string) => calls.filter((call) => call.name === name).length }
}

export const setLoggedIn = (isLoggedIn: boolean) =>
  act(async () =>
    useStore.setState((state) => {
      state.auth.isLoggedIn = isLoggedIn
    }),
  )
