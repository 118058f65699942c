import type { ProductFilter, SelectedFilter } from '@/api/records/category'
import { DEFAULT_SIGNING_KEY, signCall } from '../signing.ts'
import { openTestShop, type Phone } from '../testShop.ts'

const shop = openTestShop()
/** Holds more than a thousand products. */
const CATEGORY = { categoryId: 'notebooky' }
const FIRST = '?page=1&pageSize=30&sort=DEFAULT&direction=ASC'

const count = async (phone: Phone, selectedFilters: SelectedFilter[]) => {
  const body = { selectedFilters }
  const { data } = await phone.send('POST 1.2/categories/:categoryId/products', {
    params: CATEGORY,
    query: FIRST,
    body,
  })
  return data.pager.itemsTotal
}

const readFilters = async (phone: Phone, selectedFilters: SelectedFilter[]) => {
  const { data } = await phone.send('POST 1.3/categories/:categoryId/filters', {
    params: CATEGORY,
    body: { selectedFilters },
  })
  return data
}

const listValues = (filters: ProductFilter[]) =>
  filters.flatMap((filter) => filter.values.map((value) => ({ ...value, filterId: value.groupId ?? filter.id })))

it('each count is what the listing has after choosing that value, also beside another choice', async () => {
  const { phone } = shop.open()
  const [first] = listValues(await readFilters(phone, [])).filter((value) => value.count > 50)
  const selected = first ? [{ id: first.filterId, values: [{ id: first.id }] }] : []
  const offered = listValues(await readFilters(phone, selected)).filter(({ filterId }) => filterId !== first?.filterId)
  expect(offered.length).toBeGreaterThan(10)

  for (const { filterId, id, count: announced } of offered.slice(0, 40)) {
    expect(await count(phone, [...selected, { id: filterId, values: [{ id }] }])).toBe(announced)
  }
})

it('several values of one filter add up, and a choice does not lower the counts of its own filter', async () => {
  const { phone } = shop.open()
  const before = await readFilters(phone, [])
  const filter = before.find(
    ({ type, values }) => type === 'STRING' && values.filter((value) => value.count > 0).length > 1,
  )
  const [one, other] = filter?.values.filter((value) => value.count > 0) ?? []
  if (!filter || !one || !other) {
    throw new Error('The sample category has no such filter')
  }
  const chosen = (...ids: string[]) => [{ id: filter.id, values: ids.map((id) => ({ id })) }]

  expect(await count(phone, chosen(one.id, other.id))).toBe(one.count + other.count)
  expect((await readFilters(phone, chosen(one.id))).find(({ id }) => id === filter.id)?.values).toEqual(filter.values)
})

it('pages of a sorted price range hold every product once', async () => {
  const { phone } = shop.open()
  const price = (await readFilters(phone, [])).find(({ id }) => id === 'price')
  const max = ((price?.min ?? 0) + (price?.max ?? 0)) / 4
  const selectedFilters = [{ id: 'price', values: [{ id: `r0-${max}` }] }]
  const total = await count(phone, selectedFilters)
  const seen: { id: string; price: number }[] = []

  for (let page = 1; page <= Math.ceil(total / 30); page++) {
    const { data } = await phone.send('POST 1.2/categories/:categoryId/products', {
      params: CATEGORY,
      query: `?page=${page}&pageSize=30&sort=PRICE&direction=DESC`,
      body: { selectedFilters },
    })
    seen.push(...data.items.map(({ id, normalPrice, actionPrice = normalPrice }) => ({ id, price: actionPrice })))
  }
  const prices = seen.map((product) => product.price)
  expect(new Set(seen.map(({ id }) => id)).size).toBe(total)
  expect(prices).toEqual(prices.toSorted((one, other) => other - one))
  expect(prices[0]).toBeLessThanOrEqual(max)
})

it('search finds products by words without accents, and the category above them', async () => {
  const { phone } = shop.open()
  const products = await phone.send('POST 1.1/search/products', { query: FIRST, body: { query: 'SLUCHATKA' } })
  const categories = await phone.send('POST 1.1/search/categories', { body: { query: 'sluch' } })
  expect(products.data.items.length).toBeGreaterThan(0)
  expect(categories.data[0]?.path.at(-1)?.name).toMatch(/sluch/i)
  expect((await phone.send('POST 1.1/search/products', { body: { query: 'xyzzy' } })).data.items).toEqual([])
})

it.each([
  { why: 'nonsense instead of JSON', path: '1.2/categories/notebooky/products', body: '{"selected', status: 400 },
  {
    why: 'another shape',
    path: '1.2/categories/notebooky/products',
    body: '{"selectedFilters":{"id":1}}',
    status: 400,
  },
  { why: 'an unknown category', path: '1.2/categories/nic/products', body: '{"selectedFilters":[]}', status: 404 },
  { why: 'a path of no version', path: '9.9/categories/notebooky/products', body: '{}', status: 404 },
  { why: 'another method', path: '1.2/cart', body: '{}', status: 405 },
  { why: 'a broken escape', path: '1.2/categories/%E0%A4%A/products', body: '{"selectedFilters":[]}', status: 404 },
])('answers $status to $why', async ({ path, body, status }) => {
  const { doors } = shop.open()
  const headers = signCall('1.0.0', DEFAULT_SIGNING_KEY, Date.now())
  const response = await fetch(doors.apiUrl + path, { method: 'POST', headers, body })
  expect(response.status).toBe(status)
  expect(await response.json()).toEqual({ code: expect.any(Number), message: expect.any(String) })
})

it('a page beyond the end is empty and a huge page size is cut', async () => {
  const { phone } = shop.open()
  const read = async (query: string) =>
    (
      await phone.send('POST 1.2/categories/:categoryId/products', {
        params: CATEGORY,
        query,
        body: { selectedFilters: [] },
      })
    ).data
  expect((await read('?page=999999&pageSize=30')).items).toEqual([])
  expect((await read('?page=-1&pageSize=99999999999999999999')).pager).toMatchObject({ page: 1, pageSize: 30 })
  expect((await read('?page=1&pageSize=100000')).items.length).toBeLessThanOrEqual(200)
})
