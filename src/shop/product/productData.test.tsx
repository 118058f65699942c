import '../../../tests/fakeShop'
import { renderHook } from '@testing-library/react-native'
import type { RecommendedGroup } from '@/api/records/productDetail'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { openFakeShop, pass } from '../../../tests/fakeShop'
import { useRelatedProductsDataInfinite } from './productData'

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

it('reads the first two recommended groups, each by its type', async () => {
  const shop = openFakeShop({
    'GET 1.0/products/related/cables': { body: { items: [{ id: 'usb' }] } },
    'GET 1.0/products/phone/recommended/related': { body: [{ id: 'case' }] },
  })
  const groups: RecommendedGroup[] = [
    { groupId: 'cables', name: 'Kabely', type: 'DOCUMENT_GROUP' },
    { groupId: null, name: 'Související', type: 'RELATED' },
    { groupId: null, name: 'Další', type: 'RELATED_AUTOMATIC_IMPORTED' },
  ]
  const { result } = await renderHook(() => useRelatedProductsDataInfinite('phone', groups), {
    wrapper: GlobalSwrConfig,
  })
  await pass(1000)
  expect(result.current.data).toEqual([{ items: [{ id: 'usb' }] }, [{ id: 'case' }]])
  expect(shop.calls).toHaveLength(2)
})

it('gives the recommended group that could be read beside one that could not', async () => {
  openFakeShop({
    'GET 1.0/products/related/cables': { status: 500, body: { code: 1030 } },
    'GET 1.0/products/related/bags': { body: { items: [{ id: 'bag' }] } },
  })
  const groups: RecommendedGroup[] = ['cables', 'bags'].map((groupId) => ({
    groupId,
    name: groupId,
    type: 'DOCUMENT_GROUP',
  }))
  const { result } = await renderHook(() => useRelatedProductsDataInfinite('phone', groups), {
    wrapper: GlobalSwrConfig,
  })
  await pass(1000)
  expect(result.current.data).toEqual([[], { items: [{ id: 'bag' }] }])
})
