import { setTimeout as sleep } from 'node:timers/promises'
import type { Page } from '@playwright/test'
import { fillCart, findGoods, type Phone } from '../../shop-server/testShop.ts'
import { getButton, getTitle } from '../find.ts'
import { leaveWhile, openRoute, startAt } from '../phone.ts'
import { expect, test } from '../shopTest.ts'
import { comeAsGuest, signIn } from '../signIn.ts'

const THANKS = 'Děkujeme za vaši objednávku'
const HOUR = 3_600_000
const EXISTS = 'Vaši objednávku máme'

const getFinish = (page: Page) => page.getByTestId('testIDFinishOrder')

const choose = async (page: Page, row: string | RegExp, option: string | RegExp) => {
  await getButton(page, row).click()
  await page.getByRole('radio', { name: option }).click()
}

const openFilledCheckout = async (page: Page, payment: RegExp = /Dobírkou/) => {
  await startAt(page, 'RootBasketPayAndPlace')
  await choose(page, 'Vyberte typ dopravy', /^PPL/)
  await choose(page, 'Vyberte typ platby', payment)
}

/** The orders of this test. The sample ones are older. */
const readOrders = async (phone: Phone) =>
  (await phone.send('GET 1.1/user/orders')).data.items.filter(({ orderDate }) => Number(orderDate) > Date.now() - HOUR)

test('a reload keeps what was chosen, and two quick presses send one order of the price that was shown', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  await fillCart(phone, 2)
  await openFilledCheckout(page)
  await page.reload()
  await openRoute(page, 'RootBasketPayAndPlace')
  await expect(getButton(page, 'PPL')).toBeVisible()
  await expect(getButton(page, 'Dobírkou při převzetí')).toBeVisible()
  // The second tap must not close the dialog that the first one has opened.
  await getButton(page, 'PPL').dblclick()
  await page.getByRole('radio', { name: /^PPL/ }).click()
  const total = (await page.getByTestId('testIDOrderTotal').textContent()) ?? ''

  await getFinish(page).dblclick()
  await expect(page.getByText(THANKS)).toBeVisible()
  const orders = await readOrders(phone)
  expect(orders).toHaveLength(1)
  expect(total.replace(/\D/g, '')).toBe(String(Math.round(orders[0]?.price ?? 0)))
  await expect(page.getByText(total).last()).toBeVisible()
})

test('an order whose answer gets lost is told of and not sent twice', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  await fillCart(phone)
  await openFilledCheckout(page)
  await shop.tellAnswer({ path: 'order/send', isServed: true, status: 502 })
  await getFinish(page).click()

  await expect(page.getByRole('alertdialog', { name: EXISTS })).toBeVisible()
  await expect(getFinish(page)).toHaveCount(0)
  expect(await readOrders(phone)).toHaveLength(1)
})

test('the second press joins the first order, which is paid as it was sent', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  await fillCart(phone)
  await openFilledCheckout(page, /^Platební kartou/)
  // The connection breaks, while the shop takes its time.
  await shop.tellAnswer({ path: 'order/send', delay: 4000 })
  await page.route('**/order/send', (route) => {
    void route.fetch().catch(() => {})
    return sleep(500).then(() => route.abort())
  })
  await getFinish(page).click()
  await expect(page.getByText('Chyba připojení')).toBeVisible()
  await choose(page, 'Platební kartou', /Dobírkou/)
  await getFinish(page).click()

  await expect(page.getByText(/^Vaši první objednávku jsme přijali tak/)).toBeVisible({ timeout: 15_000 })
  await page.frameLocator('iframe').getByRole('button', { name: 'Zaplatit', exact: true }).click()
  await getButton(page, 'Zavřít').click()
  await expect(page.getByText(THANKS)).toBeVisible()
  expect(await readOrders(phone)).toMatchObject([{ payName: 'Platební kartou', paid: true }])
})

