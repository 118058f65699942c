import '../../tests/fakeShop'
import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { toast } from '@/platform/dialogs/toast'
import { openFakeShop, pass, setLoggedIn } from '../../tests/fakeShop'
import { FavoritesProvider, useFavoritesActions } from './FavoritesProvider'
import { GlobalSwrConfig } from './reading/GlobalSwrConfig'

const Providers = ({ children }: PropsWithChildren) => (
  <GlobalSwrConfig>
    <FavoritesProvider>{children}</FavoritesProvider>
  </GlobalSwrConfig>
)

const openProvider = async (writeStatus = 200, failedReads = 0) => {
  let ids = ['kettle']
  let reads = 0
  const write = (change: () => void) => () => {
    if (writeStatus === 200) change()
    return { status: writeStatus, delay: 500 }
  }
  const shop = openFakeShop({
    'GET 1.0/user/favoriteProducts': () => {
      reads += 1
      return reads > failedReads ? { body: { products: ids.map((id) => ({ product: { id } })) } } : { status: 404 }
    },
    'POST 1.0/user/favoriteProducts': write(() => {
      ids = [...ids, 'lamp', 'addedElsewhere']
    }),
    'DELETE 1.0/user/favoriteProducts/kettle': write(() => {
      ids = []
    }),
  })
  const { result } = await renderHook(useFavoritesActions, { wrapper: Providers })
  await pass()
  const press = async (id: string, times = 1) => {
    await act(async () => {
      for (let count = 0; count < times; count += 1) {
        void result.current.toggleFavorite(id)
      }
    })
    await pass(2000)
  }
  const getWrites = () => shop.calls.filter(({ name }) => !name.startsWith('GET'))
  return { press, getWrites, isFavorite: (id: string) => result.current.checkIsInFavorites(id) }
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it('sends one write for quick presses, and the opposite one for a later press', async () => {
  const { press, getWrites, isFavorite } = await openProvider()
  await press('lamp', 3)
  expect(getWrites()).toEqual([{ name: 'POST 1.0/user/favoriteProducts', body: [{ productId: 'lamp', quantity: 1 }] }])
  expect(isFavorite('lamp')).toBe(true)
  expect(isFavorite('addedElsewhere')).toBe(true)

  await press('kettle', 2)
  expect(getWrites().slice(1)).toEqual([{ name: 'DELETE 1.0/user/favoriteProducts/kettle' }])
  expect(isFavorite('kettle')).toBe(false)
})

it('asks first what the favourites are when they could not be read', async () => {
  const provider = await openProvider(200, 2)
  await provider.press('kettle')
  expect(toast.show).toHaveBeenCalledWith('Chyba připojení', 'SHORT')
  await provider.press('kettle')
  expect(provider.getWrites()).toEqual([{ name: 'DELETE 1.0/user/favoriteProducts/kettle' }])
})

it.each([
  { id: 'lamp', text: 'Chyba při přidávání produktu do oblíbených', isFavorite: false },
  { id: 'kettle', text: 'Chyba při odebírání produktu z oblíbených', isFavorite: true },
])('says "$text" and shows what the shop has', async ({ id, text, isFavorite }) => {
  const provider = await openProvider(500)
  await provider.press(id)
  expect(toast.show).toHaveBeenCalledWith(text, 'SHORT')
  expect(provider.isFavorite(id)).toBe(isFavorite)

  await provider.press(id)
  expect(provider.getWrites()).toHaveLength(2)
})
