import type { OrderRowRecord } from '@/api/records/order'
import { applyChanges, isUpdated, prepareUpdateOrderData, withOwnCounts } from './orderEditing'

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

it('an order saved without a change keeps all its products, whose parts and services are sent as 0', () => {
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

it('a note of blanks removes the note', () => {
  expect(prepareUpdateOrderData({ ...order, note: '  ' }).note).toBe('')
})

it('copes with an order without rows, and a row without its product', () => {
  const orderRows = [row('mouse', 1), { ...row('', 1), product: null }] as unknown as OrderRowRecord[]
  expect(withOwnCounts({ ...order, orderRows }).orderRows).toEqual([row('mouse', 1)])
  expect(withOwnCounts({ ...order, orderRows: null } as never).orderRows).toEqual([])
})

describe('an order that was changed elsewhere while it was edited', () => {
  const create = (counts: string, note: string | null = null) => ({
    ...order,
    note,
    orderRows: counts.split(' ').map((text) => row(text.slice(1), Number(text[0]), text.slice(1))),
  })

  it.each([
    { elsewhere: 'nothing', present: create('1mouse 1cable'), shown: '1mouse 2cable' },
    { elsewhere: 'the same', present: create('1mouse 2cable'), shown: '1mouse 2cable' },
    { elsewhere: 'the order of rows', present: create('1cable 1mouse'), shown: '2cable 1mouse' },
    { elsewhere: 'a count', present: create('4mouse 1cable'), shown: '4mouse 2cable', isNew: true },
    { elsewhere: 'the note', present: create('1mouse 1cable', 'Volejte'), shown: '1mouse 2cable', isNew: true },
    { elsewhere: 'a removed product', present: create('0mouse 1cable'), shown: '0mouse 2cable', isNew: true },
    {
      elsewhere: 'the changed product, removed,',
      present: create('1mouse 0cable'),
      shown: '1mouse 0cable',
      isNew: true,
    },
    { elsewhere: 'a new product', present: create('1mouse 1cable 1pad'), shown: '1mouse 2cable 1pad', isNew: true },
    { elsewhere: 'another product in its place', present: create('1pad 1cable'), shown: '1pad 2cable', isNew: true },
  ])(
    'keeps $elsewhere, which the customer has to see first if it is new to him',
    ({ present, shown, isNew = false }) => {
      const edited = { opened: create('1mouse 1cable'), updated: create('1mouse 2cable') }
      const result = applyChanges(edited, present)
      expect(result).toEqual(create(shown, present.note))
      expect(isUpdated(edited.updated, prepareUpdateOrderData(result))).toBe(!isNew)
    },
  )

  it('finds its rows in any order, also where a product stands alone and as a part, or twice', () => {
    const rows = [
      row('cable', 0, 'notebook'),
      row('cable', 3, 'cable'),
      row('notebook', 1, 'notebook'),
      row('mouse', 1, 'mouse'),
      row('mouse', 1, 'mouse'),
    ]
    const opened = { ...order, orderRows: rows }
    const updated = {
      ...order,
      orderRows: rows.map((row, place) => ({ ...row, quantity: [0, 5, 1, 2, 1][place] ?? 0 })),
    }
    const result = applyChanges({ opened, updated }, { ...order, orderRows: rows.toReversed() })
    expect(result.orderRows.map(({ product, quantity }) => `${product.id} ${quantity}`)).toEqual([
      'mouse 2',
      'mouse 1',
      'notebook 1',
      'cable 5',
      'cable 0',
    ])
    expect(isUpdated(result, prepareUpdateOrderData(updated))).toBe(true)
  })

  it('can be sent again when the answer to a removal got lost', () => {
    const edited = { opened: create('1mouse 1cable'), updated: create('0mouse 1cable', 'Volejte') }
    const present = create('0mouse 1cable', 'Volejte')
    const data = prepareUpdateOrderData(edited.updated)
    expect(applyChanges(edited, present)).toEqual(present)
    expect([isUpdated(present, data), isUpdated(edited.opened, data)]).toEqual([true, false])
  })
})
