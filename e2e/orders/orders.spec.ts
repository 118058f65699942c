import type { Page, Route } from '@playwright/test'
import { fillCart, orderCart, type Phone } from '../../shop-server/testShop.ts'
import { getButton, getTitle } from '../find.ts'
import { openRoute, startAt } from '../phone.ts'
import { expect, test } from '../shopTest.ts'
import { signIn } from '../signIn.ts'

const MINUTE = 60_000

const getNumbers = (page: Page) => page.getByTestId('testIDOrdersPageOrderNumber').filter({ visible: true })

const readOrders = async (phone: Phone) => (await phone.send('GET 1.1/user/orders')).data.items

const openFirst = async (page: Page, phone: Phone, icon: string) => {
  const found = (await readOrders(phone)).find(({ parcelTracking }) => parcelTracking?.icon === icon)
  await openRoute(page, 'OrderDetail', { order: { id: found?.orderId } })
  await expect(page.getByTestId('testIDOrderDetailOrderNumber')).toHaveText(found?.orderNumber ?? '')
  return found
}

/** Lets the pages read again, which they do every 15 seconds. The clock of the shop goes on by itself. */
const passPeriod = (page: Page) => page.clock.runFor(16_000)

test('a new order leads the list, is paid at the gateway and brought to the counter', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  await fillCart(phone)
  const { orderNumber } = (await orderCart(phone)).order
  const { length } = await readOrders(phone)
  await page.clock.install()
  await startAt(page, 'UserRyx')
  await page.getByRole('button', { name: `Objednávky 13/${length}` }).click()
  await expect(page.getByText(`${length} objednávek`)).toBeVisible()
  await expect(getNumbers(page).first()).toHaveText(orderNumber)
  await getNumbers(page).first().click()
  await expect(page.getByText('Platební kartou - nezaplaceno')).toBeVisible()

  // The half hour of waiting for the bank begins with the payment, not with the first look at the order.
  await page.clock.fastForward(40 * MINUTE)
  await getButton(page, 'Zaplatit objednávku').dblclick()
  const browser = page.getByTestId('inAppBrowser')
  await browser.locator('iframe').contentFrame().getByRole('button', { name: 'Převést z účtu' }).click()
  await expect(browser.locator('iframe').contentFrame().getByText('Zaplaceno')).toBeVisible()
  await getButton(page, 'Zavřít').click()
  await expect(page.getByText('Platební kartou - čekáme na připsání platby')).toBeVisible()
  await expect(getButton(page, 'Zaplatit objednávku')).toHaveCount(0)
  await page.goBack()
  await getNumbers(page).first().click()

  await shop.setClockOffset(5 * MINUTE)
  await passPeriod(page)
  await expect(page.getByText('Platební kartou - zaplaceno')).toBeVisible()
  await getButton(page, 'Vyzvednout objednávku').click()
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('button', { name: 'Vyzvednout objednávku' }).dblclick()
  await expect(page.getByText('Zrychlený výdej se připravuje.')).toBeVisible()
  await expect(dialog).toHaveCount(0)
  await passPeriod(page)
  await expect(page.getByText('Objednávku právě připravujeme')).toBeVisible()
  expect((await shop.getRequests()).filter(({ path }) => path === 'order/contactless-pickup')).toHaveLength(1)

  await shop.setClockOffset(10 * MINUTE)
  await getButton(page, 'Zpět').click()
  await expect(page.getByText('Převezměte si svoji objednávku')).toBeVisible()
})

test('whoever cancels an order that the carrier has already got is told not to take it, even if the answer was lost', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  await page.clock.install()
  await page.goto('/')
  await openFirst(page, phone, 'SHIPPED')
  await getButton(page, 'Stornovat objednávku').click()
  await page.getByRole('radio', { name: 'Vysoká cena' }).click()
  await passPeriod(page)
  await expect(page.getByRole('radio', { name: 'Vysoká cena' })).toBeChecked()

  const loseAnswer = async (route: Route) => {
    await route.fetch()
    await route.abort()
  }
  await page.route('**/order/cancel', loseAnswer, { times: 1 })
  await getButton(page, 'Zrušit objednávku').dblclick()
  await expect(page.getByText('nepřebírejte.')).toBeVisible()
  await passPeriod(page)
  await expect(page.getByText('nepřebírejte.')).toBeVisible()
  await getButton(page, 'Rozumím').click()
  await expect(getButton(page, 'Stornovat objednávku')).toHaveCount(0)
  const sent = (await shop.getRequests()).filter(({ path }) => path === 'order/cancel')
  expect(sent.map(({ body }) => body)).toMatchObject([{ reason: 'HIGH_PRICE' }])

  await openFirst(page, phone, 'PREPARATION')
  await shop.tellAnswer({ path: 'order/cancel', status: 409, body: { code: 1012 } })
  await getButton(page, 'Stornovat objednávku').click()
  await getButton(page, 'Zrušit objednávku').click()
  await expect(page.getByText('Chyba při zrušení objednávky.')).toBeVisible()
  await expect(getButton(page, 'Zrušit objednávku')).toBeVisible()
})

