import type { Page } from '@playwright/test'
import { findGoods, type Phone } from '../../shop-server/testShop.ts'
import { getButton } from '../find.ts'
import { expect, test } from '../shopTest.ts'
import { signIn } from '../signIn.ts'

const getRow = (page: Page, name: string) => page.getByTestId('testIDItemInBasket').filter({ hasText: name })
const getTotal = (page: Page) => page.getByTestId('testIDBasketTotal')

const readCart = async (phone: Phone) => (await phone.send('GET 1.2/cart')).data

const readTotal = async (phone: Phone) => {
  const { priceInMoney, priceInPoints } = (await readCart(phone)).summaryPriceIncludingDiscount
  const crowns = Math.round(priceInMoney.priceInclVat).toLocaleString('cs-CZ')
  return `Celkem${crowns} Kč${priceInPoints ? ` + ${priceInPoints} b` : ''}`.replace(/\s/g, ' ')
}

/** The customer reads what the shop charges. */
const expectChargedTotal = async (page: Page, phone: Phone) =>
  expect
    .poll(async () => (await getTotal(page).innerText()).replace(/\n/g, '').replace(/\s/g, ' '))
    .toBe(await readTotal(phone))

const openBasket = async (page: Page) => {
  await page.goto('/')
  await getButton(page, /^Košík/).click()
  await expect(page.getByRole('heading', { name: 'Košík' })).toBeVisible()
}

test('quick presses reach the shop although the page is left at once, and another device loses nothing', async ({
  page,
  shop,
}) => {
  const phone = await signIn(page, shop, 'jana')
  const [lamp, mouse] = await findGoods(phone, 'prislusenstvi')
  if (!lamp || !mouse) throw new Error('There are no goods')
  await phone.send('POST 1.0/cart', { body: [{ productId: lamp.id, count: 1 }] })
  await openBasket(page)
  const plus = getRow(page, lamp.name).getByRole('button', { name: 'Přidat kus' })
  await phone.send('POST 1.0/cart', { body: [{ productId: mouse.id, count: 2 }] })

  await plus.click({ clickCount: 3, delay: 20 })
  await expect(getRow(page, lamp.name).getByTestId('testIDProductCount')).toHaveText('4')
  await page.goBack()
  const getCounts = async () => (await readCart(phone)).items?.map(({ count }) => count)
  await expect.poll(getCounts).toEqual([4, 2])

  await getButton(page, /^Košík/).click()
  await expect(getRow(page, mouse.name)).toBeVisible()
  await expectChargedTotal(page, phone)
})

test('a customer adds a service and a voucher, prefers points and empties the basket', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  const product = (await findGoods(phone, 'prislusenstvi')).find(
    ({ normalPrice, priceInfo }) => normalPrice > 1500 && priceInfo.priceWithPoints?.priceInPoints,
  )
  await phone.send('POST 1.0/cart', { body: [{ productId: product?.id ?? '', count: 1 }] })
  await openBasket(page)

  await page.getByTestId('testIDBasketItemSellingOption').click()
  await page
    .getByRole('radio', { name: /^1 rok/ })
    .first()
    .click()
  await getButton(page, 'Potvrdit').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page.getByText(/^Prodloužená záruka 1 rok$/)).toBeVisible()
  await expectChargedTotal(page, phone)

  await page.getByText('Chci využít dárkový nebo slevový poukaz').click()
  const code = page.getByRole('textbox', { name: 'Kód' })
  await code.fill('NEPLATNÝ')
  await getButton(page, 'Přidat').click()
  await expect(page.getByText('Chybný nebo neaktivní kód.')).toBeVisible()
  await expect(code).toHaveValue('NEPLATNÝ')
  await code.fill('RYX200')
  await getButton(page, 'Přidat').click()
  await expect(page.getByText('Celkem ušetříte')).toBeVisible()
  await expectChargedTotal(page, phone)

  // The shop takes either a voucher or points.
  await getButton(page, /^Odebrat poukaz/).click()
  await expect(page.getByText('Celkem ušetříte')).toBeHidden()
  await page.getByText(/^Chci výhodnější cenu/).click()
  await expect(page.getByText('Bodový zůstatek')).toBeVisible()
  await expectChargedTotal(page, phone)
  await page.getByText('Chci využít dárkový nebo slevový poukaz').click()
  await code.fill('RYX200')
  await getButton(page, 'Přidat').click()
  await expect(page.getByText('Nelze snížit cenu za body a zároveň aplikovat slevový kód.')).toBeVisible()
  await page.goBack()

  await getButton(page, /^Odebrat z košíku/).click()
  await getButton(page, 'Začněte nakupovat').click()
  await expect(page.getByRole('tab', { name: 'Domů' })).toBeVisible()
})
