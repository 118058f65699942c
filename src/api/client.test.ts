import { inspect } from 'node:util'
import { log } from '@/core/log'
import { getShopTime } from '@/core/shopTime'
import { http } from '@/platform/network/http'
import type { HttpAnswer, HttpRequest } from '@/platform/network/http.types'
import { startHttpMetric } from '@/platform/network/httpMetrics'
import { crashReporting } from '@/platform/services/crashReporting'
import { connectFakeSession } from '../../tests/connectFakeSession'
import { abandonCalls } from './calls/clientSession'
import type { SessionCookies } from './calls/headers'
import { defaultFetcher, makeFormDataRequest, makeRequest, postFetcher, sendRequest } from './client'
import { REQUEST_API } from './REQUEST_API'
import { getLoggedUrl, RequestFailure } from './RequestFailure'

jest.mock('@/platform/network/http', () => ({
  http: { send: jest.fn(), upload: jest.fn(), clearCookieJar: () => {} },
}))
jest.mock('@/platform/network/httpMetrics', () => ({
  startHttpMetric: jest.fn(() => Promise.reject(new Error('No metrics'))),
}))
jest.mock('@/platform/services/crashReporting', () => ({
  crashReporting: { setAttribute: async () => {}, log: jest.fn(async () => {}), recordError: jest.fn(async () => {}) },
}))

const SHOP = 'https://shop.test/mobileapi2/'
const OTHER = 'https://other.test/mobileapi2/'
const CART = { url: 'cart', method: 'GET' } as const
const ADD = { url: 'cart', method: 'POST' } as const

const answerWith = ({ status = 200, text = '{}', setCookies = [], headers }: Partial<HttpAnswer> = {}): HttpAnswer => ({
  status,
  text,
  setCookies,
  headers: { 'content-type': 'application/json', ...headers },
})

/** A call that the server has received, with the function that answers it. */
type Call = HttpRequest & { answer: (answer?: Partial<HttpAnswer>) => void }
let calls: Call[]

let environmentUrl: string
let cookies: SessionCookies
let isDoubtful: boolean
const signOutAutomatically = jest.fn()
const settle = () => jest.advanceTimersByTimeAsync(0)

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  calls = []
  environmentUrl = SHOP
  cookies = {}
  signOutAutomatically.mockResolvedValue(undefined)
  jest.mocked(http.send).mockImplementation(
    (request) =>
      new Promise((resolve) => {
        calls.push({ ...request, answer: (answer) => resolve(answerWith(answer)) })
      }),
  )
  isDoubtful = false
  connectFakeSession({
    getEnvironmentUrl: () => environmentUrl,
    getCookies: () => cookies,
    storeCookies: (received) => {
      cookies = { ...cookies, ...received }
    },
    isDoubtful: () => isDoubtful,
    trust: () => {
      isDoubtful = false
    },
    signOutAutomatically,
  })
})

afterEach(async () => {
  await jest.runAllTimersAsync()
  jest.useRealTimers()
})

it('sends one call after the other, each with the cookies of the one before', async () => {
  const both = Promise.all([makeRequest(CART), defaultFetcher(`${SHOP}1.1/home`)])
  await settle()
  expect(calls).toHaveLength(1)

  calls[0]?.answer({ setCookies: ['JSESSIONID=A1; Path=/'] })
  await settle()
  expect(calls[1]).toMatchObject({ url: `${SHOP}1.1/home`, headers: { Cookie: 'JSESSIONID=A1' } })

  calls[1]?.answer({ text: '{"items":[]}' })
  expect(await both).toEqual([{}, { items: [] }])
})

it.each<{ older: string; answer: Partial<HttpAnswer>; send: () => Promise<unknown> }>([
  { older: 'read', answer: { setCookies: ['JSESSIONID=GUEST'] }, send: () => makeRequest(CART) },
  { older: 'call of the store', answer: { setCookies: ['JSESSIONID=GUEST'] }, send: () => sendRequest(CART) },
  { older: 'refused call', answer: { status: 401 }, send: () => sendRequest(CART) },
])('keeps the sign-in when an older $older is answered after it', async ({ answer, send }) => {
  void send().catch(() => {})
  void sendRequest({ url: 'user/login', method: 'POST', data: {} }, [401])
  await settle()

  calls.find(({ method }) => method === 'POST')?.answer({ setCookies: ['JSESSIONID=SIGNED-IN'] })
  await settle()
  calls.find(({ method }) => method === 'GET')?.answer(answer)
  await settle()

  expect(cookies).toEqual({ JSESSIONID: 'SIGNED-IN' })
  expect(signOutAutomatically).not.toHaveBeenCalled()
})

