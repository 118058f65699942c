import '../../../../tests/fakeShop'
import { act, renderHook } from '@testing-library/react-native'
import type { OrderRecord } from '@/api/records/order'
import { writeMemory } from '@/api/writeMemory'
import { POPUP } from '@/core/Popup'
import { alert } from '@/platform/dialogs/alert'
import { toast } from '@/platform/dialogs/toast'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { useContactlessPickup } from './useContactlessPickup'

jest.mock('@/platform/dialogs/alert', () => ({ alert: jest.fn() }))

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  writeMemory.forget()
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it.each([
  { state: 'FOR_PICKUP', isDone: false },
  { state: null, isDone: false },
  { state: 'PREPARING', isDone: true },
] as const)('a refused request counts as done only when the shop says so: $state', async ({ state, isDone }) => {
  openFakeShop({
    'POST 1.0/order/contactless-pickup': { status: 409 },
    'GET 1.0/user/orders/contactless': { body: { items: [{ pickupHash: 'h1', contactlessPickup: state }] } },
  })
  const { result } = await renderHook(() => useContactlessPickup({ pickupHash: 'h1' } as OrderRecord))
  await act(async () => void result.current.dialog.onPress())
  await pass(5000)
  expect(jest.mocked(toast.show).mock.calls.map(([text]) => text)).toEqual(
    isDone ? [POPUP.successNotificationHandleContactlessPickup] : [],
  )
  expect(alert).toHaveBeenCalledTimes(isDone ? 0 : 1)
})
