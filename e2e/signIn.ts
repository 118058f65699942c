import type { Page } from '@playwright/test'
import type { ShopDoors } from '../shop-server/connectDoors.ts'
import { connectPhone } from '../shop-server/connectPhone.ts'
import type { Phone } from '../shop-server/testShop.ts'
import { getButton, getField } from './find.ts'

/** The application starts with the session of this phone: it is put where the store keeps it. */
const handOver = async (page: Page, shop: ShopDoors, phone: Phone, isLoggedIn: boolean) => {
  const cookies = [...phone.cookies].map(([name, value]) => ({ name: `secure.auth.cookies.${name}`, value }))
  const state = { name: 'ryx-state-storage', value: JSON.stringify({ state: { auth: { isLoggedIn } } }) }
  await page.context().setStorageState({
    cookies: [],
    origins: [{ origin: new URL(shop.apiUrl).origin, localStorage: [state, ...cookies] }],
  })
  return phone
}

/**
 * The application starts with this customer signed in. To be called before the page is opened. Gives the same session for
 * calls past the application, such as filling the cart.
 */
export const signIn = async (page: Page, shop: ShopDoors, login: string) => {
  const phone = connectPhone(shop.apiUrl)
  const { status } = await phone.send('POST 1.0/user/login', { body: { login, password: 'heslo123' } })
  if (status !== 200) {
    throw new Error(`The shop refused to sign in "${login}" with the status ${status}`)
  }
  return handOver(page, shop, phone, true)
}

/** The application starts with a guest's session. To be called before the page is opened. */
export const comeAsGuest = async (page: Page, shop: ShopDoors) => {
  const phone = connectPhone(shop.apiUrl)
  await phone.send('GET 1.2/cart')
  return handOver(page, shop, phone, false)
}

/** Fills in the sign-in page that is open, and sends it. */
export const fillSignIn = async (page: Page, login: string, password = 'heslo123') => {
  await getField(page, 'Uživatelské jméno').fill(login)
  await getField(page, 'Heslo').fill(password)
  await getButton(page, 'Přihlášení pomocí RYX účtu').click()
}
