import '../../../../tests/fakeShop'
import { fireEvent, screen } from '@testing-library/react-native'
import type { OrderRecord } from '@/api/records/order'
import { writeMemory } from '@/api/writeMemory'
import { toast } from '@/platform/dialogs/toast'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { openPages } from '../../../../tests/openPages'
import { OrderEditPage } from './OrderEditPage'

const READ = 'GET 1.1/user/orders/ORD.1'
const WRITE = 'POST 1.0/order'

const createOrder = (...names: string[]) =>
  ({
    orderId: 'ORD.1',
    note: null,
    currencySymbol: null,
    orderRows: names.map((name) => ({ product: { id: name, name }, stockItemAssemblyId: name, quantity: 1 })),
  }) as unknown as OrderRecord

const openOrder = () => {
  const { orderRows, currencySymbol } = createOrder('Myš')
  return openPages({ Orders: () => null, OrderEdit: OrderEditPage }, 'OrderEdit', {
    order: { id: 'ORD.1', orderRows, currencySymbol },
  })
}
const save = async () => {
  await fireEvent.press(screen.getByRole('button', { name: 'Uložit změny' }))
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
  const { count } = openFakeShop<string>({ [READ]: { status: 401 } })
  await setLoggedIn(true)
  await openOrder()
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