it('takes the session of a sign-in although a guest received one meanwhile', async () => {
  void sendRequest({ url: 'user/login', method: 'POST', data: {} }, [401])
  void makeRequest(CART)
  await settle()

  calls.find(({ method }) => method === 'GET')?.answer({ setCookies: ['JSESSIONID=GUEST'] })
  await settle()
  calls.find(({ method }) => method === 'POST')?.answer({ setCookies: ['JSESSIONID=SIGNED-IN'] })
  await settle()
  expect(cookies).toEqual({ JSESSIONID: 'SIGNED-IN' })
})

it('ends all calls to a shop that was left, also those that still stand in line, and talks to the new one at once', async () => {
  cookies = { JSESSIONID: 'OLD' }
  const former = Promise.allSettled([makeRequest(CART), defaultFetcher(`${SHOP}1.0/home`), makeRequest(ADD)])
  await settle()
  environmentUrl = OTHER
  cookies = {}
  abandonCalls()
  void makeRequest(CART)
  await settle()

  expect(await former).toMatchObject(Array(3).fill({ reason: { kind: 'offline' } }))
  expect(calls.map(({ url }) => url)).toEqual([`${SHOP}1.0/cart`, `${OTHER}1.0/cart`])
  calls[0]?.answer({ status: 401, setCookies: ['JSESSIONID=OLDER'] })
  await settle()
  expect(cookies).toEqual({})
  expect(signOutAutomatically).not.toHaveBeenCalled()
})

it.each(['', 'shop.test/', 'https://', 'https://shop.test'])(
  'calls nobody where staff have typed "%s" as the address',
  async (url) => {
    environmentUrl = url
    await expect(makeRequest(CART)).rejects.toThrow('Network Error')
    expect(calls).toEqual([])
  },
)

describe('when the shop has begun another session by itself', () => {
  beforeEach(async () => {
    isDoubtful = true
  })

  it('asks once for the customer before any write, which goes out when the shop knows him', async () => {
    const writes = Promise.all([sendRequest(ADD), sendRequest(ADD)])
    await settle()
    expect(calls.map(({ url }) => url)).toEqual([`${SHOP}1.0/user/data`])
    calls[0]?.answer()
    await settle()
    expect(calls).toHaveLength(3)
    for (const call of calls) call.answer()
    await writes
  })

  it.each([
    { what: 'write', send: () => makeRequest(ADD) },
    { what: 'upload', send: () => makeFormDataRequest(ADD, []) },
  ])('ends the session when the shop no longer knows the customer, and sends no $what', async ({ send }) => {
    const write = expect(send()).rejects.toMatchObject({ kind: 'signedOut' })
    await settle()
    calls[0]?.answer({ status: 401 })
    await write
    expect(calls).toHaveLength(1)
    expect(http.upload).not.toHaveBeenCalled()
    expect(signOutAutomatically).toHaveBeenCalledTimes(1)
  })

  it('lets searches and listings pass, and asks a shop that cannot tell only every 5 s', async () => {
    const search = async () => {
      void postFetcher(`${SHOP}1.1/search/products`, { query: 'mys' })
      await settle()
      calls.at(-1)?.answer()
      await settle()
      if (calls.at(-1)?.url.endsWith('user/data')) calls.at(-1)?.answer({ status: 500 })
      await settle()
    }
    const countProofs = () => calls.filter(({ url }) => url.endsWith('user/data')).length
    await search()
    await search()
    expect({ all: calls.length, proofs: countProofs() }).toEqual({ all: 3, proofs: 1 })
    await jest.advanceTimersByTimeAsync(5000)
    await search()
    expect(countProofs()).toBe(2)
  })

  it('sends a write all the same when the shop cannot tell now', async () => {
    void sendRequest(ADD)
    await settle()
    calls[0]?.answer({ status: 500 })
    await settle()
    expect(calls.map(({ url }) => url)).toEqual([`${SHOP}1.0/user/data`, `${SHOP}1.0/cart`])
  })
})

it.each(['write', 'upload'])('sends no %s that stood in line when somebody else took the phone', async (what) => {
  let holder = 'jana'
  connectFakeSession({ getEnvironmentUrl: () => SHOP, getHolder: () => holder })
  void makeRequest(CART)
  const write = what === 'write' ? makeRequest(ADD) : makeFormDataRequest(ADD, [])
  const outcome = expect(write).rejects.toMatchObject({ kind: 'signedOut' })
  await settle()
  holder = 'petr'
  calls[0]?.answer()
  await outcome
  expect(calls).toHaveLength(1)
  expect(http.upload).not.toHaveBeenCalled()
})

