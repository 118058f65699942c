import { NavigationContext } from '@react-navigation/native'
import { act, renderHook } from '@testing-library/react-native'
import { createElement, type PropsWithChildren } from 'react'
import type { ScreenNavigation } from '@/data/reading/screenPresence'
import { getCountdownTime, getTimeTextInfoFrom, getTimeTextInfoTo, useCountdown } from './countdown'

const SECOND = 1000
const MINUTE = 60 * SECOND
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR

const pass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds))

const getRunningTimers = () => jest.mocked(setInterval).mock.calls.length - jest.mocked(clearInterval).mock.calls.length

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-11-27T08:00:00Z') })
  jest.spyOn(globalThis, 'setInterval')
  jest.spyOn(globalThis, 'clearInterval')
})
afterEach(() => jest.useRealTimers())

it.each([
  [2 * DAY, 'Končí už za pár dní', 'Začne za několik dní'],
  [DAY + HOUR + 7 * MINUTE + 5 * SECOND, 'Končí za 25h : 07m : 5s', 'Začne za 25h : 07m '],
  [59 * MINUTE + 5 * SECOND, 'Končí za 59m : 05s', 'Začne za 59m : 05s'],
  [999, 'Končí za 00m : 00s', 'Začne za 00m : 00s'],
])('words %i ms before the end and before the start', (milliseconds, endText, startText) => {
  const time = getCountdownTime(milliseconds)
  expect([getTimeTextInfoTo(time), getTimeTextInfoFrom(time)]).toEqual([endText, startText])
})

it('follows an offer from before its start to after its end, and begins anew with new times', async () => {
  const start = Date.now() + 2 * SECOND
  const { result, rerender } = await renderHook(
    ({ validTo }: { validTo: number }) => useCountdown(validTo, start, true),
    { initialProps: { validTo: start + 5 * SECOND } },
  )
  expect(result.current).toMatchObject({ availability: 'WILL-BE-ACTIVE', text: 'Začne za 00m : 02s' })

  await pass(3 * SECOND)
  expect(result.current).toMatchObject({ availability: 'IS-ACTIVE', text: 'Končí za 00m : 04s' })

  // The application was away: the clock went on without ticks.
  jest.setSystemTime(start + HOUR)
  await pass(SECOND)
  expect(result.current).toEqual({
    availability: 'WAS-ACTIVE',
    time: { days: 0, hours: 0, minutes: 0, seconds: 0 },
  })
  expect(getRunningTimers()).toBe(0)

  await rerender({ validTo: Date.now() + MINUTE })
  expect(result.current).toMatchObject({ availability: 'IS-ACTIVE', text: 'Končí za 01m : 00s' })
  await pass(SECOND)
  expect(result.current.text).toBe('Končí za 00m : 59s')
})

it.each([
  { validTo: DAY, validFrom: 0, isEnabled: false, availability: 'NEVER-ACTIVE' },
  { validTo: 0, validFrom: 0, isEnabled: true, availability: 'NEVER-ACTIVE' },
  { validTo: -DAY, validFrom: DAY, isEnabled: true, availability: 'WILL-BE-ACTIVE' },
])('is $availability for $validTo, $validFrom, $isEnabled', async ({ validTo, validFrom, isEnabled, availability }) => {
  const at = (distance: number) => distance && Date.now() + distance
  const { result } = await renderHook(() => useCountdown(at(validTo), at(validFrom), isEnabled))
  expect(result.current.availability).toBe(availability)
})

it('runs one timer for all offers on screen', async () => {
  const validTo = Date.now() + HOUR
  const first = await renderHook(() => useCountdown(validTo, null, true))
  const second = await renderHook(() => useCountdown(validTo, null, true))
  expect(getRunningTimers()).toBe(1)

  await first.unmount()
  await pass(SECOND)
  expect(second.result.current.text).toBe('Končí za 59m : 59s')
  await second.unmount()
  expect(getRunningTimers()).toBe(0)
})

it('rests while its screen is covered', async () => {
  let isFocused = true
  const value = { isFocused: () => isFocused } as ScreenNavigation
  const wrapper = ({ children }: PropsWithChildren) => createElement(NavigationContext.Provider, { value }, children)
  const validTo = Date.now() + HOUR
  const { result } = await renderHook(() => useCountdown(validTo, null, true), { wrapper })

  isFocused = false
  await pass(5 * SECOND)
  expect(result.current.text).toBe('Končí za 1h : 00m : 0s')
  isFocused = true
  await pass(SECOND)
  expect(result.current.text).toBe('Končí za 59m : 54s')
})
