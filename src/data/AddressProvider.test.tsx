import '../../tests/fakeShop'
import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import type { DeliveryAddressRecord } from '@/api/records/address'
import { reread } from '@/api/reread'
import { toast } from '@/platform/dialogs/toast'
import { useStore } from '@/state/store/useStore'
import { finish, openFakeShop, pass, setLoggedIn } from '../../tests/fakeShop'
import { AddressProvider, useAddressAction, useAddressState } from './AddressProvider'
import { GlobalSwrConfig } from './reading/GlobalSwrConfig'

const ADDRESS = {
  addressee: 'Jana Malá',
  street: 'Dlouhá 1',
  city: 'Praha',
  zipCode: '11000',
  countryId: '0',
  telephone: null,
  email: null,
  fax: null,
  complementaryNote: null,
  isBillingAddress: false,
}
const BILLING = { ...ADDRESS, id: 'billing', telephone: '602000000', isBillingAddress: true }
const CONTACT = {
  email: 'jana@example.com',
  telephone: '602000000',
  street: 'Dlouhá 1',
  city: 'Praha',
  zipCode: '11000',
}
const USER = {
  ...CONTACT,
  firstName: 'Jana',
  lastName: '',
  countryId: '35',
  isCompany: true,
  company: { companyName: 'Dílna', vatPayer: true, id: 'c1' },
}

const FORM = {
  email: '',
  firstName: '',
  lastName: '',
  telephone: '',
  street: '',
  city: '',
  zipCode: '',
  password: 'secret',
}

const Providers = ({ children }: PropsWithChildren) => (
  <GlobalSwrConfig>
    <AddressProvider>{children}</AddressProvider>
  </GlobalSwrConfig>
)
const useAddresses = () => ({ ...useAddressState(), ...useAddressAction() })

