import '../../../tests/fakeShop'
import { REQUEST_API } from '@/api/REQUEST_API'
import { RequestFailure } from '@/api/RequestFailure'
import { connectReadCache } from '@/api/readCache'
import { trySending } from '@/api/trySending'
import { EnvType, environments } from '@/core/environments'
import { log } from '@/core/log'
import { UNHEARD } from '@/core/results'
import { toast } from '@/platform/dialogs/toast'
import { push } from '@/platform/services/push'
import { googleSignIn } from '@/platform/signIn/google'
import { finish, openFakeShop, pass } from '../../../tests/fakeShop'
import { useStore } from '../store/useStore'

const SECOND = 1000
const SHOP = environments.PRODUCTION
const OTHER = environments.TEST1
const CART = `${SHOP}1.2/cart`
const HOME = `${SHOP}1.1/products/homepage`
const OFFERS = `${SHOP}1.0/timeLimitedOffers/banners?showB2BOffers=true`
const ORDERS = `$inf$${SHOP}1.1/user/orders?page=1&pageSize=30&`
const PRODUCT = `${SHOP}1.2/products/p1`
/** The address looks like the discussion of a product. */
const CONTRIBUTIONS = `${SHOP}1.0/discussion/contributions/?page=1&pageSize=30&ASC`
const ALL = [CART, HOME, OFFERS, ORDERS, PRODUCT, CONTRIBUTIONS]

/** These answers stay on the screen, but can hold something of the customer's. */
const FOR_EVERYBODY = [HOME, OFFERS, PRODUCT]

const getAuth = () => useStore.getState().auth
const signedIn = { isLoggedIn: true, cookies: { JSESSIONID: 'A1', envelopeContextId: 'me' } }
const NEW_SESSION = { setCookies: ['JSESSIONID=B1'] }
const ME = 'GET 1.0/user/data'
const signedOut = { isLoggedIn: false, cookies: {}, isInProgressLogin: false }

let cache: Map<string, object>
/** The cached addresses that were asked to be read again. */
const readAgain = jest.fn()

const startWith = (auth: Partial<ReturnType<typeof getAuth>>) => {
  const initial = useStore.getInitialState()
  useStore.setState({ ...initial, auth: { ...initial.auth, ...auth } }, true)
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  cache = new Map(ALL.map((key) => [key, { data: key }]))
  connectReadCache(cache, async (key: unknown, ...data: unknown[]) => {
    if (data.length === 0) {
      await readAgain(key)
    }
    return []
  })
  await pass()
  startWith({})
})
afterEach(() => jest.useRealTimers())

const getCached = () => [...cache].flatMap(([key, entry]) => ('data' in entry ? [key] : []))
const getRereadings = () => readAgain.mock.calls.flat().sort()

it('signs in with the cookies of the answer and starts the reads of the new customer afresh', async () => {
  const shop = openFakeShop({
    'POST 1.0/user/login': { setCookies: ['JSESSIONID=B1; Path=/', 'envelopeContextId=jana; Path=/'] },
  })

  expect(await finish(getAuth().login('jana', 'heslo'))).toEqual({ ok: true })
  expect(shop.calls).toEqual([
    { name: 'POST 1.0/user/login', body: { login: 'jana', password: 'heslo' } },
    { name: ME },
  ])
  expect(getAuth()).toMatchObject({
    isLoggedIn: true,
    isInProgressLogin: false,
    shouldResetOrderAddress: true,
    cookies: { JSESSIONID: 'B1', envelopeContextId: 'jana' },
  })
  expect(getCached()).toEqual(FOR_EVERYBODY)
  expect(getRereadings()).toEqual([CART, ...FOR_EVERYBODY].sort())
})

