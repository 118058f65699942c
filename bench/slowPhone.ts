import type { Page } from '@playwright/test'
import { signIn } from '../e2e/signIn.ts'
import type { OpenPage } from '../scripts/browser.ts'
import type { RunningShop } from '../shop-server/startShop.ts'
import {
  BLANK,
  button,
  byId,
  CATEGORY_MENU,
  getMedianOf,
  HOME_MENU,
  LISTING,
  measurePress,
  measureStart,
  openListing,
  scrollThrough,
  slowDown,
  TILE,
  visible,
  withPage,
} from './measuring.ts'
import type { Add } from './run.ts'

const RUNS = 5
const PAGES = 9
const FRAMES = 350

const measureOpening = (open: OpenPage) =>
  measureStart(open, `/SpecCategoryList?${new URLSearchParams(LISTING)}`, TILE, slowDown)

const measureFirstTiles = async (page: Page) => {
  await slowDown(page)
  await visible(page, byId('testIDtabBarCategory')).click()
  await visible(page, CATEGORY_MENU).click()
  return measurePress(visible(page, byId('testIDSubCategoryDetail')), TILE)
}

const measureScrolling = async (page: Page, layout: 'rows' | 'a grid') => {
  await openListing(page, PAGES)
  if (layout === 'a grid') {
    // A mouse that stays over the list would be looked for in each frame.
    await button(page, 'Zobrazit produkty v mřížce').evaluate((layout: HTMLElement) => layout.click())
  }
  await slowDown(page)
  return scrollThrough(page, FRAMES)
}

/** As much text as large shops write of most products. */
const DESCRIPTION = '<h2>Výkon</h2><p>Zvládne <b>práci</b> i hry.</p><ul><li>tichý</li><li>lehký</li></ul>'.repeat(300)

/** How long the page stands still while its text is drawn. */
const measureDescription = async (page: Page) => {
  await slowDown(page)
  return page.evaluate(async (description) => {
    const waits = [0]
    const note = (list: PerformanceObserverEntryList) =>
      waits.push(...list.getEntries().map(({ duration }) => duration))
    new PerformanceObserver(note).observe({ type: 'longtask' })
    void window.ryxPhone.open('RootProductDetailDesc', { description })
    await new Promise((resolve) => setTimeout(resolve, 5000))
    return Math.max(...waits)
  }, DESCRIPTION)
}

/** From the press on the category tab, soon after the start, to the menu: everything that a customer has is read too. */
const measureMenuOfCustomer = async (page: Page, shop: RunningShop) => {
  await signIn(page, shop.environment('production'), 'jana')
  await page.goto(shop.url)
  return measurePress(visible(page, byId('testIDtabBarCategory')), CATEGORY_MENU)
}

export const measureSlowPhone = async (open: OpenPage, shop: RunningShop, add: Add) => {
  const doors = shop.environment('production')
  const delayAnswers = async (delay: number) => {
    await doors.reset()
    await doors.tellAnswer({ path: '*', delay, times: 1_000_000 })
  }

  await delayAnswers(100)
  add(
    'slow phone: from opening to the home page',
    await getMedianOf(RUNS, () => measureStart(open, '/', HOME_MENU, slowDown)),
    'ms',
  )
  add('slow phone: from opening to a category listing', await getMedianOf(RUNS, () => measureOpening(open)), 'ms')
  add(
    'slow phone: from the press on a category to its products',
    await getMedianOf(RUNS, () => withPage(open, measureFirstTiles)),
    'ms',
  )
  add(
    'slow phone: longest standstill of a long description',
    await getMedianOf(RUNS, () => withPage(open, measureDescription)),
    'ms',
  )
  for (const layout of ['rows', 'a grid'] as const) {
    const { frames, slowestFrame, slowFrames } = await withPage(open, (page) => measureScrolling(page, layout))
    add(`slow phone, scrolling ${layout}: slowest frame`, slowestFrame, 'ms')
    add(`slow phone, scrolling ${layout}: frames over 50 ms of ${frames}`, slowFrames, '')
  }

  await delayAnswers(1000)
  const menu = await getMedianOf(RUNS, () => withPage(open, (page) => measureMenuOfCustomer(page, shop), BLANK))
  add('slow shop, signed in: from the press on the category tab to the menu', menu, 'ms')
  await doors.reset()
}