test('the application that was ended while it waited for the answer tells at its next start that the order exists', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  await fillCart(phone)
  await openFilledCheckout(page)
  await shop.tellAnswer({ path: 'order/send', isServed: true, delay: 60_000 })
  await getFinish(page).click()
  await expect.poll(async () => (await readOrders(phone)).length).toBe(1)
  await page.reload()
  const dialog = page.getByRole('alertdialog', { name: EXISTS })
  await dialog.getByRole('button', { name: 'Zavřít' }).click()
  // The dialog would come only after the orders have been read.
  await page.reload({ waitUntil: 'networkidle' })
  await expect(page.getByRole('tab', { name: 'Domů' })).toBeVisible()
  await expect(dialog).toHaveCount(0)
})

test('the application that was ended on the payment page goes on with the thanks, once', async ({ page, shop }) => {
  await fillCart(await signIn(page, shop, 'jana'))
  await openFilledCheckout(page, /^Platební kartou/)
  await getFinish(page).click()
  await expect(page.frameLocator('iframe').getByRole('button', { name: 'Zamítnout' })).toBeVisible()
  await page.reload()
  await expect(page.getByText(THANKS)).toBeVisible()
  await expect(page.getByText(/nezaplaceno/)).toBeVisible()
  await page.goto('/')
  await expect(page.getByRole('tab', { name: 'Domů' })).toBeVisible()
  await expect(page.getByText(THANKS)).toHaveCount(0)
})

test('fees that the shop has raised are shown before they are ordered', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  await fillCart(phone)
  await openFilledCheckout(page)
  await choose(page, 'PPL', /Na poštu/)
  await page.getByRole('textbox').filter({ visible: true }).fill('Jihlava')
  await page.getByRole('radio', { name: 'Jihlava 2' }).click()
  const total = page.getByTestId('testIDOrderTotal')
  const before = await total.textContent()
  await leaveWhile(page, () => shop.raiseFees(30))
  await expect(total).not.toHaveText(before ?? '')
  const onReturn = await total.textContent()
  await shop.raiseFees(30)
  await getFinish(page).click()
  await expect(page.getByText(/^Obsah nebo cena objednávky se mezitím změnily/)).toBeVisible()
  await expect(total).not.toHaveText(onReturn ?? '')

  const shown = ((await total.textContent()) ?? '').replace(/\D/g, '')
  await getFinish(page).click()
  await expect(page.getByText(THANKS)).toBeVisible()
  expect(String(Math.round((await readOrders(phone))[0]?.price ?? 0))).toBe(shown)
})

test('a busy shop that lists the goods in another order at each reading takes the order at the first press', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  const goods = (await findGoods(phone)).slice(0, 3)
  await phone.send('POST 1.0/cart', { body: goods.map(({ id }) => ({ productId: id, count: 1 })) })
  let turns = 0
  await page.route('**/1.2/cart', async (route) => {
    const response = await route.fetch()
    const { items, ...cart } = await response.json()
    turns += 1
    await route.fulfill({
      response,
      json: { ...cart, items: [...items.slice(turns % 3), ...items.slice(0, turns % 3)] },
    })
  })
  await openFilledCheckout(page)
  await shop.tellAnswer({ path: 'order/deliverytypes', status: 429 })
  await shop.tellAnswer({ path: 'order/deliverytypes/*', status: 500 })
  await getFinish(page).click()
  await expect(page.getByText(THANKS)).toBeVisible()
  expect(await readOrders(phone)).toHaveLength(1)
})

test('a reservation that the shop calls over can be renewed, whatever the clock of the phone says', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  const [offer] = (await phone.send('GET 1.0/timeLimitedOffers/banners')).data
  await phone.send('POST 1.0/cart', { body: [{ productId: offer?.limitedOfferItems[0]?.id ?? '', count: 1 }] })
  await openFilledCheckout(page)
  await expect(page.getByText(/^Rezervace končí za 1/)).toBeVisible()
  await shop.setClockOffset(16 * 60_000)
  await getFinish(page).click()
  await getButton(page, 'Obnovit rezervaci').click()
  await expect(page.getByText(/^Rezervace končí za/)).toBeVisible()
  await getFinish(page).click()
  await expect(page.getByText(THANKS)).toBeVisible()
})

