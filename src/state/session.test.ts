import './mockPhone'
import { connectReadCache } from '@/api/readCache'
import { EnvType, environments } from '@/core/environments'
import { sleep } from '@/core/presence'
import { push } from '@/platform/push'
import { googleSignIn } from '@/platform/signIn/google'
import { toast } from '@/platform/toast'
import { getCallNames, openShop, settle, takeCall } from './mockPhone'
import { useStore } from './useStore'

const SHOP = environments.PRODUCTION
const OTHER = environments.TEST1
const CART = `${SHOP}1.2/cart`
const HOME = `${SHOP}1.1/products/homepage`
const OFFERS = `${SHOP}1.0/timeLimitedOffers/banners?showB2BOffers=true`
const ORDERS = `$inf$${SHOP}1.1/user/orders?page=1&pageSize=30&`
const PRODUCT = `${SHOP}1.2/products/p1`

const getAuth = () => useStore.getState().auth
const signedIn = { isLoggedIn: true, cookies: { JSESSIONID: 'A1', envelopeContextId: 'me' } }
const signedOut = { isLoggedIn: false, cookies: {}, isInProgressLogin: false, isInProgressLogout: false }

let cache: Map<string, object>
/** The cached addresses that were asked to be read again. */
const readAgain = jest.fn()

const startWith = (auth: Partial<ReturnType<typeof getAuth>>) => {
  const initial = useStore.getInitialState()
  useStore.setState({ ...initial, auth: { ...initial.auth, ...auth } }, true)
}

beforeAll(() => sleep(200))
beforeEach(() => {
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.mocked(push.logout).mockResolvedValue()
  jest.mocked(googleSignIn.signOut).mockResolvedValue()
  openShop()
  cache = new Map([CART, HOME, ORDERS, PRODUCT].map((key) => [key, { data: key }]))
  connectReadCache(cache, async (key: unknown, ...data: unknown[]) => {
    if (data.length === 0) {
      readAgain(key)
    }
    return []
  })
  startWith({})
})

const getCached = () => [...cache].flatMap(([key, entry]) => ('data' in entry ? [key] : []))
const getRereadings = () => readAgain.mock.calls.flat().sort()

it('signs in with the cookies of the answer and starts the reads of the new customer afresh', async () => {
  const result = getAuth().login('jana', 'heslo')
  await settle()
  const call = takeCall('POST 1.0/user/login')
  expect(JSON.parse(call.request.body ?? '')).toEqual({ login: 'jana', password: 'heslo' })
  await call.answer({ setCookies: ['JSESSIONID=B1; Path=/', 'envelopeContextId=jana; Path=/'] })

  expect(await result).toEqual({ ok: true })
  expect(getAuth()).toMatchObject({
    isLoggedIn: true,
    isInProgressLogin: false,
    shouldResetOrderAddress: true,
    cookies: { JSESSIONID: 'B1', envelopeContextId: 'jana' },
  })
  expect(getCached()).toEqual([HOME, PRODUCT])
  expect(getRereadings()).toEqual([CART, HOME, OFFERS].sort())
})

it.each([
  { how: 'a password', start: () => getAuth().login('jana', 'omyl'), path: 'POST 1.0/user/login' },
  { how: 'an outside service', start: () => getAuth().loginExternal('t', 'G'), path: 'POST 1.0/user/login/external' },
])('tells about a sign-in with $how that the shop refuses and changes nothing', async ({ start, path }) => {
  const result = start()
  await settle()
  await takeCall(path).answer({ status: 401, body: { code: 1005 } })

  expect(await result).toEqual({ ok: false, error: 'Nesprávný login nebo heslo.' })
  expect(getAuth()).toMatchObject(signedOut)
  expect(toast.show).not.toHaveBeenCalled()
  expect(readAgain).not.toHaveBeenCalled()
})

