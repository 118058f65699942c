import '../../tests/fakeShop'
import { renderHook } from '@testing-library/react-native'
import { EnvType } from '@/core/environments'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { useStore } from '@/state/store/useStore'
import { openFakeShop, pass, setLoggedIn } from '../../tests/fakeShop'
import { useMayChangeVersion, useShouldShowStaffPanel } from './staff'

jest.mock('@/platform/system/deviceInfo', () => ({
  deviceInfo: { ...jest.requireActual('@/platform/system/deviceInfo').deviceInfo, appVersion: '7.2.0' },
}))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const useTools = () => ({ isShown: useShouldShowStaffPanel(), mayChangeVersion: useMayChangeVersion() })

const STAFF = ['ROZŠÍŘENÉ NÁSTROJE NA WEBU']

it.each([
  { type: EnvType.PRODUCTION, privileges: [], isShown: false, mayChangeVersion: false },
  { type: EnvType.PRODUCTION, privileges: STAFF, isShown: true, mayChangeVersion: true },
  { type: EnvType.TEST1, privileges: [], isShown: true, mayChangeVersion: true },
  { type: EnvType.DEBUG, privileges: [], isShown: true, mayChangeVersion: false },
])(
  'in $type with the privileges $privileges the panel shows: $isShown, and the version can be changed: $mayChangeVersion',
  async (who) => {
    openFakeShop({ 'GET 1.0/user/data': { body: { privileges: who.privileges } } })
    useStore.setState((state) => {
      state.environment.type = who.type
    })
    await setLoggedIn(true)
    const { result } = await renderHook(useTools, { wrapper: GlobalSwrConfig })
    await pass()
    expect(result.current).toEqual({ isShown: who.isShown, mayChangeVersion: who.mayChangeVersion })
  },
)
