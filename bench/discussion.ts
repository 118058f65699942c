import type { Page } from '@playwright/test'
import { signIn } from '../e2e/signIn.ts'
import type { OpenPage } from '../scripts/browser.ts'
import type { RunningShop } from '../shop-server/startShop.ts'
import { byId, getMedianOf, measurePress, scrollThrough, slowDown, visible, withPage } from './measuring.ts'
import type { Add } from './run.ts'

const RUNS = 5
const REPLIES = 400
const LIST = byId('testIDDiscussionThread')

/** Opens the discussions of a product, and gives the button of a thread with hundreds of replies. */
const openList = async (page: Page, shop: RunningShop) => {
  const customer = await signIn(page, shop.environment('production'), 'jana')
  const { data } = await customer.send('GET 1.0/discussion/contributions/', { query: '?page=1&pageSize=200&ASC' })
  const product = data.items.find(({ rowsCount }) => rowsCount > REPLIES)?.product
  await page.goto(shop.url)
  await page.evaluate((item) => window.ryxPhone.open('RootDiscussions', { ...item, discussionRestriction: 'ALLOW' }), {
    id: product?.id,
    name: product?.name,
  })
  return page.getByRole('button', { name: /Zobrazit \d{3} odpovědí/ }).last()
}

export const measureDiscussion = async (open: OpenPage, shop: RunningShop, add: Add) => {
  const opening = await getMedianOf(RUNS, () =>
    withPage(open, async (page) => measurePress(await openList(page, shop), LIST), { path: '/favicon.ico' }),
  )
  add('from the press on a thread of 500 posts to the picture', opening, 'ms')

  for (const phone of ['', 'slow phone: ']) {
    await withPage(
      open,
      async (page) => {
        await (await openList(page, shop)).click()
        await visible(page, LIST).waitFor()
        if (phone) await slowDown(page)
        const { slowestFrame, slowFrames } = await scrollThrough(page, 350, LIST)
        add(`${phone}scrolling 500 posts: slowest frame`, slowestFrame, 'ms')
        add(`${phone}scrolling 500 posts: frames over 50 ms`, slowFrames, '')
      },
      { path: '/favicon.ico' },
    )
  }
}
