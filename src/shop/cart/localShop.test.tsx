import '../../../tests/phone'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { EnvType } from '@/core/environments'
import { GlobalSwrConfig } from '@/data/GlobalSwrConfig'
import { http } from '@/platform/http'
import { useStore } from '@/state/useStore'
import { openTestShop } from '../../../shop-server/testShop'
import { useSellingOptionsSelect } from './sellingOptions'
import { useAddToCart } from './useAddToCart'
import { useCart } from './useCart'

jest.mock('@/platform/network', () => ({ onReconnect: () => () => {} }))

/** The real hooks talk to the real local shop. */
const testShop = openTestShop()

const findComputer = async () => {
  const { doors, phone } = testShop.open()
  await useStore.getState().environment.setEnvironment(EnvType.DEBUG, doors.apiUrl)
  const { data: cases } = await phone.send('GET 1.0/debug/test-cases/products/:testCaseId', {
    params: { testCaseId: 'sestava' },
  })
  const { data } = await phone.send('GET 1.2/products/:productId', { params: { productId: cases[0]?.id ?? '' } })
  return data
}

beforeEach(() => {
  jest.spyOn(http, 'clearCookieJar').mockResolvedValue()
})

it('a configured computer stands in the basket as it was chosen, also with a service', async () => {
  const { product, sellingOptionGroups = [] } = await findComputer()
  const chosen = (product.vanillaData?.vanillaGroup ?? []).flatMap(({ items }) => items.at(-1) ?? [])
  const chosenIds = chosen.map(({ stockItemId }) => stockItemId)
  const { result } = await renderHook(
    () => ({
      ...useAddToCart(product.id, product.name, product.normalPrice, chosenIds, chosen),
      select: useSellingOptionsSelect(),
      line: useCart().data?.items?.[0],
    }),
    { wrapper: GlobalSwrConfig },
  )
  expect(chosenIds).toHaveLength(3)

  await act(() => result.current.onAddPress())
  await waitFor(() => expect(result.current).toMatchObject({ variant: 'SUCCESS', isVanillaItemsDiff: false }))

  const service = sellingOptionGroups[0]?.options.find(({ price }) => price)
  await act(() => result.current.select({ sellingOptionId: service?.id ?? '', stockItemId: product.id }))
  await waitFor(() => expect(result.current.line?.hooks).toHaveLength(4))
  expect(result.current.isVanillaItemsDiff).toBe(false)
})
