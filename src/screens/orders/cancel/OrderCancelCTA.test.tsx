import '../../../../tests/fakeShop'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Alert } from 'react-native'
import type { OrderRecord } from '@/api/records/order'
import { writeMemory } from '@/api/writeMemory'
import { openFakeShop, pass } from '../../../../tests/fakeShop'
import { navigation, openPages } from '../../../../tests/openPages'
import { OrderCancelCTA } from './OrderCancelCTA'

const READ = 'GET 1.1/user/orders/ORD.1'
const WRITE = 'POST 1.0/order/cancel'
const order = { orderId: 'ORD.1', canceled: false, cancellable: 'YES' } as OrderRecord

const Nothing = () => null
const Detail = () => <OrderCancelCTA order={order} />

const open = async () => {
  await openPages({ Orders: Nothing, OrderDetail: Detail }, 'OrderDetail', {})
  await fireEvent.press(screen.getByRole('button', { name: 'Stornovat objednávku' }))
  await fireEvent.press(screen.getByRole('button', { name: 'Zrušit objednávku' }))
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest
    .spyOn(Alert, 'alert')
    .mockClear()
    .mockImplementation(() => {})
  writeMemory.forget()
})
afterEach(() => jest.useRealTimers())

it('warns of a parcel that has left since the order was read, wherever the customer is by then', async () => {
  openFakeShop<string>({
    [READ]: { body: { ...order, cancellable: 'DO_NOT_TAKE_OVER' } },
    [WRITE]: { delay: 3000 },
  })
  await open()
  await act(async () => navigation.goBack())
  await pass(5000)
  expect(jest.mocked(Alert.alert).mock.calls[0]).toEqual([
    'Objednávka byla stornována',
    'Již jsme ji předali přepravci, proto zásilku nepřebírejte.',
    undefined,
  ])
})

it('reports success for an order that was already cancelled elsewhere', async () => {
  openFakeShop<string>({
    [READ]: { body: { ...order, canceled: true, cancellable: 'NO' } },
    [WRITE]: { status: 409, body: { code: 1012 } },
  })
  await open()
  await pass(1000)
  expect(screen.getByText('Vaši objednávku jsme v pořádku stornovali.')).toBeOnTheScreen()
})
