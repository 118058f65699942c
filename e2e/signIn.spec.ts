import type { Page } from '@playwright/test'
import { connectPhone } from '../shop-server/connectPhone.ts'
import { findGoods } from '../shop-server/testShop.ts'
import type { TestPhone } from '../src/platform/testPhone/testPhone.types.ts'
import { getField, getTitle } from './find.ts'
import { expect, test } from './shopTest.ts'
import { signIn as signInBefore } from './signIn.ts'

const getButton = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last()
const open = (page: Page, ...way: Parameters<TestPhone['open']>) =>
  page.evaluate((target) => window.ryxPhone.open(...target), way)
const getToasts = (page: Page) => page.evaluate(() => JSON.stringify(window.ryxPhone.calls('toast.show')))

const signIn = async (page: Page, login: string, password = 'heslo123') => {
  await getField(page, 'Uživatelské jméno').fill(login)
  await getField(page, 'Heslo').fill(password)
  await getButton(page, 'Přihlášení pomocí RYX účtu').click()
}

test('a guest presses the bell above a product, signs in at the second attempt and is back there', async ({
  page,
  shop,
}) => {
  const [product] = await findGoods(connectPhone(shop.apiUrl))
  const name = getTitle(page, product?.name ?? '')
  await page.goto('/')
  await open(page, 'RootProductDetail', { item: { id: product?.id } })
  await expect(name).toBeVisible()
  await getButton(page, 'Oznámení').click()

  await getButton(page, 'Přihlášení pomocí RYX účtu').click()
  await expect(page.getByText('Hodnota je povinná')).toHaveCount(2)
  await signIn(page, 'jana', 'omyl')
  await expect(page.getByText('Nesprávný login nebo heslo.')).toBeVisible()
  await expect(getField(page, 'Uživatelské jméno')).toHaveValue('jana')
  // The heart above the sign-in leads to the sign-in: the product stays the aim.
  await getButton(page, 'Oblíbené').click()
  await signIn(page, 'jana')

  await expect(name).toBeVisible()
  await page.goBack()
  await expect(getButton(page, /^Hledat sluchátka/)).toBeVisible()
})

test('a new customer makes mistakes, registers and goes on to where he wanted', async ({ page, shop }) => {
  await page.goto('/')
  await open(page, 'RootSignIn', { finalAddress: 'WatchDogs' })
  await getButton(page, /^Nemáte ještě účet/).click()
  const register = getButton(page, 'Zaregistrovat')
  const fill = async (values: Record<string, string>) => {
    for (const [label, text] of Object.entries(values)) await getField(page, label).fill(text)
  }
  await page.getByRole('checkbox').click()
  await expect(register).toBeDisabled()
  await fill({
    'E-mail *': 'jana@ryxshop.test',
    'Telefon *': '777 123 456',
    'Jméno *': 'Jo ',
    'Příjmení *': 'Nová',
    'Uživatelské jméno *': 'jana',
    'Heslo *': 'heslo12',
    'Ulice a č.p. *': 'Dlouhá 1',
    'Obec *': 'Aš',
    'PSČ *': '3520',
  })
  await getField(page, 'Jméno *').focus()
  for (const mistake of ['první a poslední znak nesmí být mezera', 'délka je 8 znaků', 'nesprávný formát PSČ']) {
    await expect(page.getByText(mistake)).toBeVisible()
  }
  await expect(register).toBeDisabled()
  await fill({ 'Jméno *': 'Jo', 'Heslo *': 'heslo123', 'PSČ *': '352 01' })

  await shop.tellAnswer({ path: 'user/check-registration-email', method: 'POST', status: 500 })
  await register.click()
  await expect.poll(() => getToasts(page)).toContain('Registrace se nezdařila')
  await register.click()
  const dialog = page.getByRole('dialog', { name: 'Duplicitní e-mail.' })
  await dialog.getByRole('button', { name: 'Zavřít' }).click()
  await fill({ 'E-mail *': 'jo+ryx@example.com' })
  await register.click()
  await expect(page.getByText('Login již existuje.')).toBeVisible()
  await fill({ 'Uživatelské jméno *': 'jonova' })
  await register.click()

  await expect(getTitle(page, 'Hlídání cen a novinek')).toBeVisible()
  await page.goBack()
  await expect(getTitle(page, 'Registrace uživatele')).toHaveCount(0)
  await expect(getButton(page, 'Přihlášení pomocí RYX účtu')).toHaveCount(0)
})

