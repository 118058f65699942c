import type { Page } from '@playwright/test'
import { connectPhone } from '../shop-server/connectPhone.ts'
import { expect, test } from './shopTest.ts'

const visible = (page: Page, role: 'button' | 'link' | 'heading' | 'tab', name: string | RegExp) =>
  page.getByRole(role, { name }).filter({ visible: true })
const getMore = (page: Page) => visible(page, 'button', 'Chci další články')

test('from the magazine to an article, its tag and its product, and back', async ({ page, shop }) => {
  const phone = connectPhone(shop.apiUrl)
  const { data } = await phone.send('GET 1.0/articles/plim')
  const params = { articleId: data.items[0]?.id ?? '' }
  const { data: article } = await phone.send('GET 1.0/articles/:articleId', { params })
  const product = article.relProducts?.[0]

  await page.goto('/')
  await visible(page, 'tab', 'Magazín').click()
  await visible(page, 'link', article.title).click()
  await expect(visible(page, 'heading', article.title)).toBeVisible()

  await visible(page, 'link', article.keywords[1] ?? '').click()
  await expect(visible(page, 'heading', 'Tagy')).toBeVisible()
  await expect(visible(page, 'link', article.title)).toBeVisible()
  await page.goBack()

  await page
    .getByText(product?.name ?? '')
    .filter({ visible: true })
    .click()
  await expect(visible(page, 'heading', product?.name ?? '')).toBeVisible()
  await visible(page, 'button', 'Zpět').click()
  await expect(visible(page, 'heading', article.title)).toBeVisible()
  await visible(page, 'button', 'Zpět').click()
  await expect(visible(page, 'link', 'Nákupní rádce')).toBeVisible()
})

test('the list of articles goes on to its end', async ({ page, shop }) => {
  const { data } = await connectPhone(shop.apiUrl).send('GET 1.0/articles/plim')
  await page.goto('/PlimMag')
  for (let shown = 10; shown < data.pager.itemsTotal; shown += 10) {
    await expect(async () => {
      await page.mouse.move(200, 500)
      await page.mouse.wheel(0, 3000)
      await expect(getMore(page)).toBeInViewport({ timeout: 300 })
    }).toPass()
    await getMore(page).click()
  }
  await expect(getMore(page)).toHaveCount(0)
  await expect(visible(page, 'link', data.items.at(-1)?.title ?? '')).toBeVisible()
})

test('an article that does not come leaves the way back and can be asked for again', async ({ page, shop }) => {
  const { data } = await connectPhone(shop.apiUrl).send('GET 1.0/articles/plim')
  const [article] = data.items
  await page.goto('/PlimMag')
  await shop.tellAnswer({ path: `articles/${article?.id}`, status: 500 })
  await visible(page, 'link', article?.title ?? '').click()
  await visible(page, 'button', 'Opakovat').click()
  await expect(visible(page, 'heading', article?.title ?? '')).toBeVisible()
  await visible(page, 'button', 'Zpět').click()
  await expect(visible(page, 'link', 'Nákupní rádce')).toBeVisible()
})
