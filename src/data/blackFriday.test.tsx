import '../../tests/fakeShop'
import { act, render, renderHook } from '@testing-library/react-native'
import type { WebConfig } from '@/api/records/config'
import { EnvType } from '@/core/environments'
import { useStore } from '@/state/store/useStore'
import { openFakeShop, pass } from '../../tests/fakeShop'
import { useIsBlackFridayActive, useWebConfigInitData } from './blackFriday'
import { GlobalSwrConfig } from './reading/GlobalSwrConfig'
import { useWebConfigData } from './webConfig'

const SECOND = 1000
const MINUTE = 60 * SECOND
const NOW = new Date('2026-11-27T08:00:00Z').getTime()

const getConfig = (from: number, to: number): WebConfig => ({
  'timeLimitedOffersConfiguration.enabled': true,
  'timeLimitedOffersConfiguration.enabledFrom': NOW + from,
  'timeLimitedOffersConfiguration.enabledTo': NOW + to,
})

const useEvent = () => {
  useWebConfigInitData()
  return useIsBlackFridayActive()
}

beforeEach(() => {
  jest.useFakeTimers({ now: NOW })
  jest.spyOn(console, 'error').mockImplementation(() => {})
  useStore.setState(useStore.getInitialState(), true)
})
afterEach(() => jest.useRealTimers())

it('turns on and off within five seconds of the bounds of its window', async () => {
  openFakeShop({ 'GET 1.0/configuration': { body: getConfig(MINUTE, 3 * MINUTE) } })
  const { result } = await renderHook(useEvent, { wrapper: GlobalSwrConfig })
  await pass(MINUTE)
  expect(result.current).toBe(false)
  await pass(5 * SECOND)
  expect(result.current).toBe(true)
  await pass(2 * MINUTE)
  expect(result.current).toBe(false)
})

it('takes over a new window only every fifteen minutes', async () => {
  let config = getConfig(0, 60 * MINUTE)
  openFakeShop({ 'GET 1.0/configuration': () => ({ body: config }) })
  const { result } = await renderHook(useEvent, { wrapper: GlobalSwrConfig })
  await pass(10 * SECOND)
  config = getConfig(-2 * MINUTE, -MINUTE)
  await pass(14 * MINUTE)
  expect(result.current).toBe(true)
  await pass(2 * MINUTE)
  expect(result.current).toBe(false)
})

const Page = () => {
  useWebConfigData()
  return null
}

const Application = ({ pages }: { pages: string[] }) => {
  useWebConfigInitData()
  return pages.map((page) => <Page key={page} />)
}

it('reads the configuration every two minutes, not for each page that opens', async () => {
  const shop = openFakeShop({ 'GET 1.0/configuration': { body: getConfig(0, MINUTE) } })
  const { rerender } = await render(<Application pages={[]} />, { wrapper: GlobalSwrConfig })
  for (const pages of [['a'], ['a', 'b'], ['a', 'b', 'c']]) {
    await pass(50 * SECOND)
    await rerender(<Application pages={pages} />)
  }
  await pass(SECOND)
  expect(shop.calls).toHaveLength(2)
})

it('follows the staff to another shop at once', async () => {
  openFakeShop({ 'GET 1.0/configuration': { body: {} } })
  const { result } = await renderHook(useEvent, { wrapper: GlobalSwrConfig })
  await pass(MINUTE)
  openFakeShop({ 'GET 1.0/configuration': { body: getConfig(0, 60 * MINUTE) } })
  await act(() => useStore.getState().environment.setEnvironment(EnvType.TEST1, 'https://test1.test/'))
  await pass(SECOND)
  expect(result.current).toBe(true)
})

it('keeps the window of the last run while the configuration cannot be read', async () => {
  useStore.getState().init(getConfig(-MINUTE, 60 * MINUTE))
  openFakeShop({ 'GET 1.0/configuration': 'OFFLINE' })
  const { result } = await renderHook(useEvent, { wrapper: GlobalSwrConfig })
  await pass(20 * MINUTE)
  expect(result.current).toBe(true)
})
