import { analytics } from '@/platform/services/analytics'
import { logAddToCartEvent, logBannerClick, logBannerView, logPaymantInfo, toAnalyticsItem } from './analyticsEvents'

jest.mock('@/platform/services/analytics', () => ({ analytics: { logEvent: jest.fn(async () => {}) } }))

beforeEach(() => jest.clearAllMocks())

it('describes a product by its price of today and as many categories as it has', () => {
  const path = [{ name: 'Počítače' }, { name: 'Notebooky' }]
  const product = { id: 'p1', name: 'Nota 15', manufacturerName: 'Varnik', defaultCategory: { path }, normalPrice: 100 }
  expect(toAnalyticsItem({ ...product, actionPrice: 80 })).toEqual({
    item_id: 'p1',
    item_name: 'Nota 15',
    item_brand: 'Varnik',
    item_category: 'Počítače',
    item_category2: 'Notebooky',
    price: 80,
    quantity: 1,
  })
  expect(toAnalyticsItem(product).price).toBe(100)
})

it.each([
  { what: 'a shown banner without a name', send: () => logBannerView({ id: 'b' }), params: { promotion_name: '' } },
  { what: 'a pressed banner', send: () => logBannerClick({ id: 'b' }), params: { creative_slot: 'hp' } },
  {
    what: 'a long name by its first 100 letters',
    send: () => logBannerView({ id: 'b', name: 'a'.repeat(101) }),
    params: { promotion_name: 'a'.repeat(100) },
  },
  { what: 'no banner', send: () => logBannerClick(undefined) },
  { what: 'a product in the cart', send: () => logAddToCartEvent(99), params: { value: 99, currency: 'CZK' } },
  {
    what: 'a payment type',
    send: () => logPaymantInfo({ currency: 'CZK', value: 1, items: [], paymentType: 'PT.1' }),
    params: { payment_type: 'PT.1' },
  },
])('reports $what', async ({ send, params }) => {
  await send()
  const sent = jest.mocked(analytics.logEvent).mock.calls.map(([, given]) => given)
  expect(sent).toEqual(params ? [expect.objectContaining(params)] : [])
})

it('does not trouble anybody with a lost event', async () => {
  jest.mocked(analytics.logEvent).mockRejectedValue(new Error('No service'))
  await expect(logAddToCartEvent(99)).resolves.toBeUndefined()
})