it('lets the next call start beside one that takes over 10 s, and frees the lock after 30 s', async () => {
  void makeRequest({ url: 'endless', method: 'GET' })
  void makeRequest({ url: 'second', method: 'GET' })
  const paths = () => calls.map(({ url }) => url.replace(`${SHOP}1.0/`, ''))

  await jest.advanceTimersByTimeAsync(9_990)
  expect(paths()).toEqual(['endless'])
  await jest.advanceTimersByTimeAsync(20)
  expect(paths()).toEqual(['endless', 'second'])

  await jest.advanceTimersByTimeAsync(15_000)
  void makeRequest({ url: 'third', method: 'GET' })
  await jest.advanceTimersByTimeAsync(4_980)
  expect(paths()).toHaveLength(2)
  await jest.advanceTimersByTimeAsync(20)
  expect(paths()).toEqual(['endless', 'second', 'third'])
})

it.each([
  { what: 'listing', read: () => defaultFetcher(`${SHOP}1.0/home`) },
  { what: 'search', read: () => postFetcher(`${SHOP}1.1/search/products`, {}) },
])('a write waits 3 s at most for a $what without an answer', async ({ read }) => {
  void read()
  void makeRequest(ADD)
  await jest.advanceTimersByTimeAsync(2_990)
  expect(calls).toHaveLength(1)
  await jest.advanceTimersByTimeAsync(20)
  expect(calls[1]).toMatchObject({ url: `${SHOP}1.0/cart`, method: 'POST' })
})

it('signs out once for several refusals, and does not hold up the reads of the sign-out itself', async () => {
  let hasSignedOut = false
  signOutAutomatically.mockImplementation(async () => {
    await defaultFetcher(`${SHOP}1.2/cart`)
    hasSignedOut = true
  })
  const refused = Promise.allSettled([makeRequest(CART), makeRequest(CART)])
  await settle()
  calls[0]?.answer({ status: 401 })
  await settle()
  calls[1]?.answer({ status: 401 })
  await settle()
  calls[2]?.answer()
  await settle()

  expect(await refused).toMatchObject([
    { reason: { response: { status: 401 } } },
    { reason: { response: { status: 401 } } },
  ])
  expect({ hasSignedOut, signOuts: signOutAutomatically.mock.calls.length }).toEqual({
    hasSignedOut: true,
    signOuts: 1,
  })
})

it('sends a refused call once more, signed for the date of the shop, and signs out when that is refused too', async () => {
  const outcomes = Promise.allSettled([sendRequest(CART), sendRequest(ADD)])
  await settle()
  const refuse = async (date: Date) => {
    const refused = calls.splice(0)
    for (const call of refused) call.answer({ status: 401, headers: { date: date.toUTCString() } })
    await settle()
    return refused.map(({ headers }) => headers['X-Mobile-Security-Hash'])
  }

  const [hash] = await refuse(new Date(0))
  expect(signOutAutomatically).not.toHaveBeenCalled()
  const hashes = await refuse(new Date())
  expect(hashes).toHaveLength(2)
  expect(hashes).not.toContain(hash)
  expect(calls).toEqual([])
  expect(await outcomes).toMatchObject(Array(2).fill({ reason: { kind: 'signedOut' } }))
  expect(signOutAutomatically).toHaveBeenCalled()
})

it('does not take the time from an answer that the phone has slept through', async () => {
  void sendRequest(CART)
  await settle()
  const date = new Date().toUTCString()
  jest.setSystemTime(Date.now() + 8 * 3_600_000)
  calls[0]?.answer({ headers: { date } })
  await settle()
  expect(Math.abs(getShopTime() - Date.now())).toBeLessThan(60_000)
})

it('leaves a status that the caller expects to the caller', async () => {
  const signIn = sendRequest({ url: 'user/login', method: 'POST' }, [401])
  const outcome = expect(signIn).rejects.toMatchObject({ response: { status: 401, data: { code: 1005 } } })
  await settle()
  calls[0]?.answer({ status: 401, text: '{"code":1005}' })
  await outcome

  expect(signOutAutomatically).not.toHaveBeenCalled()
  expect(crashReporting.recordError).not.toHaveBeenCalled()
})