const openProvider = async (billing: object = BILLING, userDelay = 0) => {
  let items: DeliveryAddressRecord[] = ['home', 'work'].map((id) => ({ ...ADDRESS, id }))
  let user = { ...USER, deliveryAddress: billing }
  let refusal: { status: number } | undefined
  const change = (newItems: DeliveryAddressRecord[], body?: string[]) => () => {
    if (!refusal) {
      items = newItems
    }
    return refusal ?? { body }
  }
  const shop = openFakeShop({
    'GET 1.0/user/data': () => ({ body: user, delay: userDelay }),
    'PATCH 1.0/user/data': ({ body }) => {
      user = { ...user, ...JSON.parse(body ?? '') }
      return { body: {} }
    },
    'GET 1.0/user/deliveryAddresses': () => ({ body: { items } }),
    'POST 1.0/user/deliveryAddresses': change([...items, { ...ADDRESS, id: 'new' }], ['new']),
    'DELETE 1.0/user/deliveryAddresses': change(items.slice(1)),
  })
  const { result } = await renderHook(useAddresses, { wrapper: Providers })
  await pass()
  const run = async <Answer,>(operation: (addresses: typeof result.current) => Promise<Answer> | Answer) => {
    let answer: Answer | undefined
    await act(async () => {
      answer = await operation(result.current)
    })
    await pass()
    return answer
  }
  return {
    shop,
    run,
    getActive: () => result.current.activeOrderAddress?.id,
    getState: () => result.current,
    changeElsewhere: (change: Partial<typeof USER>) => {
      user = { ...user, ...change }
    },
    refuse: (status: number) => {
      refusal = { status }
    },
  }
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it.each([
  { billing: BILLING, active: 'billing' },
  { billing: { ...BILLING, isBillingAddress: undefined }, active: 'home' },
  { billing: { ...BILLING, telephone: 602000000 }, active: 'home' },
])('a customer starts with $active', async ({ billing, active }) => {
  const { getActive, getState } = await openProvider(billing)
  expect(getActive()).toBe(active)
  expect(getState().isMutatingUserAddress).toBe(false)
})

it('keeps the generated id of a billing address that came without one, until it gets one', async () => {
  const { getState, getActive, run } = await openProvider({ ...BILLING, id: null })
  const id = getActive()
  await run(({ updateBillAddress }) => updateBillAddress(FORM))
  expect(id).toBeTruthy()
  expect(getState()).toMatchObject({ activeOrderAddress: { id, addressee: 'Jana' }, isMutatingUserAddress: false })

  openFakeShop({ 'GET 1.0/user/data': { body: { ...USER, deliveryAddress: BILLING } } })
  await act(async () => reread(CACHED_API.USER))
  await pass()
  expect(getActive()).toBe('billing')
})

it('sends the billing data whole, with what the form leaves empty as it was', async () => {
  const { run, shop } = await openProvider()
  await run(({ updateBillAddress }) => updateBillAddress({ ...FORM, city: 'Brno' }))
  expect(shop.calls.find(({ name }) => name.startsWith('PATCH'))?.body).toEqual({
    ...CONTACT,
    city: 'Brno',
    firstName: 'Jana',
    lastName: '',
    countryId: '35',
    password: 'secret',
    companyDTO: { companyName: 'Dílna', vatPayer: true },
  })
})

it('a change of the billing data keeps those before it, his own and those from another device', async () => {
  const { getState, shop, changeElsewhere } = await openProvider(BILLING, 500)
  await pass(500)
  await finish(getState().updateBillAddress({ city: 'Brno' }), 500)
  changeElsewhere({ zipCode: '60200' })
  await finish(getState().updateBillAddress({ street: 'Krátká 2' }), 1500)
  const writes = shop.calls.filter(({ name }) => name.startsWith('PATCH'))
  expect(writes[1]?.body).toMatchObject({ city: 'Brno', zipCode: '60200', street: 'Krátká 2' })
})

it('stays settled while a known customer is read again', async () => {
  const { getState } = await openProvider(BILLING, 500)
  await pass(500)
  const reading = reread(CACHED_API.USER)
  await pass(100)
  expect(getState()).toMatchObject({ activeOrderAddress: { id: 'billing' }, isMutatingUserAddress: false })
  await finish(reading, 500)
})

it('waits for a billing address that comes after the others', async () => {
  const { getActive, getState } = await openProvider(BILLING, 12_000)
  await pass(11_000)
  expect(getState().orderAddresses).toHaveLength(2)
  expect(getActive()).toBeUndefined()
  await pass(2000)
  expect(getActive()).toBe('billing')
})

it('settles on no address while the customer could not be read, and offers to read him again', async () => {
  let user: object = { status: 429 }
  openFakeShop({
    'GET 1.0/user/data': () => user,
    'GET 1.0/user/deliveryAddresses': { body: { items: [{ ...ADDRESS, id: 'home' }] } },
  })
  const { result } = await renderHook(useAddresses, { wrapper: Providers })
  await pass(1000)
  expect(result.current).toMatchObject({ activeOrderAddress: null, isMutatingUserAddress: true })

  user = { body: { ...USER, deliveryAddress: BILLING } }
  await act(async () => result.current.readCustomerAgain?.())
  await pass()
  expect(result.current).toMatchObject({ activeOrderAddress: { id: 'billing' }, isMutatingUserAddress: false })
  expect(result.current.readCustomerAgain).toBeUndefined()
})

it('takes an address for added that is there although no answer came', async () => {
  const { run, getActive } = await openProvider()
  const ids = ['home', 'work']
  openFakeShop({
    'POST 1.0/user/deliveryAddresses': () => {
      ids.push('new')
      return 'OFFLINE'
    },
    'GET 1.0/user/deliveryAddresses': () => ({ body: { items: ids.map((id) => ({ ...ADDRESS, id })) } }),
  })
  expect(await run(({ addDelAddress }) => addDelAddress(ADDRESS))).toMatchObject({ status: 'success' })
  expect(getActive()).toBe('new')
})

const LOST = { status: 502 }

it.each([
  { shop: 'has', city: ' Brno', outcome: { status: 'success' } },
  { shop: 'does not have', city: 'Praha', outcome: { status: 'error' } },
])('asks what has become of a change without an answer: the shop $shop it', async ({ city, outcome }) => {
  const { run, getState } = await openProvider()
  openFakeShop({
    'GET 1.0/user/data': { body: { ...USER, city, deliveryAddress: { ...BILLING, ...CONTACT, city } } },
    'PATCH 1.0/user/data': LOST,
    'GET 1.0/user/deliveryAddresses': { body: { items: [{ ...ADDRESS, id: 'home', city }] } },
    'PATCH 1.0/user/deliveryAddresses': LOST,
  })
  const move = (present: DeliveryAddressRecord) => ({ ...present, city: 'Brno' })
  expect(await finish(getState().updateDelAddress('home', move))).toMatchObject(outcome)
  expect(await run(({ updateBillAddress }) => updateBillAddress({ ...FORM, city: 'Brno' }))).toMatchObject(outcome)
})

it('makes an added address active, with the telephone of the billing address', async () => {
  const { run, getState } = await openProvider()
  await run(({ addDelAddress }) => addDelAddress(ADDRESS))
  expect(getState().activeOrderAddress).toMatchObject({ id: 'new', telephone: '602000000' })
})

it('has an address for the order before the list is read, be it the billing address or a new one', async () => {
  openFakeShop({
    'GET 1.0/user/data': { body: { ...USER, deliveryAddress: BILLING } },
    'GET 1.0/user/deliveryAddresses': { delay: 60_000, body: { items: [] } },
    'POST 1.0/user/deliveryAddresses': { body: ['new'] },
  })
  const { result } = await renderHook(useAddresses, { wrapper: Providers })
  await pass(3000)
  expect(result.current).toMatchObject({ activeOrderAddress: { id: 'billing' }, isMutatingUserAddress: false })

  // Adding an address reads the list first, to recognise the new one afterwards.
  await finish(result.current.addDelAddress(ADDRESS), 15_000)
  await pass(40_000)
  expect(result.current).toMatchObject({ activeOrderAddress: { id: 'new' }, isMutatingUserAddress: false })
})

it('keeps accepted changes when the list cannot be read again', async () => {
  const { run, getState } = await openProvider()
  openFakeShop({
    'POST 1.0/user/deliveryAddresses': { body: ['new'] },
    'PATCH 1.0/user/deliveryAddresses': { body: {} },
    'DELETE 1.0/user/deliveryAddresses': { body: {} },
    'GET 1.0/user/deliveryAddresses': { status: 500 },
  })
  await run(({ addDelAddress }) => addDelAddress(ADDRESS))
  await run(({ updateDelAddress }) => updateDelAddress('new', (present) => ({ ...present, city: 'Brno' })))
  await run(({ removeDelAddress }) => removeDelAddress(['home']))
  expect(getState().activeOrderAddress).toMatchObject({ id: 'new', city: 'Brno' })
  expect(getState().deliveryAddress?.map(({ id }) => id)).toEqual(['work', 'new'])
})

it('changes an address as the shop has it now, and takes what that answer lacks from the list in sight', async () => {
  const { run } = await openProvider()
  const { calls } = openFakeShop({
    'GET 1.0/user/deliveryAddresses': { body: { items: [{ id: 'home', street: 'Krátká 2' }] } },
    'PATCH 1.0/user/deliveryAddresses': { body: {} },
  })
  await run(({ updateDelAddress }) => updateDelAddress('home', (present) => ({ ...present, city: 'Brno' })))
  expect(calls.find(({ name }) => name.startsWith('PATCH'))?.body).toEqual([
    { ...ADDRESS, id: 'home', street: 'Krátká 2', city: 'Brno' },
  ])
})

it('falls back to the first address when the active one is removed', async () => {
  const { run, getActive, getState } = await openProvider()
  await run(({ toggleActiveOrderAddress }) => toggleActiveOrderAddress('home'))
  expect(getActive()).toBe('home')

  await run(({ removeDelAddress }) => removeDelAddress(['home']))
  expect(getActive()).toBe('billing')
  expect(getState().isMutatingUserAddress).toBe(false)
})

it('puts no other address in the place of a chosen one that was removed elsewhere', async () => {
  const { run, getState } = await openProvider()
  await run(({ toggleActiveOrderAddress }) => toggleActiveOrderAddress('home'))
  openFakeShop({ 'GET 1.0/user/deliveryAddresses': { body: { items: [{ ...ADDRESS, id: 'work' }] } } })
  await act(async () => reread(CACHED_API.USER_ADDRESS))
  await pass()
  expect(getState()).toMatchObject({
    activeOrderAddress: null,
    isActiveAddressLost: true,
    isMutatingUserAddress: false,
  })

  await run(({ toggleActiveOrderAddress }) => toggleActiveOrderAddress('work'))
  expect(getState()).toMatchObject({ activeOrderAddress: { id: 'work' }, isActiveAddressLost: false })
})

it('tells of refused changes and keeps the choice', async () => {
  const { run, getActive, refuse } = await openProvider()
  refuse(500)
  expect(await run(({ addDelAddress }) => addDelAddress(ADDRESS))).toEqual({
    status: 'error',
    error: 'Chyba při přidávání adresy.',
  })
  await run(({ removeDelAddress }) => removeDelAddress(['home']))
  expect(toast.show).toHaveBeenCalledWith('Odebrání adres selhalo.', 'SHORT')
  expect(getActive()).toBe('billing')
})

it('keeps the addresses of a guest to itself, and drops them with a new customer', async () => {
  await setLoggedIn(false)
  const { run, getState, shop } = await openProvider()
  await run(({ addDelAddress }) => addDelAddress({ ...ADDRESS, city: 'Brno' }))
  await run(({ addDelAddress }) => addDelAddress({ ...ADDRESS, city: 'Zlín' }))
  expect(getState().activeOrderAddress?.city).toBe('Zlín')
  expect(shop.calls).toEqual([])

  await act(async () =>
    useStore.setState(({ auth }) => {
      auth.isLoggedIn = true
      auth.shouldResetOrderAddress = true
    }),
  )
  await pass()
  expect(getState().orderAddresses.map(({ id }) => id)).toEqual(['billing', 'home', 'work'])
  expect(getState().activeOrderAddress?.id).toBe('billing')
})
