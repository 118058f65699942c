import { request } from 'node:http'
import { DOOR_HEADER } from './doors.ts'
import { DEFAULT_SIGNING_KEY, signCall } from './signing.ts'
import { startShop } from './startShop.ts'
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

    const headers = signCall('1.0.0', DEFAULT_SIGNING_KEY, Date.now())
    const answer = await fetch(`${doors.apiUrl}1.0/banners?page=1`, { headers })
    expect([answer.status, await answer.text()]).toEqual([status, text])
    expect(await (await fetch(`${doors.apiUrl}1.0/banners`, { headers })).json()).toHaveProperty('items')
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
  await phone.send('GET 1.2/cart', { headers: { Cookie: 'JSESSIONID=A1' } })

  const requests = await doors.getRequests()
  expect(requests).toMatchObject([
    { method: 'POST', version: '1.0', path: 'user/login', status: 200, session: 'none', body: { password: '…' } },
    { method: 'GET', path: 'user/data', status: 200, session: 'own' },
    { method: 'GET', version: '1.2', path: 'cart', status: 200, session: 'foreign' },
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

it('keeps nothing of a call without a signature, but lets a page read why it was refused', async () => {
  const { doors } = shop.open()
  const answer = await fetch(`${doors.apiUrl}1.0/cart`, { method: 'POST', body: '[]' })
  expect([answer.status, answer.headers.get('Access-Control-Allow-Origin')]).toEqual([401, '*'])
  expect(await doors.getRequests()).toEqual([])
})

const call = (shopUrl: string, headers: Record<string, string>) =>
  new Promise((resolve, reject) => {
    request(`${shopUrl}/dvere/test-doors/requests`, { headers }, ({ statusCode }) => resolve(statusCode))
      .on('error', reject)
      .end()
  })

it('its doors answer programs on this computer, no pages and no phones', async () => {
  const headers = { [DOOR_HEADER]: 'test' }
  expect(await call(shop.getUrl(), headers)).toBe(200)
  expect(await call(shop.getUrl(), {})).toBe(403)
  expect(await call(shop.getUrl(), { ...headers, Host: 'example.com' })).toBe(403)

  const shopForPhones = await startShop({ isForPhones: true })
  expect(await call(shopForPhones.url, headers)).toBe(404)
  await shopForPhones.close()
})