describe('what was typed before a sign-in', () => {
  const jana = { body: { email: 'jana@example.com' } }
  const petr = { ...signedIn, customer: 'petr' }

  it.each([
    { now: 'the same person', answer: { body: { email: 'Jana@example.com' } }, raised: 0 },
    { now: 'somebody else', answer: { body: { email: 'petr@example.com' } }, raised: 1 },
    { now: 'somebody whom the shop does not name', answer: { status: 500 }, raised: 1 },
    { now: 'somebody whom the shop names too late', answer: { ...jana, delay: 11 * SECOND }, raised: 1 },
  ])(
    'after a session that has ended by itself, stays for the same person only: now it is $now',
    async ({ answer, raised }) => {
      // As after a start with a stored session.
      startWith({ ...signedIn, personNumber: 7 })
      getAuth().noteCustomer(jana.body)
      const shop = openFakeShop({ 'POST 1.0/user/login/external': NEW_SESSION, [ME]: answer })
      await finish(getAuth().endSession())
      expect(await finish(getAuth().loginExternal('t', 'G'), 10 * SECOND)).toEqual({ ok: true })
      expect(getAuth()).toMatchObject({ isLoggedIn: true, personNumber: 7 + raised })
      expect(shop.count(ME)).toBe(1)
    },
  )

  it.each([
    { before: 'nobody', auth: {}, leave: () => {} },
    { before: 'somebody who has signed out', auth: petr, leave: () => getAuth().logout() },
    {
      before: 'somebody who has gone to another shop',
      auth: petr,
      leave: () => useStore.getState().environment.setEnvironment(EnvType.TEST1, OTHER),
    },
  ])('stays when a guest has typed it, after $before', async ({ auth, leave }) => {
    startWith(auth)
    openFakeShop({ 'POST 1.0/user/login': NEW_SESSION, [ME]: jana })
    await leave()
    const { personNumber } = getAuth()
    await finish(getAuth().login('jana', 'heslo'))
    expect(getAuth().personNumber).toBe(personNumber)
  })
})

it.each([
  { shop: 'knows the customer', answer: { body: { email: 'jana@example.com' } }, isLoggedIn: true },
  { shop: 'knows nobody', answer: { status: 401 }, isLoggedIn: false },
  { shop: 'is not there', answer: {}, isLoggedIn: false },
  { shop: 'cannot tell now', answer: { status: 500 }, isLoggedIn: true, isDoubtful: true },
])(
  'when a sign-in brings no new session and the shop $shop, it counts: $isLoggedIn',
  async ({ answer, isLoggedIn, isDoubtful = false }) => {
    startWith({ cookies: { JSESSIONID: 'guest' } })
    openFakeShop({ 'POST 1.0/user/login': {}, [ME]: answer })
    expect(await finish(getAuth().login('jana', 'heslo'))).toMatchObject({ ok: isLoggedIn })
    expect(getAuth()).toMatchObject({ isLoggedIn, isDoubtful, isSigningIn: false })
  },
)

it.each([
  { how: 'a password', signIn: () => getAuth().login('jana', 'omyl') },
  { how: 'an outside service', signIn: () => getAuth().loginExternal('t', 'G') },
])('tells about a sign-in with $how that the shop refuses and changes nothing', async ({ signIn }) => {
  const refusal = { status: 401, body: { code: 1005 } }
  openFakeShop({ 'POST 1.0/user/login': refusal, 'POST 1.0/user/login/external': refusal })

  expect(await finish(signIn())).toEqual({ ok: false, error: 'Nesprávný login nebo heslo.' })
  expect(getAuth()).toMatchObject(signedOut)
  expect(toast.show).not.toHaveBeenCalled()
  expect(readAgain).not.toHaveBeenCalled()
})

it('counts a sign-in at once, and reads again afterwards', async () => {
  openFakeShop({ 'POST 1.0/user/login': NEW_SESSION })
  readAgain.mockReturnValue(new Promise(() => {}))

  expect(await finish(getAuth().login('jana', 'heslo'))).toEqual({ ok: true })
  expect(getAuth()).toMatchObject({ isLoggedIn: true, cookies: { JSESSIONID: 'B1' } })
  readAgain.mockReset()
})

