import type { Page } from '@playwright/test'
import type { ShopDoors } from '../shop-server/connectDoors.ts'
import { connectPhone } from '../shop-server/connectPhone.ts'

/**
 * The application starts with this customer signed in: the session is put where the store keeps it. To be called before
 * the page is opened. Gives the same session for calls past the application, such as filling the cart.
 */
export const signIn = async (page: Page, shop: ShopDoors, login: string) => {
  const phone = connectPhone(shop.apiUrl)
  const { status } = await phone.send('POST 1.0/user/login', { body: { login, password: 'heslo123' } })
  if (status !== 200) {
    throw new Error(`The shop refused to sign in "${login}" with the status ${status}`)
  }

  const cookies = [...phone.cookies].map(([name, value]) => ({ name: `secure.auth.cookies.${name}`, value }))
  const state = { name: 'ryx-state-storage', value: JSON.stringify({ state: { auth: { isLoggedIn: true } } }) }
  await page.context().setStorageState({
    cookies: [],
    origins: [{ origin: new URL(shop.apiUrl).origin, localStorage: [state, ...cookies] }],
  })
  return phone
}
