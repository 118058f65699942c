import type { Page } from '@playwright/test'
import { fillCart } from '../shop-server/testShop.ts'
import { getButton } from './find.ts'
import { expectToast, openRoute, startAt } from './phone.ts'
import { expect, test } from './shopTest.ts'
import { signIn } from './signIn.ts'

const getRadio = (page: Page, name: string) => page.getByRole('radio', { name }).filter({ visible: true })
const getPanel = (page: Page) => page.getByTestId('testIDStaffPanel')

test('staff go from shop to shop, and none hears of another', async ({ page, shop, runningShop }) => {
  const shops = ['test1', 'volny'].map(runningShop.environment)
  for (const { reset } of shops) await reset()
  await fillCart(await signIn(page, shop, 'petr'))
  await page.goto('/')
  const basket = page.getByTestId('testIDItemInBasket').filter({ visible: true })
  const openBasket = () => openRoute(page, 'RootBasket')
  await openBasket()
  await expect(basket).toHaveCount(1)

  await getPanel(page).click()
  await getRadio(page, 'Testovací prostředí 1').click()
  await expect(getRadio(page, 'Testovací prostředí 1')).toBeChecked()
  await expect(getPanel(page)).toContainText('TEST1')
  await openBasket()
  await expect(getButton(page, 'Začněte nakupovat')).toBeVisible()
  await expect(basket).toHaveCount(0)
  const paths = (await runningShop.environment('test1').getRequests()).map(({ path }) => path)
  expect(paths.filter((path) => path === 'products/homepage')).toHaveLength(1)

  // A debugging server that does not answer can be left at once.
  await getPanel(page).click()
  for (const address of ['', 'http://localhost:9/mobileapi2/', `${runningShop.url}/volny/mobileapi2/`]) {
    await getRadio(page, 'Debugovací prostředí').click()
    await page.getByRole('dialog').getByLabel('Server url').fill(address)
    await page.getByRole('dialog').getByRole('button', { name: 'Uložit' }).click()
    await expect(getRadio(page, 'Debugovací prostředí')).toBeChecked()
  }
  await expect(getPanel(page)).toContainText('DEBUG')
  await page.goBack()
  await expect(page.getByTestId('testIDVersionNumber')).toBeVisible()
  await page.goForward()

  await page.reload()
  await expect(getPanel(page)).toContainText('DEBUG')
  for (const { getRequests } of [shop, ...shops]) {
    const requests = await getRequests()
    expect(requests.length).toBeGreaterThan(0)
    expect(requests.filter(({ session }) => session === 'foreign')).toEqual([])
  }
})

test('staff present another version to the shop, and find a product by its kind', async ({ page, shop }) => {
  await signIn(page, shop, 'petr')
  await startAt(page, 'About')
  // Tapped by a script, because the three taps must come within half a second.
  await page.getByTestId('testIDVersionNumber').evaluate((line: HTMLElement) => {
    for (let tap = 0; tap < 3; tap++) line.click()
  })
  await getButton(page, 'Změna verze').click()
  const version = page.getByRole('textbox', { name: 'Volitelná verze' })
  await version.fill('verze č. 2')
  await getButton(page, 'Uložit').click()
  await expectToast(page, 'Verze smí')
  await version.fill('9.9')
  await version.press('Enter')
  await expect(page.getByText('Volitelná verze: "9.9"')).toBeVisible()
  await expect(getPanel(page)).toContainText('/ 9.9')

  await shop.forgetRequests()
  await page.goBack()
  await getButton(page, 'Test cases').click()
  await getButton(page, 'Akční cena').click()
  await getButton(page, /GB|mAh|W/)
    .first()
    .click()
  await expect(getButton(page, 'Přidat do košíku')).toBeVisible()
  const requests = await shop.getRequests()
  expect(requests.map(({ headers, status }) => `${headers['x-mobile-version']} ${status}`)).toContain('9.9 200')
  expect(requests.filter(({ status }) => status === 401)).toEqual([])
})