it.each([
  { answer: 'the answer', login: { ...NEW_SESSION, delay: SECOND }, me: {} },
  { answer: 'it is known whose session it is', login: NEW_SESSION, me: { delay: SECOND } },
])('signs nobody in when staff choose another shop before $answer', async ({ login, me }) => {
  openFakeShop({ 'POST 1.0/user/login': login, [ME]: me })
  const result = getAuth().login('jana', 'heslo')
  await pass(SECOND / 2)
  await useStore.getState().environment.setEnvironment(EnvType.TEST1, OTHER)
  expect(await finish(result, SECOND)).toMatchObject({
    ok: false,
    error: expect.stringContaining('Přihlášení se nezdařilo'),
  })
  expect(getAuth()).toMatchObject(signedOut)
})

it("signs in although a call of the guest's session is refused meanwhile", async () => {
  startWith({ cookies: { JSESSIONID: 'old' } })
  openFakeShop({ 'POST 1.0/user/login': { ...NEW_SESSION, delay: SECOND }, 'GET 1.0/shops': { status: 401 } })
  const result = getAuth().login('jana', 'heslo')
  await pass()
  await expect(useStore.getState().makeRequest({ url: 'shops', method: 'GET' })).rejects.toThrow(RequestFailure)
  expect(await finish(result, SECOND)).toEqual({ ok: true })
})

it('sends one sign-in at a time, and tells both how it ended', async () => {
  const shop = openFakeShop({
    'POST 1.0/user/login': { ...NEW_SESSION, delay: SECOND },
    'POST 1.0/user/login/external': { setCookies: ['JSESSIONID=C1'] },
  })
  const both = Promise.all([getAuth().login('jana', 'heslo'), getAuth().loginExternal('t', 'G')])
  expect(await finish(both, SECOND)).toEqual([{ ok: true }, { ok: true }])
  expect(shop.calls.map(({ name }) => name)).toEqual(['POST 1.0/user/login', ME])
  expect(getAuth().cookies).toEqual({ JSESSIONID: 'B1' })
})

it.each([
  { shop: 'still knows the customer', status: 200, isLoggedIn: true },
  { shop: 'has forgotten him', status: 401, isLoggedIn: false },
])(
  'when an answer brings another session and the shop $shop, the customer is signed in: $isLoggedIn',
  async ({ status, isLoggedIn }) => {
    startWith(signedIn)
    openFakeShop({ 'GET 1.0/shops': { setCookies: ['JSESSIONID=G1'] }, 'GET 1.0/user/data': { status, body: {} } })
    await finish(useStore.getState().makeRequest({ url: 'shops', method: 'GET' }))
    expect(getAuth()).toMatchObject({ isLoggedIn, isDoubtful: false, cookies: { JSESSIONID: 'G1' } })
  },
)

it.each([200, 500])(
  'sends nothing of a customer who leaves while the shop is asked whether it knows him, and answers %i',
  async (status) => {
    startWith({ ...signedIn, isDoubtful: true })
    const shop = openFakeShop({
      [ME]: { status, body: { email: 'jana@example.com' }, delay: SECOND },
      'POST 1.0/discussion/post': {},
    })
    const write = trySending(REQUEST_API.COMMENT_IN_DISCUSSION(), 'Chyba')
    await pass()
    startWith({ ...signedIn, personNumber: 1 })
    expect(await finish(write, SECOND)).toEqual(UNHEARD)
    expect(shop.count('POST 1.0/discussion/post')).toBe(0)
  },
)

it('takes no session from the answer to a call that was sent before the customer changed', async () => {
  startWith(signedIn)
  openFakeShop({ [ME]: { setCookies: ['JSESSIONID=late'], delay: SECOND } })
  const question = useStore.getState().makeRequest({ url: 'user/data', method: 'GET' }, [401])
  await pass()
  useStore.setState(({ auth }) => {
    auth.cookies = { JSESSIONID: 'B1' }
  })
  await finish(question, SECOND)
  expect(getAuth().cookies).toEqual({ JSESSIONID: 'B1' })
})

