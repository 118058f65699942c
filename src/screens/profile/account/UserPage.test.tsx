import '../../../../tests/fakeShop'
import { fireEvent, screen, within } from '@testing-library/react-native'
import type { UserData } from '@/api/records/user'
import { toast } from '@/platform/dialogs/toast'
import { mediaPicker } from '@/platform/media/mediaPicker'
import { http } from '@/platform/network/http'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { openPages } from '../../../../tests/openPages'
import { UserPage } from './UserPage'

jest.mock('@/platform/media/mediaPicker', () => ({ mediaPicker: { pick: jest.fn() } }))

beforeEach(async () => {
  jest.useFakeTimers()
  jest.mocked(toast.show).mockClear()
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

const open = (user: Partial<UserData>) => {
  openFakeShop<string>({ 'GET 1.0/user/data': { body: { email: 'jana@example.com', ...user } } })
  return openPages({ UserRyx: UserPage }, 'UserRyx', {})
}

const ORDERS = { type: 'ORDERS' } as const

it.each([
  { user: {}, orders: '0', club: null, name: '' },
  { user: { firstName: 'Jana' }, orders: '0', club: null, name: '' },
  {
    user: { firstName: 'Jana', lastName: 'Nová', menuItems: [{ ...ORDERS, activeCount: 2, allCount: 15 }] },
    orders: '2/15',
    club: null,
    name: 'Jana Nová',
  },
  {
    user: { bonusPoints: 0, menuItems: [{ ...ORDERS, activeCount: 0, allCount: 7 }] },
    orders: '7',
    club: '0',
    name: '',
  },
])('the account home shows $orders orders and $club points', async ({ user, orders, club, name }) => {
  await open(user)
  const orderRow = screen.getByRole('button', { name: /^Objednávky/ })
  expect(within(orderRow).getByText(orders)).toBeOnTheScreen()
  expect(screen.getByRole('button', { name: `RYX.Klub${club === null ? '' : ` ${club}`}` })).toBeOnTheScreen()
  expect(screen.getByRole('button', { name: `${name} jana@example.com`.trim() })).toBeOnTheScreen()
})

const FORMAT = 'Obrázek musí být ve formátu jpg, jpeg, png.'
const FAILURE = 'Nepodařilo se změnit avatar.'
const createPhoto = (type?: string) => [{ uri: 'file:///1', fileName: 'ja', id: '1', type }]

it.each([
  { when: 'a photo is taken over', photos: createPhoto('image/png'), status: 200, uploads: 1, toasts: [] },
  { when: 'the shop refuses it', photos: createPhoto('image/jpeg'), status: 500, uploads: 1, toasts: [FAILURE] },
  { when: 'its format is unknown to the shop', photos: createPhoto('image/heic'), uploads: 0, toasts: [FORMAT] },
  { when: 'it has no format', photos: createPhoto(), uploads: 0, toasts: [FORMAT] },
  { when: 'nothing was picked', photos: [], uploads: 0, toasts: [FORMAT] },
  { when: 'the customer cancels', photos: null, uploads: 0, toasts: [] },
  { when: 'the library does not open', photos: new Error('No permission'), uploads: 0, toasts: [FAILURE] },
])('changing the profile picture when $when', async ({ photos, status = 0, uploads, toasts }) => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  http.upload = jest.fn(async () => ({ status, headers: {}, setCookies: [], text: '{}' }))
  jest.mocked(mediaPicker.pick).mockImplementation(async () => {
    if (photos instanceof Error) throw photos
    return photos
  })
  await open({})
  await fireEvent.press(screen.getByRole('button', { name: 'Změnit profilový obrázek' }))
  await pass(1000)

  expect(http.upload).toHaveBeenCalledTimes(uploads)
  expect(jest.mocked(toast.show).mock.calls.map(([text]) => text)).toEqual(toasts)
})