it('counts a registration as done even when the sign-in after it fails', async () => {
  const form = {
    username: 'jana',
    password: 'heslo',
    email: 'jana@example.com',
    firstName: 'Jana',
    lastName: 'Malá',
    phone: '777123456',
    street: 'Dlouhá 1',
    city: 'Brno',
    zipCode: '60200',
    countryId: '0',
    isMarketingAgreed: true,
  }
  const result = getAuth().register(form)
  await settle()
  const call = takeCall('POST 1.0/user/registration')
  const { username, phone, isMarketingAgreed, ...same } = form
  expect(JSON.parse(call.request.body ?? '')).toEqual({
    ...same,
    loginName: username,
    telephone: phone,
    marketingAgreement: isMarketingAgreed,
    company: false,
  })
  await call.answer({})
  await takeCall('POST 1.0/user/login').answer({ status: 500 })
  expect(await result).toEqual({ ok: true })
})

it.each([
  { when: 'the shop agrees', status: 200 },
  { when: 'the shop no longer knows the session', status: 401 },
])('signs out with the shop when $when', async ({ status }) => {
  startWith(signedIn)
  const result = getAuth().logout(true)
  await settle()
  const call = takeCall('POST 1.0/user/logout')
  expect(call.request.headers.Cookie).toContain('JSESSIONID=A1')
  expect(getAuth()).toMatchObject({ ...signedIn, isInProgressLogout: true })
  await call.answer({ status })

  expect(await result).toEqual({ ok: true })
  expect(getAuth()).toMatchObject({ ...signedOut, shouldResetOrderAddress: true })
  expect(getCached()).toEqual([HOME, PRODUCT])
  expect(getRereadings()).toEqual([CART, HOME, OFFERS].sort())
})

it('keeps the customer signed in when the own sign-out fails, and says so in Czech', async () => {
  startWith(signedIn)
  jest.mocked(googleSignIn.signOut).mockRejectedValue(new Error('Play services unavailable'))

  expect(await getAuth().logout()).toEqual({ ok: false, error: 'Chyba při odhlašování.' })
  expect(getAuth()).toMatchObject({ ...signedIn, isInProgressLogout: false })
})

it('ends a session that the shop refuses, whatever the outside services do, and reads again only once', async () => {
  startWith(signedIn)
  jest.mocked(push.logout).mockRejectedValue(new Error('No network'))
  const { makeRequest } = useStore.getState()
  const refuse = async () => {
    const refused = expect(makeRequest({ url: 'shops', method: 'GET' })).rejects.toMatchObject({
      response: { status: 401 },
    })
    await settle()
    await takeCall('GET 1.0/shops').answer({ status: 401 })
    await refused
  }

  await refuse()
  expect(getAuth()).toMatchObject(signedOut)
  expect(getRereadings()).toEqual([CART, HOME].sort())

  getAuth().setCookies({ JSESSIONID: 'guest' })
  getAuth().resetShouldResetOrderAddress()
  await refuse()
  expect(getAuth()).toMatchObject({ ...signedOut, shouldResetOrderAddress: false })
  expect(readAgain).toHaveBeenCalledTimes(2)
  expect(toast.show).toHaveBeenCalledTimes(2)
})

it.each([
  { who: 'a customer moves', auth: signedIn, url: OTHER, cookies: {}, cached: [] },
  { who: 'a guest moves', auth: { cookies: { JSESSIONID: 'g' } }, url: OTHER, cookies: {}, cached: [] },
  {
    who: 'a guest stays',
    auth: { cookies: { JSESSIONID: 'g' } },
    url: SHOP,
    cookies: { JSESSIONID: 'g' },
    cached: [CART, HOME, ORDERS, PRODUCT],
  },
  { who: 'a customer stays', auth: signedIn, url: SHOP, cookies: {}, cached: [HOME, PRODUCT] },
])('changes address and session at once when $who', async ({ auth, url, cookies, cached }) => {
  startWith(auth)
  jest.mocked(googleSignIn.signOut).mockReturnValue(new Promise(() => {}))
  const seen: object[] = []
  const stop = useStore.subscribe((state) =>
    seen.push({ url: state.environment.url, isLoggedIn: state.auth.isLoggedIn, cookies: state.auth.cookies }),
  )

  await useStore.getState().environment.setEnvironment(EnvType.TEST1, url)
  stop()
  expect(seen).toEqual([{ url, isLoggedIn: false, cookies }])
  expect(getCached()).toEqual(cached)
  expect(getCallNames()).toEqual([])
})
