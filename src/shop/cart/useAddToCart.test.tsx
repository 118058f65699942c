import '../../../tests/fakeShop'
import { act, renderHook } from '@testing-library/react-native'
import { clearCartCache } from '@/api/responseCaches'
import { GlobalSwrConfig } from '@/data/GlobalSwrConfig'
import { toast } from '@/platform/dialogs/toast'
import { analytics } from '@/platform/services/analytics'
import { useAddToCartOld } from '@/shop/product/useAddToCartOld'
import { useStore } from '@/state/store/useStore'
import { openFakeShop, pass } from '../../../tests/fakeShop'
import { useAddToCart } from './useAddToCart'
import { useCartCount } from './useCart'

jest.mock('@/platform/services/analytics', () => ({ analytics: { logEvent: jest.fn() } }))

type Line = { productId: string; count: number; dependentStockItemIds?: string[] }

type Refusal = { status: number; body?: unknown; partId?: string }

/** A shop that keeps the basket's lines as the real one does, and can refuse to change them, or only sets with a part. */
const openBasket = (kept: Line[], refusal?: Refusal) => {
  let lines = kept
  const shop = openFakeShop({
    'GET 1.2/cart': () => ({
      delay: 300,
      body: {
        items: lines.map(({ productId, count, dependentStockItemIds = [] }) => ({
          product: { id: productId, vanillaData: { vanillaGroup: dependentStockItemIds } },
          count,
          hooks: [
            ...dependentStockItemIds.map((id) => ({ product: { id }, sellingOption: false })),
            { product: { id: 'insurance' }, sellingOption: true },
          ],
        })),
      },
    }),
    'POST 1.0/cart': () => {
      const [change] = (shop.calls.at(-1)?.body ?? []) as Line[]
      if (!change) {
        return { status: 400 }
      }
      if (refusal && (!refusal.partId || change.dependentStockItemIds?.includes(refusal.partId))) {
        return refusal
      }
      const others = lines.filter(({ productId }) => productId !== change.productId)
      lines = change.count > 0 ? [...others, change] : others
      return { delay: 300 }
    },
    'POST 1.0/cart/selling-option': {},
  })
  return { getWrites: () => shop.calls.filter(({ name }) => name.startsWith('POST')).map(({ body }) => body) }
}

const openProduct = (chosenIds?: string[]) =>
  renderHook(
    () => ({
      ...useAddToCart(
        'phone',
        'Telefon',
        9990,
        chosenIds,
        chosenIds?.map((stockItemId) => ({ stockItemId })),
      ),
      ...useCartCount(),
    }),
    { wrapper: GlobalSwrConfig },
  )

const SECOND = 1000

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  clearCartCache()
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

it('keeps the set in the basket when the shop refuses the one that was to replace it', async () => {
  const set = { productId: 'phone', count: 3, dependentStockItemIds: ['small', 'slow'] }
  openBasket([set], { status: 409, body: { message: 'Vyprodáno.' }, partId: 'fast' })
  const { result } = await openProduct(['small', 'fast'])
  await pass(SECOND)
  await act(async () => void result.current.onAddPress())
  await pass(5 * SECOND)
  expect(jest.mocked(toast.show).mock.calls).toEqual([['Vyprodáno.', 'SHORT']])
  expect(result.current).toMatchObject({ isVanillaItemsDiff: true, cartItemsCount: 3 })
})

it.each([
  { refusal: { status: 400, body: { message: 'Vyprodáno.' } }, text: 'Vyprodáno.' },
  { refusal: { status: 500 }, text: 'U této položky již nelze navýšit počet' },
])('says "$text" when the shop refuses', async ({ refusal, text }) => {
  openBasket([], refusal)
  const { result } = await openProduct()
  await pass(SECOND)
  await act(async () => void result.current.onAddPress())
  await pass(SECOND)
  expect(jest.mocked(toast.show).mock.calls).toEqual([[text, 'SHORT']])
  expect(result.current.variant).toBe('NORMAL')
})

it.each([
  { place: 'its page', useAdding: () => useAddToCart('phone', 'Telefon', 9990) },
  {
    place: 'a recommended tile',
    useAdding: () => useAddToCartOld({ id: 'phone', name: 'Telefon', normalPrice: 9990 }),
  },
])('an add from $place chooses the services ticked for this product, not those of another', async ({ useAdding }) => {
  const shop = openBasket([])
  const { result } = await renderHook(() => useAdding(), { wrapper: GlobalSwrConfig })
  await pass(SECOND)
  for (const productId of ['lamp', 'phone']) {
    await act(async () => useStore.getState().sellingOptions.toggleDetailOption('insurance', productId))
    await act(async () => void result.current.onAddPress())
    await pass(2 * SECOND)
  }
  expect(shop.getWrites()).toEqual([
    [{ productId: 'phone', count: 1 }],
    [{ productId: 'phone', count: 2 }],
    { sellingOptionId: 'insurance', stockItemId: 'phone' },
  ])
})
