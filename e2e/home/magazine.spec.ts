import type { Page } from '@playwright/test'
import { connectPhone } from '../../shop-server/connectPhone.ts'
import { getButton, getLink, getTitle } from '../find.ts'
import { expect, test } from '../shopTest.ts'

const getMore = (page: Page) => getButton(page, 'Chci další články')

test('from the magazine to an article, its tag and its product, and back', async ({ page, shop }) => {
  const phone = connectPhone(shop.apiUrl)
  const { data } = await phone.send('GET 1.0/articles/plim')
  const params = { articleId: data.items[0]?.id ?? '' }
  const { data: article } = await phone.send('GET 1.0/articles/:articleId', { params })
  const product = article.relProducts?.[0]
  const tag = article.keywords[1] ?? ''

  await page.goto('/')
  await page.getByRole('tab', { name: 'Magazín' }).click()
  await getLink(page, article.title).click()
  await expect(getTitle(page, article.title)).toBeVisible()

  await getLink(page, tag).click()
  await expect(getTitle(page, 'Tagy')).toBeVisible()
  // An article names its tags under the same title, but has no list.
  const tagged = page.getByTestId('testIDArticleList').filter({ visible: true })
  await tagged.getByRole('link').filter({ hasNotText: article.title }).first().dblclick()
  await expect(tagged).toHaveCount(0)
  await page.goBack()
  await expect(tagged).toBeVisible()
  await page.goBack()
  await expect(getTitle(page, article.title)).toBeVisible()

  await page
    .getByText(product?.name ?? '')
    .filter({ visible: true })
    .click()
  await expect(getTitle(page, product?.name ?? '')).toBeVisible()
  await getButton(page, 'Zpět').click()
  await expect(getTitle(page, article.title)).toBeVisible()
  await getButton(page, 'Zpět').click()
  await expect(getLink(page, 'Nákupní rádce')).toBeVisible()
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
  await expect(getLink(page, data.items.at(-1)?.title ?? '')).toBeVisible()
})

test('an article that does not come leaves the way back and can be asked for again', async ({ page, shop }) => {
  const { data } = await connectPhone(shop.apiUrl).send('GET 1.0/articles/plim')
  const [article] = data.items
  await page.goto('/PlimMag')
  await shop.tellAnswer({ path: `articles/${article?.id}`, status: 500 })
  await getLink(page, article?.title ?? '').click()
  await getButton(page, 'Opakovat').click()
  await expect(getTitle(page, article?.title ?? '')).toBeVisible()
  await getButton(page, 'Zpět').click()
  await expect(getLink(page, 'Nákupní rádce')).toBeVisible()
})
