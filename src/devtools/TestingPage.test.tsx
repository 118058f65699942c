import '../../tests/fakeShop'
import { cleanup, fireEvent, screen } from '@testing-library/react-native'
import { LocalSettingsProvider } from '@/data/LocalSettingsProvider'
import type { ScreenProps } from '@/navigation/routes'
import { alert } from '@/platform/dialogs/alert'
import { push } from '@/platform/services/push'
import { PERMISSION_ASK_STATUS } from '@/state/customer/createNotificationStateSlice'
import { useStore } from '@/state/store/useStore'
import { openFakeShop, pass, setLoggedIn } from '../../tests/fakeShop'
import { openPages } from '../../tests/openPages'
import { TestingPage } from './TestingPage'

jest.mock('@/platform/dialogs/alert', () => ({ alert: jest.fn() }))
jest.mock('@/platform/services/storeVersion', () => ({ storeVersion: { check: async () => null } }))
jest.mock('@/components/page/globalError', () => ({ useGlobalError: () => () => {} }))

const Page = (props: ScreenProps<'TestingPage'>) => (
  <LocalSettingsProvider>
    <TestingPage {...props} />
  </LocalSettingsProvider>
)
const open = () => openPages({ TestingPage: Page }, 'TestingPage', {})
const getNotifications = () => useStore.getState().notifications
const setNotifications = (changes: object) =>
  useStore.setState(({ notifications }) => {
    Object.assign(notifications, changes)
  })

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  openFakeShop({})
  await setLoggedIn(false)
})
afterEach(() => jest.useRealTimers())

it('offers notifications once to a customer who has them switched off, and switches the service on as well', async () => {
  setNotifications({ isPushEnabled: false, permissionAskStatus: PERMISSION_ASK_STATUS.NOT_DETERMINED })
  await open()
  await cleanup()
  await open()
  expect(alert).toHaveBeenCalledTimes(1)
  expect(alert).toHaveBeenCalledWith('Povolit notifikace', undefined, [expect.objectContaining({ text: 'povolit' })])

  jest.mocked(alert).mock.lastCall?.[2]?.[0]?.onPress?.()
  await pass()
  expect(push.setEnabled).toHaveBeenCalledWith(true)
  expect(getNotifications()).toMatchObject({ isPushEnabled: true, permissionAskStatus: 'RESOLVED' })
})

it('shows what the push service does, not what was wished', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.mocked(push.setEnabled).mockRejectedValueOnce(new Error('No service'))
  setNotifications({ isPushEnabled: true })
  await open()
  const flip = async () => {
    await fireEvent.press(screen.getByRole('switch', { name: /^Povolený odběr notifikací/ }))
    await pass()
  }
  await flip()
  expect(screen.getByText('Povolený odběr notifikací - Ano')).toBeTruthy()
  await flip()
  expect(screen.getByText('Povolený odběr notifikací - Ne')).toBeTruthy()
})
