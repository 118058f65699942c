import '../../../../tests/phone'
import type { OrderRecord } from '@/api/records/order'
import { createParams } from './createParams'

const createRow = (id: string, sellingState: string, totalPriceWithVat: number | null, transport = false) => ({
  product: { id, name: id, actionPrice: 5, normalPrice: 6, sellingState },
  quantity: 2,
  unitPriceWithVat: totalPriceWithVat && totalPriceWithVat / 2,
  totalPriceWithVat,
  stockItemAssemblyId: 'phone',
  transport,
})
const ORDER = {
  orderId: 'o1',
  orderNumber: '300',
  firstName: 'Jana',
  lastName: '',
  transportTypeCode: '0',
  expectedDate: new Date(2026, 11, 24).getTime(),
  price: 2099,
  orderRows: [
    createRow('phone', 'SALEABLE', 2000),
    createRow('gift', 'NOT_SALEABLE', null),
    createRow('voucher', 'NOT_VISIBLE', -100),
    { ...createRow('delivery', 'NOT_VISIBLE', 99, true), product: null },
    null,
  ],
} as unknown as OrderRecord
const create = (changes: Partial<OrderRecord> = {}) =>
  createParams({ externalPaymentUrl: null, order: { ...ORDER, ...changes } })

it('shows the goods with what was paid for them, and the delivery apart', () => {
  expect(create()).toMatchObject({
    address: { name: 'Jana' },
    shipping: { variant: 'PERSONAL' },
    deliveryData: { name: '24. 12. 2026' },
    order: { id: 'o1', number: '300' },
    price: { products: '2\u00a0000\u00a0Kč', transport: '99\u00a0Kč', final: '2\u00a0099\u00a0Kč' },
    cart: [
      { product: { id: 'phone', normalPrice: 1000 }, count: 2 },
      { product: { id: 'gift', normalPrice: 0 } },
      { product: { id: 'voucher', normalPrice: -50 } },
    ],
  })
  expect(create().cart?.[0]?.product).not.toHaveProperty('actionPrice')
})

it('leaves out what the shop did not send', () => {
  const { price, deliveryData, shopDto } = create({ price: undefined, expectedDate: null, shopDto: null })
  expect([price?.final, deliveryData?.name, shopDto]).toEqual([null, undefined, undefined])
})