test('a refused order keeps everything, and a basket that another device has changed is shown before it is ordered', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  const product = await fillCart(phone)
  await openFilledCheckout(page)
  await shop.tellAnswer({ path: 'order/send', status: 409, body: { code: 1026 } })
  await getFinish(page).click()
  await expect(page.getByText('Kombinace dopravy a platby není možná.')).toBeVisible()

  await phone.send('POST 1.0/cart', { body: [{ productId: product.id, count: 3 }] })
  await getFinish(page).click()
  await expect(page.getByText(/^Obsah nebo cena objednávky se mezitím změnily/)).toBeVisible()
  await expect(page.getByText('3×')).toBeVisible()
  expect(await readOrders(phone)).toHaveLength(0)

  await getFinish(page).click()
  await expect(page.getByText(THANKS)).toBeVisible()
  expect((await readOrders(phone))[0]?.orderRows[0]).toMatchObject({ quantity: 3 })
})

test('what could not be read is read at the next press, and a choice that is no longer offered is taken back', async ({
  page,
  shop,
}) => {
  await fillCart(await signIn(page, shop, 'jana'))
  await shop.tellAnswer({ path: 'order/deliverytypes', status: 500, times: 2 })
  await startAt(page, 'RootBasketPayAndPlace')
  await getButton(page, 'Vyberte typ dopravy').click()
  await expect(page.getByText('Nepodařilo se aktualizovat data o dostupných dopravách')).toBeVisible()
  await choose(page, 'Vyberte typ dopravy', /^PPL/)
  await choose(page, 'Vyberte typ platby', /^Online převodem/)
  await choose(page, 'PPL', /^Expresní kurýr/)
  await expect(page.getByText('Zvolená platba není u této dopravy dostupná.')).toBeVisible()
  await expect(getButton(page, 'Vyberte typ platby')).toBeVisible()

  await shop.tellAnswer({ path: 'order/deliverytypes', body: { subDeliveryGroups: [] } })
  await getButton(page, 'Doplňující údaje k objednávce').click()
  await page.goBack()
  await expect(page.getByText('Zvolená doprava už není dostupná.')).toBeVisible()
  await expect(getButton(page, 'Vyberte typ dopravy')).toBeVisible()
})

test('a customer who goes back while the order is sent still learns that it exists', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  await fillCart(phone)
  await openFilledCheckout(page)
  await shop.tellAnswer({ path: 'order/send', delay: 1500 })
  await getFinish(page).click()
  await expect(getButton(page, 'PPL')).toBeDisabled()
  await page.goBack()
  await expect(getTitle(page, 'Objednávka')).toHaveCount(0)
  await expect(page.getByText(THANKS)).toBeVisible()
})

test('a customer pays partly with points, picks a partner’s point by its town, and pays when the bank has accepted', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  const goods = await findGoods(phone)
  const { bonusPoints } = (await phone.send('GET 1.0/user/data')).data
  const isAffordable = ({ priceInPoints }: { priceInPoints: number | null }) =>
    !!priceInPoints && priceInPoints <= bonusPoints
  const { id: stockItemId = '' } =
    goods.find(({ priceInfo: { priceWithPoints } }) => priceWithPoints && isAffordable(priceWithPoints)) ?? {}
  await phone.send('POST 1.0/cart', { body: [{ productId: stockItemId, count: 1 }] })
  await phone.send('POST 1.0/cart/price-mode', { body: [{ stockItemId, reducedPrice: true }] })
  await startAt(page, 'RootBasketPayAndPlace')
  await choose(page, 'Vyberte typ dopravy', /^Osobní odběr/)
  await page.getByRole('textbox').filter({ visible: true }).fill('Brno')
  await getButton(page, /^Brno - Slatina/).click()
  await getButton(page, /Zásilkovna Brno - Slatina/).click()
  await getButton(page, 'Vyzvednout zde').click()
  await expect(getButton(page, 'Osobní odběr Zásilkovna Brno - Slatina')).toBeVisible()
  await choose(page, 'Vyberte typ platby', /^Platební kartou/)
  await expect(page.getByTestId('testIDOrderTotal')).toHaveText(/Kč \+ \d+\sb$/)
  await getFinish(page).click()

  const bank = page.frameLocator('iframe')
  await bank.getByRole('button', { name: 'Zamítnout' }).click()
  await expect(bank.getByText('Banka platbu zamítla.')).toBeVisible()
  await bank.getByRole('button', { name: 'Zaplatit' }).click()
  await expect(bank.getByText('Zaplaceno')).toBeVisible()
  await getButton(page, 'Zavřít').click()
  await expect(page.getByText(THANKS)).toBeVisible()

  const [order] = await readOrders(phone)
  expect(order).toMatchObject({ paid: true, transportName: 'Zásilkovna Brno - Slatina' })
  expect(order?.priceInPoints).toBeGreaterThan(0)
})

