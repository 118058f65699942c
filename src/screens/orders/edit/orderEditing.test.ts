import type { OrderRowRecord } from '@/api/records/order'
import { prepareUpdateOrderData, withOwnCounts } from './orderEditing'

const row = (id: string, quantity: number, stockItemAssemblyId?: string, others?: Partial<OrderRowRecord>) =>
  ({ product: { id }, quantity, stockItemAssemblyId, ...others }) as OrderRowRecord

const ROWS = [
  row('notebook', 2, 'notebook'),
  row('warranty', 2, 'notebook'),
  row('cable', 2, 'notebook'),
  row('cable', 3, 'cable'),
  row('mouse', 1),
  row('gift', 1, 'somethingElse'),
  row('removed', 0, 'removed'),
  row('delivery', 1, 'delivery', { transport: true }),
]
const order = { id: 'ORD.1', note: null, orderRows: ROWS, currencySymbol: 'Kč' }

it('an order saved without a change keeps all its products, and its parts are left to them', () => {
  const { items, ...others } = prepareUpdateOrderData(withOwnCounts(order))
  expect(items.map(({ id, count }) => `${id} ${count}`)).toEqual([
    'notebook 2',
    'warranty 0',
    'cable 3',
    'cable 3',
    'mouse 1',
    'gift 1',
    'removed 0',
    'delivery 1',
  ])
  expect(JSON.stringify(others)).toBe('{"orderId":"ORD.1"}')
})

it('a note of blanks takes the note away', () => {
  expect(prepareUpdateOrderData({ ...order, note: '  ' }).note).toBe('')
})
