import { getNextPageable, getUrlParams, mergeInfiniteData } from './paging'

const order = { sort: 'PRICE', direction: 'DESC' } as const
const pager = { page: 4, pageSize: 30, itemsTotal: 130 }

it.each([
  { pageable: undefined, sort: undefined, text: '' },
  { pageable: { page: 2, pageSize: 20 }, sort: undefined, text: '?page=2&pageSize=20&' },
  { pageable: undefined, sort: order, text: '?&sort=PRICE&direction=DESC' },
  { pageable: { page: 1, pageSize: 30 }, sort: order, text: '?page=1&pageSize=30&sort=PRICE&direction=DESC' },
])('the query "$text"', ({ pageable, sort, text }) => {
  expect(getUrlParams(pageable, sort)).toBe(text)
})

it.each([
  { what: 'starts at the chosen page', previous: undefined, next: { page: 3, pageSize: 30 } },
  {
    what: 'goes on after the last page read',
    previous: { pager: { ...pager, pagesTotal: 5 } },
    next: { page: 5, pageSize: 30 },
  },
  { what: 'ends after the last page', previous: { pager: { ...pager, pagesTotal: 4 } }, next: null },
  {
    what: 'ends after the first page of an empty list',
    previous: { pager: { ...pager, page: 1, pagesTotal: 0 } },
    next: null,
  },
  { what: 'ends at a page without a pager', previous: {}, next: null },
])('an endless list $what', ({ previous, next }) => {
  expect(getNextPageable({ page: 3, pageSize: 30 }, previous)).toEqual(next)
})

it('joins the items of all pages and takes the rest from the last one', () => {
  const pages = [
    { items: ['a', 'b'], pager: { page: 3 } },
    { items: ['c'], pager: { page: 4 } },
  ]
  expect(mergeInfiniteData(pages)).toEqual({ items: ['a', 'b', 'c'], pager: { page: 4 } })
  expect(mergeInfiniteData(undefined)).toBeUndefined()
})