test('a guest orders two products with a voucher to a post office, with a note, and pays on delivery', async ({
  page,
  shop,
}) => {
  const phone = await comeAsGuest(page, shop)
  const products = (await findGoods(phone)).slice(0, 2)
  await phone.send('POST 1.0/cart', { body: products.map(({ id }) => ({ productId: id, count: 1 })) })
  await phone.send('POST 1.0/cart/discount', { body: { code: 'RYX200' } })
  await startAt(page, 'RootBasket')
  await getButton(page, 'Pokračovat').click()
  await choose(page, 'Vyberte typ dopravy', /Na poštu/)
  const search = page.getByRole('textbox').filter({ visible: true })
  await shop.tellAnswer({ path: 'order/postoffices', status: 500 })
  // The customer types as soon as the field is there, while the dialog before it is still closing.
  await search.pressSequentially('Brno', { delay: 100 })
  await expect(search).toHaveValue('Brno')
  await getButton(page, 'Opakovat').click()
  await expect(page.getByRole('radio', { name: /^Brno/ }).first()).toBeVisible()
  // Letters are typed on while an answer arrives.
  await search.fill('')
  await search.pressSequentially('Jihlava', { delay: 300 })
  await expect(search).toHaveValue('Jihlava')
  await page.getByRole('radio', { name: 'Jihlava 2' }).click()
  await choose(page, 'Vyberte typ platby', /Dobírkou/)

  const toAddress = getButton(page, 'Pokračovat bez registrace')
  // Any key makes the application return the focus to this button.
  await toAddress.press('Shift')
  await toAddress.click()
  const address = {
    'E-mail *': 'host@example.com',
    'Telefon *': '602 123 456',
    'Jméno *': 'Petr',
    'Příjmení *': 'Host',
    'Ulice a číslo popisné *': 'Dlouhá 1',
    'Obec *': 'Praha',
    'PSČ *': '110 00',
  }
  for (const [label, text] of Object.entries(address)) {
    await page.getByLabel(label).fill(text)
  }
  await getButton(page, 'Uložit adresu').click()
  await expect(getButton(page, 'Uložit adresu')).toHaveCount(0)
  await expect(getFinish(page)).not.toBeFocused()
  await getButton(page, 'Doplňující údaje k objednávce').click()
  await page.getByLabel('Poznámka').fill('Zvoňte dvakrát')
  await getButton(page, 'Přidat').click()
  await expect(page.getByText('Poznámka: Zvoňte dvakrát')).toBeVisible()
  await page.getByRole('checkbox', { name: /marketingových/ }).click()

  const total = (await page.getByTestId('testIDOrderTotal').textContent()) ?? ''
  await getFinish(page).click()
  await expect(page.getByText(THANKS)).toBeVisible()
  await expect(page.getByText(total).last()).toBeVisible()
  const sent = (await shop.getRequests()).filter(({ path }) => path === 'order/send')
  expect(sent.map(({ body }) => body)).toMatchObject([
    {
      firstName: 'Petr',
      lastName: 'Host',
      email: 'host@example.com',
      postOfficeId: '58602',
      note: 'Zvoňte dvakrát',
      marketingAgreement: true,
    },
  ])
})