test('an edited order has the new count and note, and keeps what was not touched', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  await page.goto('/')
  const before = await openFirst(page, phone, 'NEW')
  // A change that the customer gave up must not be sent with a later one.
  await getButton(page, 'Editovat objednávku').click()
  await getButton(page, /^Odebrat z košíku/)
    .first()
    .click()
  await page.getByRole('tab', { name: 'Moje RYX' }).click()
  await expect(page.getByLabel('Poznámka')).toHaveCount(0)
  await openFirst(page, phone, 'NEW')

  await getButton(page, 'Editovat objednávku').click()
  await page.getByTestId('testIDPlusProductCount').first().click()
  await page.getByLabel('Poznámka').fill('Zvoňte dvakrát ')
  await shop.tellAnswer({ path: 'order', method: 'POST', status: 409, body: { code: 1012 } })
  await getButton(page, 'Uložit změny').click()
  await expect(page.getByText('Nepodařilo se provést změnu objednávky.')).toBeVisible()

  await getButton(page, 'Uložit změny').dblclick()
  await expect(page.getByText('Objednávka byla upravena.')).toBeVisible()
  await expect(getTitle(page, 'Detail objednávky')).toBeVisible()
  await expect(page.getByText('Poznámka: Zvoňte dvakrát')).toBeVisible()
  await expect(page.getByText('2 ks').first()).toBeVisible()
  const after = (await readOrders(phone)).find(({ orderId }) => orderId === before?.orderId)
  expect(after?.orderRows.map(({ quantity }) => quantity)).toEqual([2, 2, 2, 1])
})

test('filters, pages and failures of the list leave the way to the others open, and the next customer sees his own', async ({
  page,
  shop,
}) => {
  await signIn(page, shop, 'jana')
  await startAt(page, 'Orders')
  const first = (await getNumbers(page).first().textContent()) ?? ''
  await getButton(page, 'Stránka 2').click()
  await expect(getNumbers(page).first()).not.toHaveText(first)

  await shop.tellAnswer({ path: 'user/orders/cancelled', status: 500 })
  await page.getByTestId('testIDOrdersFilter').click()
  await page.getByRole('radio', { name: 'Zrušené' }).click()
  await page.getByTestId('testIDOrdersConfirmFilter').click()
  await getButton(page, 'Opakovat').click()
  await expect(page.getByText('2 objednávky')).toBeVisible()
  await expect(getNumbers(page)).toHaveCount(2)

  await page.getByTestId('testIDOrdersFilter').click()
  await page.getByRole('radio', { name: 'Aktivní' }).click()
  await getButton(page, 'Zavřít').click()
  await expect(page.getByTestId('testIDOrdersSelectedFilter')).toHaveText('Zrušené')

  await signIn(page, shop, 'novy')
  await startAt(page, 'Orders')
  await expect(page.getByText('Nemáte žádné objednávky')).toBeVisible()
  await getButton(page, 'Začněte nakupovat').click()
  await expect(page.getByTestId('testIDHomePageSectionList')).toBeVisible()
})

test('back leads from an order to the list, but to the home page where it was opened there', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  const waiting = (await readOrders(phone)).find(({ contactlessPickup }) => contactlessPickup === 'FOR_PICKUP')
  await phone.send('POST 1.0/order/contactless-pickup', { body: { pickupHash: waiting?.pickupHash ?? '' } })
  await page.goto('/')
  for (const goBack of [() => page.goBack(), () => getButton(page, 'Zpět').click()]) {
    await getButton(page, 'Detail objednávky').click()
    await expect(getTitle(page, 'Stav objednávky')).toBeVisible()
    await goBack()
    await expect(getButton(page, 'Detail objednávky')).toBeVisible()
  }

  await openRoute(page, 'UserRyx')
  await openRoute(page, 'OrderDetail', { order: { id: 'nobody/s' } })
  await expect(getButton(page, 'Opakovat')).toBeVisible()
  await page.goBack()
  await expect(getTitle(page, 'Moje objednávky')).toBeVisible()
})
