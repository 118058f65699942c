import { openTestShop, signIn } from './testShop.ts'

const shop = openTestShop()

it('favourites, lists and watchdogs are kept, and the account’s menu counts them', async () => {
  const { phone } = shop.open()
  await signIn(phone)
  const { data: sections } = await phone.send('GET 1.1/products/homepage')
  const productId = sections.at(-1)?.products.at(-1)?.id ?? ''
  const count = async () => {
    const { data } = await phone.send('GET 1.0/user/data')
    return new Map(data.menuItems.map(({ type, allCount }) => [type, allCount]))
  }
  const before = await count()

  await phone.send('POST 1.0/user/favoriteProducts', { body: [{ productId, quantity: 1 }] })
  const productList = { title: 'Dárky', visibility: 'PRIVATE' } as const
  const { data: list } = await phone.send('POST 1.0/user/list', { body: { productList } })
  await phone.send('POST 1.0/user/list/:listId/product', {
    params: { listId: list.id },
    body: { productId, quantity: 2 },
  })
  await phone.send('POST 1.0/watchdogs/:productId/availability', { params: { productId }, body: { note: 'pro mámu' } })

  const after = await count()
  const added = [...after].map(([type, value]) => [type, value - (before.get(type) ?? 0)])
  expect(Object.fromEntries(added)).toMatchObject({
    FAVORITE_PRODUCTS: 1,
    PRODUCT_LISTS: 1,
    PRICES_AND_NEWS_MONITORING: 1,
    DELIVERY_ADDRESSES: 0,
  })
  const favorites = await phone.send('GET 1.0/user/favoriteProducts/list', { query: '?page=1&pageSize=1&' })
  expect(favorites.data.items).toMatchObject([{ product: { id: productId, isFavorite: true } }])
  const content = await phone.send('GET 1.1/user/list/:listId', { params: { listId: list.id } })
  expect(content.data.items).toMatchObject([{ product: { id: productId }, quantity: 2 }])
})

it('compares parameters in one entry for all products and one for each category', async () => {
  const { phone } = shop.open()
  await signIn(phone)
  for (const categoryId of ['herni-notebooky', 'herni-notebooky', 'televizory']) {
    const { data } = await phone.send('POST 1.2/categories/:categoryId/products', {
      params: { categoryId },
      query: `?page=1&pageSize=2&sort=PRICE&direction=${categoryId === 'televizory' ? 'ASC' : 'DESC'}`,
      body: { selectedFilters: [] },
    })
    for (const { id: productId } of data.items) {
      await phone.send('POST 1.0/user/comparison/:productId', { params: { productId } })
    }
  }
  const { data } = await phone.send('GET 1.0/user/comparison/parameters')
  expect(data.map(({ productGroups }) => productGroups.map(({ count }) => count))).toEqual([[2, 2], [2], [2]])

  const [all] = data
  const [product, other] = all?.products ?? []
  for (const [id, isSame] of Object.entries(data[1]?.techSameParamValues ?? {})) {
    const values = [product, other].map((compared) => data[1]?.techParamsValues[compared?.id ?? '']?.[id])
    expect(values[0] === values[1]).toBe(isSame)
  }
})

it('an e-mail is changed only with the password, and the wrong one does not end the session', async () => {
  const { phone } = shop.open()
  await signIn(phone)
  const { data: customer } = await phone.send('GET 1.0/user/data')
  const { firstName, lastName, telephone, street, city, zipCode, countryId } = customer
  const person = { firstName, lastName, telephone, street, city, zipCode, countryId, companyDTO: null }
  const change = (password: string) =>
    phone.send('PATCH 1.0/user/data', { body: { ...person, email: 'nova@example.com', password } })

  expect(await change('špatné')).toMatchObject({ status: 422, data: { code: 1005 } })
  expect((await change('heslo123')).status).toBe(200)
  expect((await phone.send('GET 1.0/user/data')).data).toMatchObject({
    email: 'nova@example.com',
    deliveryAddress: { email: 'nova@example.com' },
  })
})

it('an avatar can be read back from the address in the customer’s data', async () => {
  const { phone } = shop.open()
  await signIn(phone)
  const body = new FormData()
  body.append('file', new File(['obrázek'], 'ja.png', { type: 'image/png' }))
  expect((await phone.send('POST 1.0/user/avatar', { body })).status).toBe(200)
  const { data } = await phone.send('GET 1.0/user/data')
  expect(await (await fetch(data.avatar ?? '')).text()).toBe('obrázek')

  const page = new FormData()
  page.append('file', new File(['<svg/>'], 'ja.svg', { type: 'image/svg+xml' }))
  expect(await phone.send('POST 1.0/user/avatar', { body: page })).toMatchObject({ status: 415, data: { code: 1018 } })
})

it('pickup points come nearest first, of the chosen network, and their map only when it has changed', async () => {
  const { phone } = shop.open()
  const brno = { latitude: 49.1951, longitude: 16.6068 }
  const { data } = await phone.send('POST 1.0/order/pickuppoints', {
    query: '?page=1&pageSize=20&',
    body: { selectedFilters: ['RYX'], coordinates: brno },
  })
  expect(data.items[0]?.address).toContain('Brno')
  expect(new Set(data.items.map(({ type }) => type))).toEqual(new Set(['RYX']))
  expect(data.filter?.find(({ selected }) => selected)?.count).toBe(data.pager.itemsTotal)

  const map = await phone.send('GET 1.0/shops/coordinates')
  const modified = map.headers.get('Last-Modified') ?? ''
  expect(map.data).toHaveProperty('FRANCHISE')
  const again = await phone.send('GET 1.0/shops/coordinates', { headers: { 'if-modified-since': modified } })
  expect(again.status).toBe(304)
})
