import '../../../../tests/fakeShop'
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native'
import type { OrderRecord } from '@/api/records/order'
import { writeMemory } from '@/api/writeMemory'
import { toast } from '@/platform/dialogs/toast'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { navigation, openPages } from '../../../../tests/openPages'
import { OrderEditPage } from './OrderEditPage'

const Nothing = () => null
const READ = 'GET 1.1/user/orders/ORD.1'
const WRITE = 'POST 1.0/order'

const createOrder = (...names: string[]) =>
  ({
    orderId: 'ORD.1',
    note: null,
    currencySymbol: null,
    orderRows: names.map((name) => ({ product: { id: name, name }, stockItemAssemblyId: name, quantity: 1 })),
  }) as unknown as OrderRecord

const { orderRows, currencySymbol } = createOrder('Myš')
const PARAMS = { order: { id: 'ORD.1', note: null, orderRows, currencySymbol } }

const openOrder = () => openPages({ Orders: Nothing, OrderEdit: OrderEditPage, Home: Nothing }, 'OrderEdit', PARAMS)
const save = async () => {
  await userEvent.press(screen.getByRole('button', { name: 'Uložit změny' }))
  await pass(1000)
}
const getToasts = () => jest.mocked(toast.show).mock.calls.map(([text]) => text)

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  // Refusals are logged.
  jest.spyOn(console, 'error').mockImplementation(() => {})
  writeMemory.forget()
})
afterEach(() => jest.useRealTimers())

it('says nothing more to a customer whose session has ended', async () => {
  openFakeShop<string>({ [READ]: { body: createOrder('Myš') } })
  await setLoggedIn(true)
  await openOrder()
  const { count } = openFakeShop<string>({ [READ]: { status: 401 } })
  await fireEvent.changeText(screen.getByLabelText('Poznámka'), 'Volejte')
  await save()
  expect(getToasts()).toEqual(['Byli jste automaticky odhlášeni.'])
  expect(count(WRITE)).toBe(0)
})

it('shows what else was ordered meanwhile before anything is sent, and keeps the note', async () => {
  let isOnline = false
  const { calls } = openFakeShop<string>({
    [READ]: () => (isOnline ? { body: createOrder('Myš', 'Kabel') } : 'OFFLINE'),
    [WRITE]: {},
  })
  await openOrder()
  await fireEvent.changeText(screen.getByLabelText('Poznámka'), 'Volejte')
  await save()
  isOnline = true
  await save()
  expect(getToasts()).toEqual(['Chyba připojení', 'Chyba při editaci objednávky.'])
  expect(screen.getByText('Kabel')).toBeOnTheScreen()
  expect(screen.queryByText(/undefined|null/)).toBeNull()

  await save()
  const sent = calls.filter(({ name }) => name === WRITE).map(({ body }) => body)
  const items = [
    { id: 'Myš', count: 1 },
    { id: 'Kabel', count: 1 },
  ]
  expect(sent).toEqual([{ orderId: 'ORD.1', items, note: 'Volejte' }])
})

describe('a changed count that was sent', () => {
  const press = (testID: string) => fireEvent.press(screen.getByTestId(testID))

  const WAYS = ['is saved with another page open', 'is saved with its form reopened', 'is never answered'] as const

  /** The shop stores the count of 2 in any case. */
  const raiseCount = async (how: (typeof WAYS)[number]) => {
    const shop = { quantity: 1, isOffline: false }
    const order = createOrder('Myš')
    openFakeShop<string>({
      [READ]: () =>
        shop.isOffline
          ? 'OFFLINE'
          : { body: { ...order, orderRows: [{ ...order.orderRows[0], quantity: shop.quantity }] } },
      [WRITE]: ({ body = '' }) => {
        shop.isOffline = how === 'is never answered' && shop.quantity === 1
        shop.quantity = JSON.parse(body).items[0].count
        return shop.isOffline ? 'OFFLINE' : { delay: 1500 }
      },
    })
    await openOrder()
    await press('testIDPlusProductCount')
    await save()
    if (how === 'is saved with its form reopened') {
      await act(async () => navigation.goBack())
      await act(async () => navigation.navigate('OrderEdit', PARAMS))
      await pass(2000)
    } else {
      await act(async () => navigation.navigate('Home'))
      await pass(2000)
      await act(async () => navigation.goBack())
      await act(async () => navigation.navigate('OrderEdit', PARAMS))
      await pass(1000)
    }
    expect(shop.quantity).toBe(2)
    shop.isOffline = false
    return shop
  }

  it.each(WAYS)('and %s can be changed back', async (how) => {
    const shop = await raiseCount(how)
    await press('testIDMinusProductCount')
    await save()
    await pass(1000)
    expect([shop.quantity, getToasts().at(-1)]).toEqual([1, 'Objednávka byla upravena.'])
  })

  it('and is saved is not sent again over a newer one, which the customer has to see first', async () => {
    const shop = await raiseCount('is saved with another page open')
    shop.quantity = 3
    await fireEvent.changeText(screen.getByLabelText('Poznámka'), 'Volejte')
    await save()
    expect(getToasts().at(-1)).toBe('Chyba při editaci objednávky.')
    expect(screen.getByTestId('testIDProductCount')).toHaveTextContent('3')
    await save()
    await pass(1000)
    expect([shop.quantity, navigation.getCurrentRoute()?.name]).toEqual([3, 'Orders'])
  })
})