it('writes no secret into logs, failures and measurements', async () => {
  const lines: string[] = []
  jest.spyOn(log, 'debug').mockImplementation(async (line) => {
    lines.push(typeof line === 'string' ? line : line())
  })
  cookies = { JSESSIONID: 'secret-session' }
  const registration = {
    url: 'user/registration?email=a@b.cz',
    method: 'POST',
    data: { email: 'a@b.cz', password: 'secret-word' },
  } as const
  const failure = makeRequest(registration).catch((reason: unknown) => reason)
  await settle()
  const sent = calls[0]
  sent?.answer({
    status: 500,
    text: '{"code":1002,"message":"a@b.cz už účet má"}',
    setCookies: ['JSESSIONID=secret-next'],
  })

  const hash = sent?.headers['X-Mobile-Security-Hash'] ?? 'missing'
  const reports = [crashReporting.recordError, startHttpMetric].map((report) => jest.mocked(report).mock.calls)
  const written = inspect([await failure, lines, reports], { depth: 9 })
  expect(sent).toMatchObject({
    body: expect.stringContaining('secret-word'),
    headers: { Cookie: 'JSESSIONID=secret-session' },
  })
  expect(written).toContain('status "500", code "1002"')
  expect(written).not.toMatch(new RegExp(`secret|a@b.cz|${hash}`))
})

it.each([
  { path: '1.0/delivery/Jana%20Nov%C3%A1?page=1', logged: '1.0/delivery/:searchText' },
  { path: '1.0/delivery/DL1/pdf', logged: '1.0/delivery/DL1/pdf' },
  { path: '1.0/insurance/777123456', logged: '1.0/insurance/:searchText' },
])('logs "$path" as "$logged"', ({ path, logged }) => {
  expect(getLoggedUrl(SHOP + path)).toBe(SHOP + logged)
})

it.each([
  { body: '', data: undefined },
  { body: 'null', data: null },
  { body: '[1]', data: [1] },
  { body: '<html></html>', failure: 'Při aktualizaci dat nastala chyba' },
  { body: '5', failure: 'Při aktualizaci dat nastala chyba' },
])('reads the body "$body"', async ({ body, data, failure }) => {
  const read = makeRequest(CART).catch((reason: Error) => reason.message)
  await settle()
  calls[0]?.answer({ text: body })
  expect(await read).toEqual(failure ?? data)
})

it('sends a request at the version of its endpoint', async () => {
  void makeRequest(REQUEST_API.DELIVERY_TYPES())
  void sendRequest(REQUEST_API.DELIVERY_TYPES())
  void sendRequest(REQUEST_API.CLEAR_CART())
  await settle()
  expect(calls.map(({ url }) => url.replace(SHOP, '')).sort()).toEqual([
    '1.0/cart/clear',
    '1.1/order/deliverytypes',
    '1.1/order/deliverytypes',
  ])
})

it('gives a read 30 seconds, whether its question stands in the address or in the body', async () => {
  void defaultFetcher(`${SHOP}1.0/home`)
  await settle()
  calls[0]?.answer()
  void postFetcher(`${SHOP}1.1/search/products`, { query: 'mys' })
  await settle()
  expect(calls.map(({ timeout }) => timeout)).toEqual([30_000, 30_000])
})

// A body that does not fit its request does not compile.
void [
  // @ts-expect-error An id is a text.
  () => makeRequest({ ...REQUEST_API.UPDATE_FAVORITES(), data: [{ productId: 1, quantity: 1 }] }),
  // @ts-expect-error An address without its town.
  () => sendRequest({ ...REQUEST_API.ADD_DELIVERY_ADDRESS(), data: [{ street: 'Dlouhá 1' }] }),
  // @ts-expect-error A request without a body.
  () => makeRequest({ ...REQUEST_API.CLEAR_CART(), data: {} }),
]

it('reports a call without an answer as a network error, whatever the transport said', async () => {
  jest.mocked(http.send).mockRejectedValue(new Error('Invalid header JSESSIONID=secret'))
  const failure = await defaultFetcher(`${SHOP}1.0/home`).catch((reason: unknown) => reason)
  expect(failure).toBeInstanceOf(RequestFailure)
  expect(failure).toMatchObject({ message: 'Network Error', response: undefined })
})

it.each([
  { status: 200, text: '<html>', result: { status: 200 } },
  { status: 401, text: '{}', result: { kind: 'signedOut' } },
  { status: 413, text: '{"code":1014}', result: { kind: 'refused', response: { data: { code: 1014 } } } },
])('an upload answered with $status tells that, and never signs out', async ({ status, text, result }) => {
  jest.mocked(http.upload).mockResolvedValue(answerWith({ status, text }))
  const answer = makeFormDataRequest({ url: 'user/avatar', method: 'POST' }, [])
  expect(await answer.catch((failure: unknown) => failure)).toMatchObject(result)
  expect(signOutAutomatically).not.toHaveBeenCalled()
})
