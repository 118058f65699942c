import { push } from './push'

const mockCalls: string[] = []
const mockDevice = { id: 'device', hasPermission: true, isOptedIn: true }

jest.mock('react-native-onesignal', () => ({
  OneSignal: {
    initialize: () => mockCalls.push('initialize'),
    logout: () => mockCalls.push('logout'),
    login: () => mockCalls.push('login'),
    Notifications: { getPermissionAsync: async () => mockDevice.hasPermission },
    User: {
      pushSubscription: {
        getIdAsync: async () => mockDevice.id,
        getOptedInAsync: async () => mockDevice.isOptedIn && mockDevice.hasPermission,
      },
    },
  },
}))

it('starts the service before the first call to it, whichever that is', async () => {
  await push.logout()
  await push.login('jana')
  expect(mockCalls).toEqual(['initialize', 'logout', 'login'])
})

it.each([
  { hasPermission: true, isOptedIn: true, isPushDisabled: false },
  { hasPermission: true, isOptedIn: false, isPushDisabled: true },
  { hasPermission: false, isOptedIn: true, isPushDisabled: false },
])(
  'counts as switched off by the customer only: permission $hasPermission, opted in $isOptedIn',
  async ({ isPushDisabled, ...device }) => {
    Object.assign(mockDevice, device)
    expect(await push.getDeviceState()).toEqual({ isPushDisabled, hasNotificationPermission: device.hasPermission })
  },
)
