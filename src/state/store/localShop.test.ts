import '../../../tests/phone'
import { waitFor } from '@testing-library/react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { composeUrl, defaultFetcher, makeRequest } from '@/api/client'
import { REQUEST_API } from '@/api/REQUEST_API'
import { connectReadCache } from '@/api/readCache'
import type { CartRecord } from '@/api/records/cart'
import type { UserData } from '@/api/records/user'
import { EnvType } from '@/core/environments'
import { toast } from '@/platform/dialogs/toast'
import { http } from '@/platform/network/http'
import { findGoods, openTestShop, SAMPLE_LOGIN } from '../../../shop-server/testShop'
import { useStore } from './useStore'

/** The real store and client talk to the real local shop. */
const testShop = openTestShop()

const getAuth = () => useStore.getState().auth
const signIn = (password = SAMPLE_LOGIN.password) => getAuth().login(SAMPLE_LOGIN.login, password)
const readCustomer = () => makeRequest<UserData>({ url: 'user/data', method: 'GET' })
const readCart = async () => {
  const cart = await defaultFetcher<CartRecord>(
    composeUrl(useStore.getState().environment.url, CACHED_API.CART.version, 'cart'),
  )
  return cart?.items?.map(({ product, count }) => ({ productId: product.id, count }))
}

const enterShop = async (type = EnvType.DEBUG) => {
  const { doors, phone } = testShop.open()
  await useStore.getState().environment.setEnvironment(type, doors.apiUrl)
  const [goods] = await findGoods(phone)
  return { doors, line: { productId: goods?.id ?? '', count: 2 } }
}

beforeEach(async () => {
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.spyOn(http, 'clearCookieJar').mockImplementation(() => {})
  await waitFor(() => expect(useStore.getState().isHydrated).toBe(true))
})

it('takes the cart of a guest through the sign-in and leaves it with the account at the sign-out', async () => {
  const { line } = await enterShop()
  await makeRequest(REQUEST_API.UPDATE_CART([line]))

  expect(await signIn('omyl')).toEqual({ ok: false, error: 'Nesprávný login nebo heslo.' })
  expect(await readCart()).toEqual([line])

  expect(await signIn()).toEqual({ ok: true })
  expect(await readCustomer()).toMatchObject({ alias: 'JanaV' })
  expect(await readCart()).toEqual([line])

  getAuth().logout()
  expect(await readCart()).toEqual([])
  expect(toast.show).not.toHaveBeenCalled()
})

it('ends the session that the shop no longer knows, and goes on as a guest', async () => {
  const { doors, line } = await enterShop()
  await signIn()
  await doors.reset()

  await expect(readCustomer()).rejects.toMatchObject({ response: { status: 401 } })
  expect(getAuth()).toMatchObject({ isLoggedIn: false, cookies: {} })
  expect(toast.show).toHaveBeenCalledWith('Byli jste automaticky odhlášeni.', 'SHORT')

  await makeRequest(REQUEST_API.UPDATE_CART([line]))
  expect(await readCart()).toEqual([line])
})

it('begins anew in another environment', async () => {
  const { line } = await enterShop()
  await signIn()
  await makeRequest(REQUEST_API.UPDATE_CART([line]))

  await enterShop(EnvType.TEST1)
  expect(getAuth()).toMatchObject({ isLoggedIn: false, cookies: {} })
  expect(await readCart()).toEqual([])
  expect(await signIn()).toEqual({ ok: true })
  expect(await readCustomer()).toMatchObject({ alias: 'JanaV' })
})

it('forgets at the end of a session every read that the shop refuses to a guest', async () => {
  const { phone } = testShop.open()
  const statuses = await Promise.all(
    Object.values(CACHED_API).map(async ({ endpoint }) => {
      const params = Object.fromEntries([...endpoint.matchAll(/:(\w+)/g)].map(([, name = '']) => [name, 'x']))
      return { endpoint, status: (await phone.send(endpoint, { params })).status }
    }),
  )
  const { url } = useStore.getState().environment
  const refused = statuses.flatMap(({ endpoint, status }) => (status === 401 ? [url + endpoint.split(' ')[1]] : []))
  expect(refused.length).toBeGreaterThan(10)

  const cache = new Map(refused.map((key) => [key, { data: key }]))
  const disconnect = connectReadCache(cache, async () => [])
  useStore.setState((state) => {
    state.auth.isLoggedIn = true
  })
  await getAuth().endSession()
  disconnect()
  expect([...cache.values()].filter((entry) => 'data' in entry)).toEqual([])
})
