import type { Page } from '@playwright/test'
import type { ShopDoors } from '../shop-server/connectDoors.ts'
import { connectPhone } from '../shop-server/connectPhone.ts'
import { expect, test } from './shopTest.ts'

const visible = (page: Page, role: 'button' | 'link' | 'radio' | 'heading', name: string | RegExp) =>
  page.getByRole(role, { name }).filter({ visible: true }).first()

/** The first product of a kind, as the staff's test cases list them. */
const findProduct = async (shop: ShopDoors, testCaseId: string) => {
  const { data } = await connectPhone(shop.apiUrl).send('GET 1.0/debug/test-cases/products/:testCaseId', {
    params: { testCaseId },
  })
  return data[0]?.id ?? ''
}

const openProduct = (page: Page, id: string) =>
  page.evaluate((item) => window.ryxPhone.open('RootProductDetail', { item }), { id })

test('from a listing through a configured computer to the basket', async ({ page }) => {
  await page.goto('/')
  await page.evaluate(() => window.ryxPhone.open('SpecCategoryList', { id: 'herni-pocitace', name: 'Herní počítače' }))
  await page
    .getByText(/^RYX Gaming Sestava/)
    .first()
    .click()

  const price = page.getByTestId('testIDCompletePrice').filter({ visible: true }).last()
  const readPrice = async () => Number((await price.textContent())?.replace(/\D/g, ''))
  await expect(visible(page, 'button', 'Přidat do košíku')).toBeVisible()
  const basePrice = await readPrice()
  await visible(page, 'button', /^Druhý disk/).click()
  const dearer = visible(page, 'radio', /\+/)
  const difference = Number((await dearer.textContent())?.split('+')[1]?.replace(/\D/g, ''))
  await dearer.click()
  await expect.poll(readPrice).toBe(basePrice + difference)

  await visible(page, 'button', 'Přidat do košíku').click()
  await visible(page, 'button', 'Přejít do košíku').click()
  await expect(visible(page, 'heading', 'Košík')).toBeVisible()
  await expect(
    page
      .getByText(/^RYX Gaming Sestava/)
      .filter({ visible: true })
      .first(),
  ).toBeVisible()
})

test('the photos open over the whole screen, and the price has a history', async ({ page, shop }) => {
  await page.goto('/')
  await openProduct(page, await findProduct(shop, 'darky'))
  await visible(page, 'button', 'Zvětšit fotku 1').click()
  await expect(page.getByRole('dialog').locator('img').nth(1)).toBeAttached()
  await page.mouse.move(350, 400)
  await page.mouse.down()
  await page.mouse.move(40, 400, { steps: 10 })
  await page.mouse.up()
  // Behind the viewer the gallery follows.
  await expect(page.getByText('2 / 5')).toBeVisible()
  await visible(page, 'button', 'Zavřít').click()

  await page.getByText('Transparentní historie ceny').click()
  await visible(page, 'radio', /./).click()
  await visible(page, 'button', /Kč, /).click()
  await expect(page.getByRole('status').filter({ visible: true })).toContainText('Kč')
})

test('a guest signs in to be told when a sold-out product is back, and returns to it', async ({ page, shop }) => {
  await page.goto('/')
  await openProduct(page, await findProduct(shop, 'vyprodany'))
  const title = page.getByTestId('testIDProductDetailProductName').filter({ visible: true })
  const name = (await title.textContent()) ?? ''
  await visible(page, 'button', 'Informovat').click()
  await page.getByRole('dialog').getByRole('button', { name: 'Přihlásit se' }).click()
  await page.getByLabel('Uživatelské jméno').fill('jana')
  await page.getByLabel('Heslo', { exact: true }).fill('heslo123')
  await page.getByTestId('testIDRyxLogin').click()

  await expect(title).toHaveText(name)
  await visible(page, 'button', 'Informovat').click()
  await visible(page, 'button', 'Nastavit').click()
  await expect(page.getByText('Uloženo')).toBeVisible()
})
