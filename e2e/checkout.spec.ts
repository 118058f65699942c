import type { Page, Route } from '@playwright/test'
import { findGoods, type Phone } from '../shop-server/testShop.ts'
import { expect, test } from './shopTest.ts'
import { comeAsGuest, signIn } from './signIn.ts'

const CHECKOUT = 'Objednávka'
const THANKS = 'Děkujeme za vaši objednávku'

const getTitle = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })
const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true })
const getFinish = (page: Page) => page.getByTestId('testIDFinishOrder')
const open = (page: Page, name: string) => page.evaluate((route) => window.ryxPhone.open(route), name)

const fillBasket = async (phone: Phone, count = 1) => {
  const [product] = await findGoods(phone)
  await phone.send('POST 1.0/cart', { body: [{ productId: product?.id ?? '', count }] })
  return product
}

const choose = async (page: Page, row: string | RegExp, option: string | RegExp) => {
  await getButton(page, row).click()
  await page.getByRole('radio', { name: option }).click()
}

const openFilledCheckout = async (page: Page, payment: RegExp = /Dobírkou/) => {
  await page.goto('/')
  await open(page, 'RootBasketPayAndPlace')
  await choose(page, 'Vyberte typ dopravy', /^PPL/)
  await choose(page, 'Vyberte typ platby', payment)
}

const readOrders = async (phone: Phone) => (await phone.send('GET 1.1/user/orders')).data.items

test.beforeEach(({ page }) => {
  page.on('pageerror', (error) => {
    throw error
  })
})

test('a reload keeps what was chosen, and two quick presses send one order of the price that was shown', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  await fillBasket(phone, 2)
  await openFilledCheckout(page)
  await page.reload()
  await open(page, 'RootBasketPayAndPlace')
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

const LOST: Record<string, (route: Route) => Promise<void>> = {
  'the connection breaks': (route) => route.abort(),
  'the answer is nonsense': (route) => route.fulfill({ status: 200, body: '<html>' }),
  'the server breaks down behind it': (route) => route.fulfill({ status: 502, body: '' }),
}
for (const [when, answer] of Object.entries(LOST)) {
  test(`an order is not sent twice when ${when}`, async ({ page, shop }) => {
    const phone = await signIn(page, shop, 'jana')
    await fillBasket(phone)
    await openFilledCheckout(page)
    await page.route('**/order/send', async (route) => {
      await route.fetch()
      await answer(route)
    })
    await getFinish(page).click()

    await expect(page.getByRole('alertdialog', { name: 'Vaši objednávku máme' })).toBeVisible()
    await expect(getFinish(page)).toHaveCount(0)
    expect(await readOrders(phone)).toHaveLength(1)
  })
}

test('the application that was ended while it waited for the answer tells at its next start that the order exists', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  await fillBasket(phone)
  await openFilledCheckout(page)
  const sent = new Promise<void>((resolve) => {
    void page.route('**/order/send', async (route) => {
      await route.fetch()
      resolve()
    })
  })
  await getFinish(page).click()
  await sent
  await page.reload()

  const dialog = page.getByRole('alertdialog', { name: 'Vaši objednávku máme' })
  await expect(dialog).toBeVisible()
  await dialog.getByRole('button', { name: 'Zavřít' }).click()
  await page.reload()
  await expect(page.getByRole('tab', { name: 'Domů' })).toBeVisible()
  await expect(dialog).toHaveCount(0)
})

test('a refused order keeps everything, and a basket that another device has changed is shown before it is ordered', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  const product = await fillBasket(phone)
  await openFilledCheckout(page)
  await shop.tellAnswer({ path: 'order/send', status: 409, body: { code: 1026 } })
  await getFinish(page).click()
  await expect(page.getByText('Kombinace dopravy a platby není možná.')).toBeVisible()

  await phone.send('POST 1.0/cart', { body: [{ productId: product?.id ?? '', count: 3 }] })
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
  await fillBasket(await signIn(page, shop, 'jana'))
  await shop.tellAnswer({ path: 'order/deliverytypes', status: 500, times: 2 })
  await page.goto('/')
  await open(page, 'RootBasketPayAndPlace')
  await getButton(page, 'Vyberte typ dopravy').click()
  await expect(page.getByText('Nepodařilo se aktualizovat data o dostupných dopravách')).toBeVisible()
  await choose(page, 'Vyberte typ dopravy', /^PPL/)
  await choose(page, 'Vyberte typ platby', /Dobírkou/)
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
  await fillBasket(phone)
  await openFilledCheckout(page)
  await shop.tellAnswer({ path: 'order/send', delay: 1500 })
  await getFinish(page).click()
  await page.goBack()
  await expect(getTitle(page, CHECKOUT)).toHaveCount(0)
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
  await page.goto('/')
  await open(page, 'RootBasketPayAndPlace')
  await choose(page, 'Vyberte typ dopravy', /^Osobní odběr/)
  await page.getByRole('textbox').filter({ visible: true }).fill('Brno')
  await getButton(page, /^Brno - Slatina/).click()
  await getButton(page, /Zásilkovna Brno - Slatina/).click()
  await getButton(page, 'Vyzvednout zde').click()
  await expect(getButton(page, 'Zásilkovna Brno - Slatina')).toBeVisible()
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
  await page.goto('/')
  await open(page, 'RootBasket')
  await getButton(page, 'Pokračovat').click()
  await choose(page, 'Vyberte typ dopravy', /Na poštu/)
  await page.getByRole('textbox').filter({ visible: true }).fill('Jihlava')
  await page.getByRole('radio', { name: 'Jihlava 2' }).click()
  await choose(page, 'Vyberte typ platby', /Dobírkou/)

  await getButton(page, 'Pokračovat bez registrace').click()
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
