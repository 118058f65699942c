import '../../tests/fakeShop'
import { renderHook } from '@testing-library/react-native'
import { EnvType } from '@/core/environments'
import { GlobalSwrConfig } from '@/data/GlobalSwrConfig'
import { useStore } from '@/state/store/useStore'
import { openFakeShop, pass, setLoggedIn } from '../../tests/fakeShop'
import { useShouldShowStaffPanel } from './useShouldShowStaffPanel'

jest.mock('@/platform/system/deviceInfo', () => ({
  deviceInfo: { ...jest.requireActual('@/platform/system/deviceInfo').deviceInfo, appVersion: '7.2.0' },
}))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it.each([
  { type: EnvType.PRODUCTION, privileges: [], isShown: false },
  { type: EnvType.PRODUCTION, privileges: ['ROZŠÍŘENÉ NÁSTROJE NA WEBU'], isShown: true },
  { type: EnvType.TEST1, privileges: [], isShown: true },
])('the staff panel in $type with the privileges $privileges: $isShown', async ({ type, privileges, isShown }) => {
  openFakeShop({ 'GET 1.0/user/data': { body: { privileges } } })
  useStore.setState((state) => {
    state.environment.type = type
  })
  await setLoggedIn(true)
  const { result } = await renderHook(useShouldShowStaffPanel, { wrapper: GlobalSwrConfig })
  await pass()
  expect(result.current).toBe(isShown)
})