const SERVICES = [
  { button: 'Přihlásit přes Facebook', call: 'facebook.signIn', cancelText: 'Zrušení přihlašování přes Facebook.' },
  { button: 'Přihlásit přes Google', call: 'google.signIn', cancelText: 'Zrušení přihlašování přes Gmail.' },
  { button: 'Přihlásit přes mojeID', call: 'openId.authorize', cancelText: null },
  { button: 'Přihlásit se pomocí Apple', call: 'apple.signIn', cancelText: 'Zrušení přihlašování přes Apple.' },
] as const

for (const { button, call, cancelText } of SERVICES) {
  test(`"${button}" cancelled, failed, refused and accepted`, async ({ page, shop }) => {
    await page.goto('/')
    await open(page, 'UserSignIn')
    await page.evaluate((name) => {
      window.ryxPhone.choose(name, { kind: 'cancelled' })
      window.ryxPhone.choose(name, { kind: 'failed', message: 'No connection' })
    }, call)
    // The empty field that is left complains, and must not push the button away.
    await getField(page, 'Uživatelské jméno').click()
    await getButton(page, button).click()
    if (cancelText) await expect.poll(() => getToasts(page)).toContain(cancelText)
    await getButton(page, button).click()
    await expect.poll(() => getToasts(page)).toContain('Chyba při přihlašování')

    await shop.tellAnswer({ path: 'user/login/external', method: 'POST', status: 401, body: { code: 1003 } })
    await getButton(page, button).click()
    await expect.poll(() => getToasts(page)).toContain('E-mail použit pro jinou přihlašovací službu.')
    await getButton(page, button).click()
    await expect(getTitle(page, 'Moje RYX')).toBeVisible()
  })
}

test('another customer sees nothing of the first', async ({ page, shop }) => {
  await page.goto('/')
  await open(page, 'RootSignIn', { finalAddress: 'DeliveryAddress' })
  await signIn(page, 'jana')
  await expect(getButton(page, /^Smazat:/)).toBeVisible()

  await shop.tellAnswer({ path: 'user/deliveryAddresses', method: 'DELETE', status: 401 })
  await getButton(page, /^Smazat:/).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Smazat' }).click()
  await expect.poll(() => getToasts(page)).toContain('Byli jste automaticky odhlášeni.')
  await open(page, 'RootSignIn', { finalAddress: 'DeliveryAddress' })
  await signIn(page, 'novy')
  await expect(getTitle(page, 'Doručovací adresy')).toBeVisible()
  await expect(getButton(page, /^Smazat:/)).toHaveCount(0)
})

test('the page about the application names its packages and opens where they come from', async ({ page }) => {
  await page.goto('/')
  await open(page, 'About')
  await getButton(page, 'Upozornění třetích stran').click()
  await getButton(page, /^swr/).click()
  await expect
    .poll(() => page.evaluate(() => window.ryxPhone.calls('links.openURL')))
    .toEqual([{ name: 'links.openURL', details: 'https://github.com/vercel/swr' }])
})

test('a shop that forgets the session without a word is found out, and the next purchase stays with the guest', async ({
  page,
  shop,
}) => {
  await signInBefore(page, shop, 'jana')
  await page.goto('/')
  await expect(getTitle(page, 'Moje RYX')).toHaveCount(0)
  const [product] = await findGoods(connectPhone(shop.apiUrl))
  await shop.reset()

  await open(page, 'RootProductDetail', { item: { id: product?.id } })
  await expect.poll(() => getToasts(page)).toContain('Byli jste automaticky odhlášeni.')
  await getButton(page, 'Přidat do košíku').click()
  await open(page, 'RootBasket')
  await expect(page.getByTestId('testIDItemInBasket')).toHaveCount(1)
  await page.reload()
  await open(page, 'RootBasket')
  await expect(page.getByTestId('testIDItemInBasket')).toHaveCount(1)
})

test("after a sign-out the browser's forward button shows nothing of the customer", async ({ page, shop }) => {
  await signInBefore(page, shop, 'jana')
  await page.goto('/')
  await open(page, 'UserRyx')
  await open(page, 'RootOrderNote', { customerCode: 'Pro babičku', note: '' })
  const note = page.locator('input[value="Pro babičku"]')
  await expect(note).toBeVisible()
  await page.goBack()
  await getButton(page, 'Odhlásit se').click()
  await expect(getButton(page, 'Přihlásit se')).toBeVisible()

  await page.goForward()
  await page.waitForTimeout(500)
  await expect(getButton(page, 'Přihlásit se')).toBeVisible()
  await expect(note).toHaveCount(0)
})