it('keeps what a guest has prepared for an order at the sign-in, and nothing of a customer at the end', async () => {
  openFakeShop({ 'POST 1.0/user/login': NEW_SESSION })
  const getOrder = () => {
    const { orderNote, selectedDelivery, payTypes, heureka, marketing, pickupPoints } = useStore.getState()
    const { selectedPayType } = payTypes
    return [
      orderNote.data,
      selectedDelivery,
      selectedPayType,
      heureka.consent,
      marketing.consent,
      pickupPoints.history.searches,
    ]
  }
  const before = getOrder()
  useStore.setState((state) => {
    state.selectedDelivery = { kind: 'delivery', data: { id: 220, name: 'PPL', price: 99, time: 'zítra' } }
    state.payTypes.selectedPayType = { id: 'PT.1', paymentCode: 'a', name: 'Hotově' }
  })
  const { orderNote, heureka, marketing, pickupPoints } = useStore.getState()
  orderNote.setData('Pro babičku', 'Zvoňte dvakrát')
  orderNote.checkVerifyingCardPaidOrder('1001', false)
  heureka.setConsent(false)
  marketing.setConsent(true)
  pickupPoints.history.saveSearch('Dlouhá 1, Brno')
  const prepared = getOrder()

  await finish(getAuth().login('jana', 'heslo'))
  expect(getOrder()).toEqual(prepared)
  await getAuth().endSession()
  expect(getOrder()).toEqual(before)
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
  const shop = openFakeShop<string>({
    'POST 1.0/user/registration': { body: 'OK' },
    'POST 1.0/user/login': { status: 500 },
  })

  expect(await finish(getAuth().register(form))).toEqual({ ok: true })
  const { username, phone, isMarketingAgreed, ...same } = form
  const body = { ...same, loginName: username, telephone: phone, marketingAgreement: isMarketingAgreed, company: false }
  expect(shop.calls).toEqual([
    { name: 'POST 1.0/user/registration', body },
    { name: 'POST 1.0/user/login', body: { login: 'jana', password: 'heslo' } },
  ])
})

it('signs out although an outside service fails or never answers', async () => {
  startWith(signedIn)
  openFakeShop({ 'POST 1.0/user/logout': {} })
  jest.mocked(push.logout).mockReturnValueOnce(new Promise(() => {}))
  jest.mocked(googleSignIn.signOut).mockRejectedValueOnce(new Error('Play services unavailable'))

  getAuth().logout()
  expect(getAuth()).toMatchObject(signedOut)
})

it.each([
  { shop: 'ends the session', status: 200, logged: 0 },
  { shop: 'no longer knows the session', status: 401, logged: 0 },
  { shop: 'fails', status: 500, logged: 1 },
])('signs out at once and lets the shop know with the old cookies: the shop $shop', async ({ status, logged }) => {
  startWith(signedIn)
  const sent: unknown[] = []
  openFakeShop({
    'POST 1.0/user/logout': ({ headers }) => {
      sent.push(headers.Cookie)
      return { status, setCookies: ['JSESSIONID=late'], delay: SECOND }
    },
  })
  const logError = jest.spyOn(log, 'error')

  getAuth().logout()
  // A customer who signs out may hand the phone on: nothing that he has typed stays.
  expect(getAuth()).toMatchObject({ ...signedOut, shouldResetOrderAddress: true, personNumber: 1 })
  expect(getCached()).toEqual(FOR_EVERYBODY)
  getAuth().setCookies({ JSESSIONID: 'guest' })
  await pass(2 * SECOND)
  expect(sent).toEqual(['envelopeContextId=me; JSESSIONID=A1'])
  expect(getAuth().cookies).toEqual({ JSESSIONID: 'guest' })
  expect(toast.show).not.toHaveBeenCalled()
  expect(logError.mock.calls.filter(([text]) => text === 'The shop still keeps the session')).toHaveLength(logged)
})

