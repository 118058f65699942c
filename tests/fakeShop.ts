import './phone'
import { act } from '@testing-library/react-native'
import { forgetAllTold } from '@/api/lastTold'
import type { AnswerOf, Endpoint } from '@/api/records/contract'
import { http } from '@/platform/network/http'
import type { HttpRequest } from '@/platform/network/http.types'
import { useStore } from '@/state/store/useStore'

/** To be imported first in a test: replaces the phone's facilities and the network. All code above them is real. */

jest.mock('@/platform/network/http', () => ({ http: { send: jest.fn(), clearCookieJar: () => {} } }))
const mockReconnectListeners = new Set<() => void>()
jest.mock('@/platform/network/network', () => ({
  onReconnect: (listener: () => void) => {
    mockReconnectListeners.add(listener)
    return () => mockReconnectListeners.delete(listener)
  },
}))

// The next test has a shop of its own.
afterEach(forgetAllTold)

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

/** Answers need only those fields that the test uses. */
type Sample<Data> = Data extends (infer Item)[]
  ? Sample<Item>[]
  : Data extends object
    ? { [Key in keyof Data]?: Sample<Data[Key]> }
    : Data

type PathPattern<Path extends string> = Path extends `${infer Start}:${string}/${infer Rest}`
  ? `${Start}${string}/${PathPattern<Rest>}`
  : Path extends `${infer Start}:${string}`
    ? `${Start}${string}`
    : Path

type FindEndpoint<Name extends string> = Name extends Endpoint
  ? Name
  : { [Key in Endpoint]: Name extends PathPattern<Key> ? Key : never }[Endpoint]

type EndpointOf<Name extends string> = FindEndpoint<Name extends `${infer Path}?${string}` ? Path : Name>

type Answer<Body = unknown> =
  { status?: number; headers?: Record<string, string>; setCookies?: string[]; body?: Body; delay?: number } | 'OFFLINE'
/** A refusal may have a `message` or a `code` instead. Names put together while a test runs are not checked. */
type AnswerTo<Name extends string> = string extends Name
  ? Answer
  : Answer<Sample<AnswerOf<EndpointOf<Name>>> | { message: string } | { code: number }>
type Answers<Name extends string> = { [Key in Name]: AnswerTo<Key> | ((request: HttpRequest) => AnswerTo<Key>) }
type Call = { name: string; body?: unknown }

/**
 * Answers calls by method and path: "GET 1.0/user/data". Whoever needs a changing answer gives a function, and whoever
 * needs one that the real shop would never give asks for `openFakeShop<string>`.
 */
export const openFakeShop = <Name extends string>(answers: Answers<Name>) => {
  const calls: Call[] = []
  const prepare: Partial<Record<string, Answer | ((request: HttpRequest) => Answer)>> = answers

  const answer = async (request: HttpRequest) => {
    const { url, method, body, timeout = Number.POSITIVE_INFINITY } = request
    const name = `${method} ${url.replace(useStore.getState().environment.url, '')}`
    calls.push({ name, ...(body && { body: JSON.parse(body) }) })
    const prepared = prepare[name] ?? { status: 404 }
    const given = typeof prepared === 'function' ? prepared(request) : prepared
    if (given === 'OFFLINE') {
      throw new Error('Network Error')
    }
    if (given.delay) {
      const { delay } = given
      await new Promise((resolve) => setTimeout(resolve, Math.min(delay, timeout)))
      if (delay > timeout) {
        throw new Error('Timeout')
      }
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
