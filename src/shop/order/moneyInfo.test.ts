import { createLastPieceChecker, getMoneyInfoFromCartItem, getPriceInfoFromOrderRow } from './moneyInfo'

it('draws a line under each product with its parts', () => {
  const rows = ['notebook', 'notebook', 'mouse'].map((stockItemAssemblyId) => ({ stockItemAssemblyId }))
  expect(rows.map((_, index) => createLastPieceChecker(rows)(index))).toEqual([false, true, true])
})

it('writes what a row costs, however its pieces were priced', () => {
  const row = { quantity: 3, unitPriceWithVat: 100.5, totalPriceWithVat: 299 }
  expect(getPriceInfoFromOrderRow(row, 'Kč')).toEqual({
    quantity: 3,
    unitPrice: '100,5\u00a0Kč',
    fullPrice: '299\u00a0Kč',
    fullPriceForFreePossible: '299\u00a0Kč',
  })
  const gift = { product: { id: '1', name: 'Dárek', actionPrice: 0, normalPrice: 100 }, count: 2 }
  expect(getMoneyInfoFromCartItem(gift)).toEqual({
    quantity: 2,
    unitPrice: null,
    fullPrice: '0\u00a0Kč',
    fullPriceForFreePossible: 'Zdarma',
  })
})
