import '../../../tests/fakeShop'
import { act, renderHook } from '@testing-library/react-native'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { toast } from '@/platform/dialogs/toast'
import { analytics } from '@/platform/services/analytics'
import { useAddToCartOld } from '@/screens/detail/sections/parts/useAddToCartOld'
import { useStore } from '@/state/store/useStore'
import { finish, openFakeShop, pass } from '../../../tests/fakeShop'
import { openBasket } from '../../../tests/openBasket'
import { addTickedServices } from './sellingOptions'
import { useAddToCart } from './useAddToCart'
import { useCartCount } from './useCart'

jest.mock('@/platform/services/analytics', () => ({ analytics: { logEvent: jest.fn() } }))

const openProduct = (chosenIds?: string[]) =>
  renderHook(
    () => ({
      ...useAddToCart(
        'phone',
        9990,
        chosenIds,
        chosenIds?.map((stockItemId) => ({ stockItemId })),
      ),
      ...useCartCount(),
    }),
    { wrapper: GlobalSwrConfig },
  )

const useTile = () => useAddToCartOld({ id: 'phone', name: 'Telefon', normalPrice: 9990 })

const SECOND = 1000

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

it('sends one write for two quick presses, and one piece more for a later one', async () => {
  const shop = openBasket([{ productId: 'cable', count: 2 }])
  const { result } = await openProduct()
  await pass(SECOND)
  expect(result.current).toMatchObject({ variant: 'NORMAL', cartItemsCount: 2 })

  await act(async () => {
    void result.current.onAddPress()
    void result.current.onAddPress()
  })
  expect(result.current.variant).toBe('LOADING')
  await pass(SECOND)
  expect(result.current).toMatchObject({ variant: 'SUCCESS', cartItemsCount: 3 })

  await act(async () => void result.current.onAddPress())
  await pass(SECOND)
  expect(shop.getWrites()).toEqual([[{ productId: 'phone', count: 1 }], [{ productId: 'phone', count: 2 }]])
  expect(analytics.logEvent).toHaveBeenCalledWith('add_to_cart', { currency: 'CZK', value: 9990 })
})

it('adds two pieces when the buttons of two tiles for one product are pressed together', async () => {
  const shop = openBasket([{ productId: 'phone', count: 1 }])
  const { result } = await renderHook(() => ({ tiles: [useTile(), useTile()], ...useCartCount() }), {
    wrapper: GlobalSwrConfig,
  })
  await pass(SECOND)
  await act(async () => result.current.tiles.forEach((tile) => void tile.onAddPress()))
  await pass(3 * SECOND)
  expect(shop.getWrites()).toEqual([[{ productId: 'phone', count: 2 }], [{ productId: 'phone', count: 3 }]])
  expect(result.current.cartItemsCount).toBe(3)
})

it('adds to the pieces that are in the basket, also before the basket was read', async () => {
  const shop = openBasket([{ productId: 'phone', count: 3 }])
  const { result } = await openProduct()
  await act(async () => void result.current.onAddPress())
  await pass(2 * SECOND)
  expect(shop.getWrites()).toEqual([[{ productId: 'phone', count: 4 }]])
})

it('replaces a configured set by the one chosen now and keeps its count', async () => {
  const shop = openBasket([{ productId: 'phone', count: 3, dependentStockItemIds: ['small', 'slow'] }])
  const { result } = await openProduct(['small', 'fast'])
  await pass(SECOND)
  expect(result.current.isVanillaItemsDiff).toBe(true)

  await act(async () => void result.current.onAddPress())
  await pass(5 * SECOND)
  const dependentStockItemIds = ['small', 'fast']
  expect(shop.getWrites()).toEqual([
    [{ productId: 'phone', count: 0 }],
    [{ productId: 'phone', count: 1, dependentStockItemIds }],
    [{ productId: 'phone', count: 3, dependentStockItemIds }],
  ])
  expect(result.current).toMatchObject({ isVanillaItemsDiff: false, cartItemsCount: 3 })
})

it.each([
  { refused: 'the one that was to replace it', partId: 'fast', writes: 3 },
  { refused: 'to take it out', partId: undefined, writes: 1 },
])('keeps the set in the basket when the shop refuses $refused', async ({ partId, writes }) => {
  const set = { productId: 'phone', count: 3, dependentStockItemIds: ['small', 'slow'] }
  const shop = openBasket([set], { status: 409, body: { message: 'Vyprodáno.' }, partId })
  const { result } = await openProduct(['small', 'fast'])
  await pass(SECOND)
  await act(async () => void result.current.onAddPress())
  await pass(5 * SECOND)
  expect(jest.mocked(toast.show).mock.calls).toEqual([['Vyprodáno.', 'SHORT']])
  expect(shop.getWrites()).toHaveLength(writes)
  expect(result.current).toMatchObject({ isVanillaItemsDiff: true, cartItemsCount: 3 })
})

it.each([
  { refusal: { status: 400, body: { message: 'Vyprodáno.' } }, text: 'Vyprodáno.' },
  { refusal: { status: 502 }, text: 'Chyba připojení' },
  { refusal: { status: 409 }, text: 'U této položky již nelze navýšit počet' },
])('says "$text" when the shop refuses', async ({ refusal, text }) => {
  openBasket([], refusal)
  const { result } = await openProduct()
  await pass(SECOND)
  await act(async () => void result.current.onAddPress())
  await pass(SECOND)
  expect(jest.mocked(toast.show).mock.calls).toEqual([[text, 'SHORT']])
  expect(result.current.variant).toBe('NORMAL')
})

const DETAIL = {
  product: { id: 'phone' },
  sellingOptionGroups: ['insurance', 'warranty'].map((id) => ({
    id,
    type: '',
    label: '',
    options: [{ id, label: id, chosen: false, chosenReducedMode: false }],
  })),
}

it('chooses ticked services once, after an add from their own page that went well', async () => {
  const refusal = { status: 409 }
  const { result } = await renderHook(
    () => ({
      page: useAddToCart('phone', 9990, undefined, undefined, () => addTickedServices(DETAIL)),
      other: useAddToCart('phone'),
    }),
    { wrapper: GlobalSwrConfig },
  )
  const add = async (place: 'page' | 'other', shop = openBasket([])) => {
    await act(async () => void result.current[place].onAddPress())
    await pass(2 * SECOND)
    return shop.getWrites().slice(1)
  }
  const { toggleDetailOption } = useStore.getState().sellingOptions
  toggleDetailOption('insurance', 'lamp')
  expect(await add('page')).toEqual([])

  toggleDetailOption('insurance', 'phone')
  toggleDetailOption('warranty', 'phone')
  // Ticked on another variant, which offers more.
  toggleDetailOption('sticker', 'phone')
  expect(await add('other')).toEqual([])
  expect(await add('page', openBasket([], refusal))).toEqual([])
  expect(await add('page')).toEqual([
    { sellingOptionId: 'insurance', stockItemId: 'phone' },
    { sellingOptionId: 'warranty', stockItemId: 'phone' },
  ])
  expect(await add('page')).toEqual([])
})

it('tells of a ticked service that the shop refuses, and goes on with the next', async () => {
  openFakeShop({ 'GET 1.2/cart': { body: {} }, 'POST 1.0/cart/selling-option': { status: 409 } })
  const { toggleDetailOption } = useStore.getState().sellingOptions
  toggleDetailOption('insurance', 'phone')
  await finish(addTickedServices(DETAIL), SECOND)
  expect(jest.mocked(toast.show).mock.calls).toEqual([['Danou službu se nepodařilo změnit', 'SHORT']])
})
