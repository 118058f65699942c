import { connectPhone } from '../../shop-server/connectPhone.ts'
import { findProduct } from '../../shop-server/testShop.ts'
import { getButton, getField, getTitle } from '../find.ts'
import { expectToast, openRoute, startAt } from '../phone.ts'
import { expect, test } from '../shopTest.ts'
import { fillSignIn, signIn } from '../signIn.ts'

test('a guest presses the bell above a product, signs in at the second attempt and is back there', async ({
  page,
  shop,
}) => {
  const product = await findProduct(connectPhone(shop.apiUrl))
  const name = getTitle(page, product.name)
  await shop.keepSessions()
  await startAt(page, 'RootProductDetail', { item: { id: product.id } })
  await expect(name).toBeVisible()
  await getButton(page, 'Oznámení').click()

  await getButton(page, 'Přihlášení pomocí RYX účtu').click()
  await expect(page.getByText('Hodnota je povinná')).toHaveCount(2)
  await fillSignIn(page, 'jana', 'omyl')
  await expect(page.getByText('Nesprávný login nebo heslo.')).toBeVisible()
  await expect(getField(page, 'Uživatelské jméno')).toHaveValue('jana')
  // The heart in the header leads to the sign-in again, and that still returns to the product.
  await getButton(page, 'Oblíbené').click()
  await fillSignIn(page, 'jana')

  await expect(name).toBeVisible()
  await page.goBack()
  await expect(getButton(page, /^Hledat sluchátka/)).toBeVisible()
})

test('a new customer makes mistakes, registers and goes on to where he wanted', async ({ page, shop }) => {
  await startAt(page, 'RootSignIn', { finalAddress: 'RootFavorites' })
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
  await expectToast(page, 'Registrace se nezdařila')
  await register.click()
  const dialog = page.getByRole('dialog', { name: 'Duplicitní e-mail.' })
  await dialog.getByRole('button', { name: 'Zavřít' }).click()
  await expect(dialog).toHaveCount(0)
  await fill({ 'E-mail *': 'jo+ryx@example.com' })
  await register.click()
  await expect(page.getByText('Login již existuje.')).toBeVisible()
  await fill({ 'Uživatelské jméno *': 'jonova' })
  await register.click()

  await expect(getTitle(page, 'Oblíbené produkty')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('tab', { name: 'Domů' })).toBeVisible()
})

const SERVICES = [
  { button: 'Přihlásit přes Facebook', call: 'facebook.signIn', cancelText: 'Zrušení přihlašování přes Facebook.' },
  { button: 'Přihlásit přes Google', call: 'google.signIn', cancelText: 'Zrušení přihlašování přes Gmail.' },
  { button: 'Přihlásit přes mojeID', call: 'openId.authorize', cancelText: null },
  { button: 'Přihlásit se pomocí Apple', call: 'apple.signIn', cancelText: 'Zrušení přihlašování přes Apple.' },
] as const

for (const { button, call, cancelText } of SERVICES) {
  test(`"${button}" cancelled, failed, refused and accepted`, async ({ page, shop }) => {
    await startAt(page, 'UserSignIn')
    await page.evaluate((name) => {
      window.ryxPhone.choose(name, { kind: 'cancelled' })
      window.ryxPhone.choose(name, { kind: 'failed', message: 'No connection' })
    }, call)
    // Leaving the empty field shows its error, which must not push the button away.
    await getField(page, 'Uživatelské jméno').click()
    await getButton(page, button).click()
    if (cancelText) await expectToast(page, cancelText)
    await getButton(page, button).click()
    await expectToast(page, 'Chyba při přihlašování')

    await shop.tellAnswer({ path: 'user/login/external', method: 'POST', status: 401, body: { code: 1003 } })
    await getButton(page, button).click()
    await expectToast(page, 'E-mail použit pro jinou přihlašovací službu.')
    await getButton(page, button).click()
    await expect(getTitle(page, 'Moje RYX')).toBeVisible()
  })
}

test('another customer sees nothing of the first', async ({ page, shop }) => {
  await startAt(page, 'RootSignIn', { finalAddress: 'DeliveryAddress' })
  await fillSignIn(page, 'jana')
  const remove = getButton(page, /^Smazat:/)
  await expect(remove).toHaveCount(2)

  await shop.tellAnswer({ path: 'user/deliveryAddresses', method: 'DELETE', status: 401 })
  await remove.first().click()
  await page.getByRole('dialog').getByRole('button', { name: 'Smazat' }).click()
  await expectToast(page, 'Byli jste automaticky odhlášeni.')
  // As long as the shop is silent, the page could only show what is left of the first customer.
  await shop.tellAnswer({ path: 'user/deliveryAddresses', method: 'GET', delay: 20_000, times: 9 })
  await openRoute(page, 'RootSignIn', { finalAddress: 'DeliveryAddress' })
  await fillSignIn(page, 'novy')
  await expect(getTitle(page, 'Doručovací adresy')).toBeVisible()
  await expect(remove).toHaveCount(0)
})

test('the page about the application names its packages and opens where they come from', async ({ page }) => {
  await startAt(page, 'About')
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
  await signIn(page, shop, 'jana')
  await page.goto('/')
  await expect(page.getByTestId('testIDHeaderLOGO')).toBeVisible()
  const product = await findProduct(connectPhone(shop.apiUrl))
  await shop.reset()

  await openRoute(page, 'RootProductDetail', { item: { id: product.id } })
  await expectToast(page, 'Byli jste automaticky odhlášeni.')
  await getButton(page, 'Přidat do košíku').click()
  await openRoute(page, 'RootBasket')
  await expect(page.getByTestId('testIDItemInBasket')).toHaveCount(1)
  await page.reload()
  await openRoute(page, 'RootBasket')
  await expect(page.getByTestId('testIDItemInBasket')).toHaveCount(1)
})

test("after a sign-out the browser's forward button shows nothing of the customer", async ({ page, shop }) => {
  await signIn(page, shop, 'jana')
  await startAt(page, 'UserRyx')
  await openRoute(page, 'RootOrderNote', { customerCode: 'Pro babičku', note: '' })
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
