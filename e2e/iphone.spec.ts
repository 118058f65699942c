import type { Page } from '@playwright/test'
import { findProduct } from '../shop-server/testShop.ts'
import { getButton, getField } from './find.ts'
import { openRoute, playInsets } from './phone.ts'
import { expect, test } from './shopTest.ts'
import { comeAsGuest, signIn } from './signIn.ts'

/** What no control may use above and below on an iPhone. */
const [TOP, BOTTOM] = [59, 34]
const HEADER = 70

const getSpan = async (page: Page, testId: string) => {
  const box = await page.getByTestId(testId).filter({ visible: true }).first().boundingBox()
  return box && { top: box.y, bottom: box.y + box.height }
}

test('pages reach from the header to the tabs, and nothing to press lies under the notch or at the lower edge', async ({
  page,
  shop,
}) => {
  const guest = await comeAsGuest(page, shop)
  const { id, name, thumbUrl, normalPrice } = await findProduct(guest)
  const { data: articles } = await guest.send('GET 1.0/articles/plim')
  await page.goto('/?phone=ios')
  await expect(page.getByTestId('testIDHomePageSectionList')).toBeVisible()
  // The bars come only now, as when the application leaves a split screen.
  await playInsets(page, { top: TOP, bottom: BOTTOM })
  const height = page.viewportSize()?.height ?? 0
  const tab = page.getByRole('tab', { name: 'Domů' })
  await expect(tab).toBeVisible()
  const tabBox = await tab.boundingBox()
  expect((tabBox?.y ?? 0) + (tabBox?.height ?? 0)).toBeLessThanOrEqual(height - BOTTOM)

  await expect.poll(() => getSpan(page, 'testIDHomePageSectionList')).toMatchObject({ top: TOP + HEADER })
  const list = await getSpan(page, 'testIDHomePageSectionList')
  expect((tabBox?.y ?? 0) - (list?.bottom ?? 0)).toBeLessThan(3)
  const basket = await page.getByTestId('testIDBasketIcon').filter({ visible: true }).boundingBox()
  expect(basket?.y).toBeGreaterThan(TOP)

  await openRoute(page, 'RootProductDetail', { item: { id } })
  const add = page.getByTestId('testIDToBasketButton')
  await expect(add).toBeVisible()
  const button = await getSpan(page, 'testIDToBasketButton')
  expect(button?.bottom).toBeLessThan(height - BOTTOM)
  const details = await getSpan(page, 'testIDProductDetailScrollView')
  expect(details?.top).toBe(TOP + HEADER)
  expect(details?.bottom).toBeGreaterThan((button?.top ?? 0) - 20)

  await openRoute(page, 'RootDiscussions', { id, name, thumbUrl, price: normalPrice, discussionRestriction: 'ALLOW' })
  const ask = () => getSpan(page, 'testIDcreateDiscussionInProductDiscussion')
  await expect.poll(async () => (await ask())?.bottom).toBeLessThanOrEqual(height - BOTTOM)

  await openRoute(page, 'ArticleDetailWithId', { id: articles.items[0]?.id ?? '' })
  const bar = page.getByTestId('testIDHeaderGoBackButton').filter({ visible: true }).locator('..')
  const barHeight = (await bar.boundingBox())?.height ?? 0
  await expect(async () => {
    // The white page has just come under the white arrow.
    await page.getByTestId('testIDArticle').evaluate(
      (article, top) => {
        article.scrollTop = top
      },
      height / 2 - barHeight + 5,
    )
    await expect(bar).toHaveCSS('background-color', 'rgb(169, 14, 21)', { timeout: 500 })
  }).toPass()
})

test('a toast leaves the status bar and the pressed button in sight', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  const { data: addresses } = await phone.send('GET 1.0/user/deliveryAddresses')
  await playInsets(page, { top: TOP, bottom: BOTTOM })
  await page.goto('/?phone=ios')
  await openRoute(page, 'UpdateDeliveryAddress', { address: addresses.items[0] })
  await getField(page, 'Obec *').fill('Žilina')
  await shop.tellAnswer({ method: 'PATCH', path: 'user/deliveryAddresses', status: 500 })
  const save = getButton(page, 'Uložit změny')
  await save.click()
  const [toast, button] = await Promise.all([page.getByTestId('toast').boundingBox(), save.boundingBox()])
  expect(toast?.y).toBeGreaterThanOrEqual(TOP)
  expect((toast?.y ?? 0) + (toast?.height ?? 0)).toBeLessThan(button?.y ?? 0)
})
