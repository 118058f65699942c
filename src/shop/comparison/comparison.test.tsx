import '../../../tests/fakeShop'
import { act, renderHook } from '@testing-library/react-native'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { openFakeShop, pass, setLoggedIn } from '../../../tests/fakeShop'
import {
  useCompareAddProduct,
  useCompareDataCount,
  useCompareParamsData,
  useCompareRemoveAllProducts,
  useCompareRemoveProduct,
  useIsCompareProduct,
} from './comparison'

type Failures = { refusedIds?: string[]; isLosingAnswers?: boolean }

const openComparison = async (kept: string[], { refusedIds = [], isLosingAnswers }: Failures = {}) => {
  let ids = kept
  const change = (id: string, next: () => string[]) => () => {
    if (refusedIds.includes(id)) {
      return { status: 500 }
    }
    ids = next()
    return { delay: 300, status: isLosingAnswers ? 502 : 200 }
  }
  const shop = openFakeShop({
    'GET 1.0/user/comparison': () => ({ body: ids.map((id) => ({ id })) }),
    'GET 1.0/user/comparison/parameters': () => ({
      body: [
        {
          techParamsValues: Object.fromEntries(ids.map((id) => [id, { weight: '1' }])),
          products: ids.map((id) => ({ id })),
        },
      ],
    }),
    ...Object.fromEntries(
      ['phone', 'lamp', 'kettle'].flatMap((id) => [
        [`POST 1.0/user/comparison/${id}`, change(id, () => [...ids, id])],
        [`DELETE 1.0/user/comparison/${id}`, change(id, () => ids.filter((keptId) => keptId !== id))],
      ]),
    ),
  })
  const { result } = await renderHook(
    () => ({
      ...useCompareAddProduct(),
      ...useCompareRemoveProduct(),
      ...useCompareRemoveAllProducts(),
      count: useCompareDataCount(),
      isPhoneCompared: useIsCompareProduct('phone'),
      groups: useCompareParamsData().data,
    }),
    { wrapper: GlobalSwrConfig },
  )
  await pass(1000)
  return { result, shop, getWrites: () => shop.calls.map(({ name }) => name).filter((name) => !name.startsWith('GET')) }
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it('adds and removes a product once for two quick presses', async () => {
  const { result, getWrites } = await openComparison(['lamp'])
  expect(result.current).toMatchObject({ count: 1, isPhoneCompared: false })

  for (const change of ['add', 'remove'] as const) {
    await act(async () => {
      void result.current[change]('phone')
      void result.current[change]('phone')
    })
    await pass(1000)
    expect(result.current.isPhoneCompared).toBe(change === 'add')
  }
  expect(getWrites()).toEqual(['POST 1.0/user/comparison/phone', 'DELETE 1.0/user/comparison/phone'])
  expect(result.current.groups).toEqual([{ techParamsValues: { lamp: { weight: '1' } }, products: [{ id: 'lamp' }] }])
})

it('shows what the shop holds when answers get lost', async () => {
  const { result } = await openComparison(['lamp'], { isLosingAnswers: true })
  for (const change of ['add', 'remove'] as const) {
    await act(async () => void result.current[change]('phone'))
    await pass(2000)
    expect(result.current.isPhoneCompared).toBe(change === 'add')
  }
})

it.each([
  { refusedIds: [], outcome: { status: 'SUCCESS' }, variant: 'SUCCESS', count: 0 },
  {
    refusedIds: ['lamp'],
    outcome: { status: 'FAIL', error: 'Nepodařilo se odebrat položku z porovnání.' },
    variant: 'NORMAL',
    count: 1,
  },
])('removes all when the shop refuses $refusedIds', async ({ refusedIds, outcome, variant, count }) => {
  const { result } = await openComparison(['phone', 'lamp', 'kettle'], { refusedIds })
  const removal = result.current.removeAll()
  await pass(2000)
  expect(await removal).toMatchObject(outcome)
  expect(result.current).toMatchObject({ variant, count })
})

it('asks nothing for a guest', async () => {
  await setLoggedIn(false)
  const { result, shop } = await openComparison(['phone'])
  expect(shop.calls).toEqual([])
  expect(result.current).toMatchObject({ count: undefined, isPhoneCompared: false })
})
