import type { Page } from '@playwright/test'
import { signIn } from '../e2e/signIn.ts'
import type { OpenPage } from '../scripts/browser.ts'
import type { RunningShop } from '../shop-server/startShop.ts'
import {
  button,
  byId,
  CATEGORY_MENU,
  getMedian,
  HOME_MENU,
  LISTING,
  measurePress,
  measureStart,
  scrollThrough,
  TILE,
  visible,
} from './measuring.ts'
import type { Add } from './run.ts'

const RUNS = 5
const PAGES = 9
const FRAMES = 350

/** A fast computer hides what customers with an older phone feel. */
const slowDown = async (page: Page) => {
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
}

const measureOpening = (open: OpenPage) =>
  measureStart(open, `/SpecCategoryList?${new URLSearchParams(LISTING)}`, TILE, slowDown)

const measureFirstTiles = async (open: OpenPage) => {
  const page = await open()
  await slowDown(page)
  await visible(page, byId('testIDtabBarCategory')).click()
  await visible(page, CATEGORY_MENU).click()
  const time = await measurePress(visible(page, byId('testIDSubCategoryDetail')), TILE)
  await page.context().close()
  return time
}

const measureScrolling = async (open: OpenPage, layout: 'rows' | 'a grid') => {
  const page = await open()
  await page.evaluate((category) => window.ryxPhone.open('SpecCategoryList', category), LISTING)
  for (let shown = 1; shown < PAGES; shown += 1) {
    await visible(page, byId('testIDShowMoreButton')).evaluate((more: HTMLElement) => more.click())
    await page.locator(`[aria-label="Stránka ${shown + 1}, právě zobrazená"]`).waitFor()
  }
  if (layout === 'a grid') {
    // A mouse that stays over the list would be looked for in each frame.
    await button(page, 'Zobrazit produkty v mřížce').evaluate((layout: HTMLElement) => layout.click())
  }
  await slowDown(page)
  const result = await scrollThrough(page, FRAMES)
  await page.context().close()
  return result
}

/** From the press on the category tab, soon after the start, to the menu: everything that a customer has is read too. */
const measureMenuOfCustomer = async (open: OpenPage, shop: RunningShop) => {
  const page = await open({ path: '/favicon.ico' })
  await signIn(page, shop.environment('production'), 'jana')
  await page.goto(shop.url)
  const time = await measurePress(visible(page, byId('testIDtabBarCategory')), CATEGORY_MENU)
  await page.context().close()
  return time
}

const repeat = async (measure: () => Promise<number>) => {
  const times: number[] = []
  for (let run = 0; run < RUNS; run += 1) {
    times.push(await measure())
  }
  return getMedian(times)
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
    await repeat(() => measureStart(open, '/', HOME_MENU, slowDown)),
    'ms',
  )
  add('slow phone: from opening to a category listing', await repeat(() => measureOpening(open)), 'ms')
  add('slow phone: from the press on a category to its products', await repeat(() => measureFirstTiles(open)), 'ms')
  for (const layout of ['rows', 'a grid'] as const) {
    const { frames, slowestFrame, slowFrames } = await measureScrolling(open, layout)
    add(`slow phone, scrolling ${layout}: slowest frame`, slowestFrame, 'ms')
    add(`slow phone, scrolling ${layout}: frames over 50 ms of ${frames}`, slowFrames, '')
  }

  await delayAnswers(1000)
  const menu = await repeat(() => measureMenuOfCustomer(open, shop))
  add('slow shop, signed in: from the press on the category tab to the menu', menu, 'ms')
  await doors.reset()
}
