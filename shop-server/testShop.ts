import { randomUUID } from 'node:crypto'
import { connectPhone } from './connectPhone.ts'
import { type RunningShop, startShop } from './startShop.ts'

/** One shop for a test file; each test opens a fresh environment of it. */
export const openTestShop = () => {
  let shop: RunningShop
  beforeAll(async () => {
    shop = await startShop()
  })
  afterAll(() => shop.close())

  return {
    getUrl: () => shop.url,
    open: () => {
      const doors = shop.environment(randomUUID())
      return { doors, phone: connectPhone(doors.apiUrl) }
    },
  }
}

export type Phone = ReturnType<typeof connectPhone>

/** The first customer of the sample shop. */
export const signIn = (phone: Phone) => phone.send('POST 1.0/user/login', { body: SAMPLE_LOGIN })

export const SAMPLE_LOGIN = { login: 'jana', password: 'heslo123' }