it('ends a session that the shop refuses, whatever the outside services do, and reads again only once', async () => {
  startWith(signedIn)
  jest.mocked(push.logout).mockRejectedValueOnce(new Error('No network'))
  openFakeShop({ 'GET 1.0/shops': { status: 401 } })
  const { makeRequest } = useStore.getState()
  const refuse = () =>
    Promise.all([expect(makeRequest({ url: 'shops', method: 'GET' })).rejects.toThrow(RequestFailure), pass()])

  await refuse()
  expect(getAuth()).toMatchObject(signedOut)
  expect(getRereadings()).toEqual([CART, ...FOR_EVERYBODY].sort())

  getAuth().setCookies({ JSESSIONID: 'guest' })
  getAuth().resetShouldResetOrderAddress()
  await refuse()
  expect(getAuth()).toMatchObject({ ...signedOut, shouldResetOrderAddress: false })
  expect(readAgain).toHaveBeenCalledTimes(1 + FOR_EVERYBODY.length)
  expect(jest.mocked(toast.show).mock.calls).toEqual([['Byli jste automaticky odhlášeni.', 'SHORT']])
})

it.each([
  { who: 'a customer moves', auth: signedIn, url: OTHER, cookies: {}, cached: [] },
  { who: 'a guest moves', auth: { cookies: { JSESSIONID: 'g' } }, url: OTHER, cookies: {}, cached: [] },
  {
    who: 'a guest stays',
    auth: { cookies: { JSESSIONID: 'g' } },
    url: SHOP,
    cookies: { JSESSIONID: 'g' },
    cached: ALL,
  },
  { who: 'a customer stays', auth: signedIn, url: SHOP, cookies: {}, cached: FOR_EVERYBODY },
])('changes address and session at once when $who', async ({ auth, url, cookies, cached }) => {
  startWith(auth)
  jest.mocked(googleSignIn.signOut).mockReturnValueOnce(new Promise(() => {}))
  const shop = openFakeShop({})
  const seen: object[] = []
  const stop = useStore.subscribe((state) =>
    seen.push({ url: state.environment.url, isLoggedIn: state.auth.isLoggedIn, cookies: state.auth.cookies }),
  )

  await useStore.getState().environment.setEnvironment(EnvType.TEST1, url)
  stop()
  expect(seen).toEqual([{ url, isLoggedIn: false, cookies }])
  expect(getCached()).toEqual(cached)
  expect(shop.calls).toEqual([])
})

it('leaves nothing of a shop to the next one, for a guest too, and everything that belongs to the phone', async () => {
  startWith({ cookies: { JSESSIONID: 'g' } })
  useStore.setState((state) => {
    state.optionalVersion = '9.9'
    state.orderNote.data.note = 'Zvoňte'
    state.pickupPointsCoords = { ...state.pickupPointsCoords, data: { RYX: [] }, lastUpdatedAt: 'yesterday' }
    state.deliveryTypes.data = []
  })
  const offer = { subDeliveryGroups: [{ regionCode: 'CR', subDeliveryTypes: [{ id: 220 }] }] }
  openFakeShop({ 'POST 1.1/order/deliverytypes': { body: offer, delay: SECOND } })
  const late = useStore.getState().deliveryTypes.refresh()
  await useStore.getState().environment.setEnvironment(EnvType.TEST1, OTHER)
  expect(await finish(late, 2 * SECOND)).toMatchObject({ ok: false })

  const { auth, environment, optionalVersion, ...rest } = useStore.getState()
  const initial = useStore.getInitialState()
  expect({ optionalVersion, url: environment.url }).toEqual({ optionalVersion: '9.9', url: OTHER })
  expect(auth.personNumber).toBe(initial.auth.personNumber + 1)
  expect(rest).toEqual({ ...initial, auth: undefined, environment: undefined, optionalVersion: undefined })
})
