import type { Page } from '@playwright/test'
import type { ShopDoors } from '../../shop-server/connectDoors.ts'
import { fillCart } from '../../shop-server/testShop.ts'
import { getButton, getTitle } from '../find.ts'
import { openRoute, startAt } from '../phone.ts'
import { expect, test } from '../shopTest.ts'
import { signIn } from '../signIn.ts'

const BRNO = { latitude: 49.1951, longitude: 16.6068 }

const points = (page: Page) => page.getByTestId('testIDPickupPoint').filter({ visible: true })
const press = (page: Page, name: string | RegExp) => getButton(page, name).click()
const pill = (page: Page, name: string) => page.getByRole('checkbox', { name })
const openFromCheckout = async (page: Page, shop: ShopDoors) => {
  await fillCart(await signIn(page, shop, 'jana'))
  await startAt(page, 'RootBasketPayAndPlace')
  await expect(getTitle(page, 'Objednávka')).toBeVisible()
  await openRoute(page, 'RootPickupPointsList')
  await expect(points(page).first()).toBeVisible()
}

test('a partner point is found by search and filter, chosen, and stays chosen after another look at the list', async ({
  page,
  shop,
}) => {
  await openFromCheckout(page, shop)
  await page.getByRole('textbox', { name: 'Vyhledat' }).click()
  await expect(points(page)).toHaveCount(0)
  await press(page, 'Ukončit hledání')
  await expect(points(page).first()).toBeVisible()
  await page.getByRole('textbox', { name: 'Vyhledat' }).click()
  await page.keyboard.type('Brno', { delay: 30 })
  await press(page, /^Brno - Slatina/)
  await expect(points(page).first()).toContainText('Brno')
  await pill(page, 'ZÁSILKOVNA').click()
  await expect(pill(page, 'ZÁSILKOVNA')).toBeChecked()
  await expect(points(page).first()).toHaveText(/^Zásilkovna Brno/)
  await expect(points(page).filter({ hasText: 'Uloženka' })).toHaveCount(0)

  await points(page).first().click()
  await press(page, 'Vyzvednout zde')
  await expect(getTitle(page, 'Objednávka')).toBeVisible()
  const chosen = page.getByText(/^Zásilkovna Brno/).filter({ visible: true })
  await expect(chosen).toBeVisible()

  // The list now lies around Prague, where the chosen point is on no page.
  await openRoute(page, 'RootPickupPointsList')
  await expect(points(page).first()).toHaveText(/^Zásilkovna Praha/)
  // An earlier search is offered, and one press repeats it.
  await page.getByRole('textbox', { name: 'Vyhledat' }).click()
  await press(page, 'Brno')
  await expect(page.getByRole('textbox', { name: 'Vyhledat' })).toHaveValue('Brno')
  await expect(page.getByRole('button', { name: /^Brno - Slatina/ })).toBeVisible()
  await press(page, 'Zpět')
  await expect(chosen).toBeVisible()
  await press(page, 'Zpět')
  await expect(getTitle(page, 'Osobní odběr')).toHaveCount(0)
})

test('the map follows the device, and a point far from the list can be chosen on it', async ({
  page,
  context,
  shop,
}) => {
  await openFromCheckout(page, shop)
  await press(page, 'Mapa')
  const markers = page.locator('[data-testid^=marker-]')
  await expect(markers.first()).toBeVisible()

  await context.grantPermissions(['geolocation'])
  await context.setGeolocation(BRNO)
  await press(page, 'Najít moji polohu')
  await expect(page.getByText('Brno', { exact: true })).toBeInViewport()
  await markers.first().click()
  await press(page, 'Vyzvednout zde')
  await expect(getTitle(page, 'Objednávka')).toBeVisible()
  await expect(page.getByText(/Brno - /).filter({ visible: true })).toBeVisible()
})

test('without a position the list lies around Prague; a store tells its hours, and can be chosen for the next order', async ({
  page,
}) => {
  await page.goto('/')
  await page.evaluate(() => window.ryxPhone.choose('geolocation.getPosition', { kind: 'cancelled' }))
  await openRoute(page, 'RootOffice')
  await expect(points(page).first()).toContainText('Praha')
  await pill(page, 'RYX').click()
  await expect(points(page).first()).toHaveText(/^Praha/)
  await points(page).first().click()
  await expect(page.getByText('Po - Pá')).toBeVisible()
  await expect(page.getByText('09:00 - 19:00')).toBeVisible()
  await press(page, /^Navigovat/)
  await expect
    .poll(() => page.evaluate(() => window.ryxPhone.calls('links.openURL')))
    .toMatchObject([{ details: /^geo:/ }])

  // There is nothing to order yet.
  await press(page, 'Vyzvednout zde')
  await expect(page.getByText('Místo vyzvednutí jsme uložili pro vaši příští objednávku.')).toBeVisible()
  await expect(points(page).first()).toBeVisible()
})

test('places that cannot be read can be asked for again', async ({ page, shop }) => {
  await openFromCheckout(page, shop)
  // The opened list reads itself once more, around the device.
  const reading = { path: 'order/pickuppoints', body: { coordinates: expect.anything() }, status: 200 }
  await expect.poll(shop.getRequests).toContainEqual(expect.objectContaining(reading))
  await shop.tellAnswer({ path: 'order/pickuppoints', status: 500 })
  await pill(page, 'ZÁSILKOVNA').click()
  await expect(page.getByText('Nepodařilo se získat pobočky pro osobní odběr')).toBeVisible()
  await expect(pill(page, 'ZÁSILKOVNA')).not.toBeChecked()
  await expect(points(page).first()).toBeVisible()

  await shop.tellAnswer({ path: 'order/pickuppoints', status: 500 })
  await page.getByRole('textbox', { name: 'Vyhledat' }).fill('Brno')
  await press(page, /^Brno - Slatina/)
  await press(page, 'Opakovat')
  await expect(points(page).first()).toContainText('Brno')

  await shop.tellAnswer({ path: 'shops/coordinates', status: 500 })
  await press(page, 'Mapa')
  await press(page, 'Opakovat')
  await expect(page.locator('[data-testid^=marker-]').first()).toBeVisible()
})

test('a list of places keeps its position when it gets shorter behind another page', async ({ page, shop }) => {
  await fillCart(await signIn(page, shop, 'jana'))
  await startAt(page, 'RootOffice')
  await pill(page, 'ZÁSILKOVNA').click()
  await expect(points(page).first()).toHaveText(/^Zásilkovna/)
  const list = page.getByTestId('testIDPickupPointsList')
  await expect(async () => {
    await list.evaluate((view) => view.scrollBy(0, 1200 - view.scrollTop))
    const secondPage = { path: 'order/pickuppoints', query: expect.stringContaining('page=2') }
    expect(await shop.getRequests()).toContainEqual(expect.objectContaining(secondPage))
  }).toPass()
  // The place in the middle is one of the first page. Choosing another would scroll the list to it.
  await expect(async () => {
    await list.click()
    await expect(getTitle(page, 'Detail pobočky')).toBeVisible({ timeout: 2000 })
  }).toPass()
  // The checkout reads the first page anew.
  const firstPage = page.waitForResponse(/pickuppoints\?page=1/)
  await press(page, 'Vyzvednout zde')
  await firstPage
  await page.goBack()
  await expect(getTitle(page, 'Detail pobočky')).toBeVisible()
  await page.goBack()
  await expect(points(page).first()).toBeVisible()
  await expect.poll(() => list.evaluate((view) => view.scrollTop)).toBe(1200)
})
