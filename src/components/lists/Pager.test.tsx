import { fireEvent, screen } from '@testing-library/react-native'
import { renderApp } from '../../../tests/render'
import { createPagerRange, DEFAULT_PAGER_RANGE_CONFIG, PagerFooter, SMALLER_PAGER_RANGE_CONFIG } from './Pager'

const pagerAt = (page: number, pagesTotal: number) => ({ page, pagesTotal, pageSize: 30, itemsTotal: pagesTotal * 30 })

describe.each([
  {
    config: DEFAULT_PAGER_RANGE_CONFIG,
    name: 'the usual row',
    rows: [
      [3, 5, '1 2 3 4 5'],
      [1, 6, '1 2 3 4 5 6'],
      [2, 6, '1 2 3 4 … 6'],
      [4, 6, '1 … 3 4 5 6'],
      [7, 7, '1 2 3 4 5 6 7'],
      [3, 7, '1 2 3 4 … 7'],
      [4, 7, '1 … 4 5 6 7'],
      [4, 8, '1 … 3 4 5 … 8'],
      [5, 8, '1 … 5 6 7 8'],
      [8, 8, '1 … 4 5 6 7 8'],
      [1, 20, '1 2 3 4 5 … 20'],
      [10, 20, '1 … 9 10 11 … 20'],
      [19, 20, '1 … 17 18 19 20'],
      [20, 20, '1 … 16 17 18 19 20'],
    ] as const,
  },
  {
    config: SMALLER_PAGER_RANGE_CONFIG,
    name: 'the row of a narrow screen',
    rows: [
      [4, 4, '1 2 3 4'],
      [3, 4, '1 … 2 3 4'],
      [2, 5, '1 2 3 … 5'],
      [4, 5, '1 … 3 4 5'],
      [1, 20, '1 2 3 4 … 20'],
      [10, 20, '1 … 10 … 20'],
      [20, 20, '1 … 17 18 19 20'],
    ] as const,
  },
])('$name', ({ config, rows }) => {
  it.each(rows)('on page %i of %i offers %s', (page, pagesTotal, row) => {
    const range = createPagerRange(pagerAt(page, pagesTotal), config)
    expect(range.map((number) => number ?? '…').join(' ')).toBe(row)
  })
})

it.each([
  { on: 1, more: true, left: false, right: true },
  { on: 3, more: true, left: true, right: true },
  { on: 5, more: false, left: true, right: false },
])('on page $on of 5 offers only ways that lead somewhere', async ({ on, more, left, right }) => {
  await renderApp(<PagerFooter pager={pagerAt(on, 5)} onPageChange={() => {}} onLoadMore={() => {}} />)
  expect({
    more: screen.queryByText('Zobrazit dalších 30') !== null,
    left: screen.queryByTestId('testIDLeftArrow') !== null,
    right: screen.queryByTestId('testIDRightArrow') !== null,
  }).toEqual({ more, left, right })
})

it('reports every pressed number, the current one included', async () => {
  const onPageChange = jest.fn()
  await renderApp(<PagerFooter pager={pagerAt(2, 3)} onPageChange={onPageChange} />)
  for (const target of ['Stránka 2, právě zobrazená', 'Stránka 3', 'Další stránka', 'Předchozí stránka']) {
    await fireEvent.press(screen.getByLabelText(target))
  }
  expect(onPageChange.mock.calls.flat()).toEqual([2, 3, 3, 1])
})
