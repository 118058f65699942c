import '../../../tests/fakeShop'
import { push } from '@/platform/services/push'
import { storage } from '@/platform/storage/storage'
import { pass, setLoggedIn } from '../../../tests/fakeShop'
import { useStore } from '../store/useStore'

const getNotifications = () => useStore.getState().notifications

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  await pass()
  useStore.setState(useStore.getInitialState(), true)
})
afterEach(() => jest.useRealTimers())

it.each([
  { device: null, isPushEnabled: true, isPermEnabled: undefined },
  { device: { isPushDisabled: true, hasNotificationPermission: true }, isPushEnabled: false, isPermEnabled: true },
])('takes over what the push service says of the device: $device', async ({ device, ...expected }) => {
  jest.mocked(push.getDeviceState).mockResolvedValue(device)
  await getNotifications().initialize('jana')

  expect(getNotifications()).toMatchObject({ ...expected, permissionAskStatus: 'NOT DETERMINED' })
  // Switching on would bring up the system's question.
  expect(jest.mocked(push.setEnabled).mock.calls).toEqual(expected.isPushEnabled ? [] : [[false]])
})

it('does not register the phone for a customer who has signed out meanwhile', async () => {
  await setLoggedIn(true)
  const late = getNotifications().initialize('jana')
  await useStore.getState().auth.endSession()
  const next = getNotifications().initialize('petr')
  await Promise.all([late, next])
  expect(jest.mocked(push.login).mock.calls).toEqual([['petr']])
})

it('names each customer to the push service once, and asks for the permission only once in all', async () => {
  await setLoggedIn(true)
  await Promise.all([getNotifications().initialize('jana'), getNotifications().initialize('jana')])
  await getNotifications().resolvePushPermission()
  await useStore.getState().auth.endSession()
  await getNotifications().initialize('petr')

  expect(jest.mocked(push.login).mock.calls).toEqual([['jana'], ['petr']])
  expect(getNotifications().permissionAskStatus).toBe('RESOLVED')
  expect(await storage.getItem('permissionAskStatusKey')).toBe('"RESOLVED"')
})
