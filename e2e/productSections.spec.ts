import type { Page } from '@playwright/test'
import { connectPhone } from '../shop-server/connectPhone.ts'
import { findGoods } from '../shop-server/testShop.ts'
import { getButton, getTitle } from './find.ts'
import { expect, test } from './shopTest.ts'

const open = (page: Page, id = '') =>
  page.evaluate((target) => window.ryxPhone.open('RootProductDetail', { item: { id: target } }), id)

test('the photo that was last looked at closely stands on the page', async ({ page, shop }) => {
  const [product] = await findGoods(connectPhone(shop.apiUrl))
  await page.goto('/')
  await open(page, product?.id)
  await getButton(page, 'Zvětšit fotku 1').hover()
  await page.mouse.wheel(400, 0)
  await expect(page.getByText('2 / 5')).toBeVisible()

  await getButton(page, 'Zvětšit fotku 2').click()
  const swipe = async () => {
    await page.mouse.move(300, 400)
    await page.mouse.down()
    await page.mouse.move(50, 400, { steps: 10 })
    await page.mouse.up()
  }
  // The first picture stands there before it can be swiped.
  await expect(async () => {
    await swipe()
    await expect(page.getByText('3 / 5')).toBeAttached({ timeout: 500 })
  }).toPass()
  await getButton(page, 'Zavřít').click()
  await expect(getButton(page, 'Zavřít')).toHaveCount(0)
  await expect(page.getByText('3 / 5')).toBeVisible()
  await expect(getButton(page, 'Zvětšit fotku 3')).toBeInViewport({ ratio: 1 })
})

test('a product leads to its variants, its articles and its category', async ({ page, shop }) => {
  const phone = connectPhone(shop.apiUrl)
  const details = await Promise.all(
    (await findGoods(phone))
      .slice(0, 20)
      .map(({ id }) => phone.send('GET 1.2/products/:productId', { params: { productId: id } })),
  )
  const product = details
    .map(({ data }) => data.product)
    .find(({ articles, variantGroup2 }) => articles && variantGroup2)
  const variant = product?.variantGroup2?.products.find(
    ({ current, combinationAvailable }) => !current && combinationAvailable,
  )
  await page.goto('/')
  await open(page, product?.id)

  await getButton(page, /^Barva/).click()
  await page.getByRole('radio', { name: variant?.variantTitle }).click()
  await expect(getTitle(page, variant?.title)).toBeVisible()
  await getButton(page, 'Zpět').click()
  await expect(getTitle(page, product?.name)).toBeVisible()

  await getButton(page, product?.articles?.[0]?.title ?? '').click()
  await expect(getTitle(page, product?.name)).toHaveCount(0)
  await page.goBack()
  await expect(getTitle(page, product?.name)).toBeVisible()

  await page.getByRole('link', { name: 'Notebooky', exact: true }).click()
  await expect(page.getByRole('link', { name: 'Notebooky Varnik' })).toBeVisible()
})
