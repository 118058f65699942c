import { connectPhone } from './connectPhone.ts'
import { type RunningShop, startShop } from './startShop.ts'

let shop: RunningShop

beforeAll(async () => {
  // As in a fresh copy of .env.example.
  process.env.RYX_SIGNING_KEY = ''
  shop = await startShop()
})
afterAll(async () => {
  delete process.env.RYX_SIGNING_KEY
  await shop.close()
})

it('takes an empty signing key for none', async () => {
  const phone = connectPhone(shop.environment('production').apiUrl)
  expect((await phone.send('GET 1.0/configuration')).status).toBe(200)
})

it('says in a browser what it is', async () => {
  expect(await (await fetch(shop.url)).text()).toContain('local shop of Ryxshop')
})
