import { openTestShop, signIn } from './testShop.ts'

const shop = openTestShop()

it.each([
  {
    told: { status: 503, body: { code: 1030, message: 'Údržba' } },
    status: 503,
    text: '{"code":1030,"message":"Údržba"}',
  },
  { told: { text: '<html>nesmysl' }, status: 200, text: '<html>nesmysl' },
  { told: { text: '' }, status: 200, text: '' },
  { told: { status: 304 }, status: 304, text: '' },
])(
  'the next call of a path gets the told answer $told, the one after it the true one',
  async ({ told, status, text }) => {
    const { doors } = shop.open()
    await doors.tellAnswer({ path: 'banners', method: 'GET', ...told })

    const answer = await fetch(`${doors.apiUrl}1.0/banners?page=1`)
    expect([answer.status, await answer.text()]).toEqual([status, text])
    expect((await fetch(`${doors.apiUrl}1.0/banners`)).status).toBe(401)
  },
)

it('a slow answer is the true one, and other paths do not wait for it', async () => {
  const { doors, phone } = shop.open()
  await doors.tellAnswer({ path: 'categories/*', delay: 300 })
  const order: string[] = []
  const slow = phone
    .send('GET 1.0/categories/red-menu-tree')
    .then(({ data }) => order.push(`menu ${data.items.length > 0}`))
  await phone.send('GET 1.0/configuration').then(() => order.push('configuration'))
  await slow
  expect(order).toEqual(['configuration', 'menu true'])
})

it('logs what was received, without passwords and cookies', async () => {
  const { doors, phone } = shop.open()
  await signIn(phone)
  await phone.send('GET 1.0/user/data')
  await fetch(`${doors.apiUrl}1.2/cart`, { headers: { Cookie: 'JSESSIONID=A1' } })

  const requests = await doors.getRequests()
  expect(requests).toMatchObject([
    { method: 'POST', version: '1.0', path: 'user/login', status: 200, session: 'none', body: { password: '…' } },
    { method: 'GET', path: 'user/data', status: 200, session: 'own' },
    { method: 'GET', version: '1.2', path: 'cart', status: 401, session: 'foreign' },
  ])
  expect(JSON.stringify(requests)).not.toContain(phone.cookies.get('envelopeContextId'))
})

it('a reset environment knows nothing of what happened, and its neighbour notices nothing', async () => {
  const changed = shop.open()
  const neighbour = shop.open()
  for (const { doors, phone } of [changed, neighbour]) {
    await signIn(phone)
    await doors.configure({ 'androidConfiguration.redirectAppToUrl': 'https://example.com' })
  }
  await changed.doors.reset()

  expect((await changed.phone.send('GET 1.0/user/data')).status).toBe(401)
  const { data } = await changed.phone.send('GET 1.0/configuration')
  expect(data['androidConfiguration.redirectAppToUrl']).not.toBe('https://example.com')
  expect((await neighbour.phone.send('GET 1.0/user/data')).status).toBe(200)
})

it('answers programs and its own pages, but no page of another origin', async () => {
  const { doors } = shop.open()
  const origins: HeadersInit[] = [{}, { Origin: shop.getUrl() }, { Origin: 'https://example.com' }]
  const answers = await Promise.all(
    origins.map((headers) => fetch(new URL('../test-doors/requests', doors.apiUrl), { headers })),
  )
  expect(answers.map(({ status }) => status)).toEqual([200, 200, 403])
})
