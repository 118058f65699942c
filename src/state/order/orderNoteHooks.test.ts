import '../../../tests/phone'
import { act, renderHook } from '@testing-library/react-native'
import { useStore } from '../store/useStore'
import { useCheckVerifyingCardPaidOrder, usePaymentWait } from './orderNoteHooks'

const MINUTE = 60_000
const getOrders = () => useStore.getState().orderNote.data.cardPaidOrders

beforeEach(() => {
  jest.useFakeTimers()
  useStore.setState(useStore.getInitialState(), true)
})
afterEach(() => jest.useRealTimers())

it('waits for a card payment for 30 whole minutes, and does not begin anew', async () => {
  const { result } = await renderHook(() => useCheckVerifyingCardPaidOrder('1001', false))
  const after = async (minutes: number) => {
    await act(async () => jest.advanceTimersByTimeAsync(minutes * MINUTE))
    return { isVerifying: result.current, orders: getOrders().length }
  }

  expect(await after(0)).toEqual({ isVerifying: true, orders: 1 })
  expect(await after(30)).toEqual({ isVerifying: true, orders: 1 })
  expect(await after(1)).toEqual({ isVerifying: false, orders: 0 })
  expect(await after(10)).toEqual({ isVerifying: false, orders: 0 })
})

it.each([
  { orderNumber: undefined, isPaid: false, answer: null, orders: ['1001'] },
  { orderNumber: '1001', isPaid: true, answer: false, orders: [] },
  { orderNumber: '1002', isPaid: true, answer: false, orders: ['1001'] },
  { orderNumber: '1002', isPaid: false, answer: true, orders: ['1001', '1002'] },
])('answers $answer for order $orderNumber with paid $isPaid', ({ orderNumber, isPaid, answer, orders }) => {
  const { checkVerifyingCardPaidOrder } = useStore.getState().orderNote
  checkVerifyingCardPaidOrder('1001', false)

  expect(checkVerifyingCardPaidOrder(orderNumber, isPaid)).toBe(answer)
  expect(getOrders().map((order) => order.orderNumber)).toEqual(orders)
})

it('waits once for a payment, from when its page is no longer offered', async () => {
  const look = async (hasPage: boolean) => (await renderHook(() => usePaymentWait('1001', hasPage))).result.current
  const seen = []
  for (const hasPage of [true, false, false, false]) {
    seen.push(await look(hasPage))
    await act(async () => jest.advanceTimersByTimeAsync(20 * MINUTE))
  }
  expect(seen).toEqual([false, true, true, false])
})
