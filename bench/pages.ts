import type { Locator, Page } from '@playwright/test'
import { type OpenPage, withBrowser } from '../scripts/browser.ts'
import { measureDiscussion } from './discussion.ts'
import {
  button,
  byId,
  CATEGORY_MENU,
  getMedian,
  getMedianOf,
  HOME_MENU,
  LISTING,
  measurePress,
  measureStart,
  openListing,
  scrollThrough,
  TILE,
  visible,
  withPage,
} from './measuring.ts'
import { measurePickupPoints } from './pickupPoints.ts'
import type { Add } from './run.ts'
import { measureSlowPhone } from './slowPhone.ts'

const RUNS = 9
/** The product whose page has the most sections. */
const LONGEST_PRODUCT = { id: 'SI.101207-AAAAAAAAAAAAAAAA' }

/** The way of a new customer from the menu to a filtered listing and a product. */
const measureWay = async (page: Page, note: (press: string, time: number) => void) => {
  const press = async (name: string, pressed: Locator, target: string) =>
    note(name, await measurePress(pressed, target))
  const atRest = 'body:not(:has([aria-busy="true"]))'

  await press('the category tab', visible(page, byId('testIDtabBarCategory')), CATEGORY_MENU)
  await press('a category', visible(page, CATEGORY_MENU), byId('testIDSubCategoryDetail'))
  await press('a lower category', visible(page, byId('testIDSubCategoryDetail')), TILE)
  const switched = `body:has([aria-label="Zobrazit produkty v řádcích"]) ${TILE}`
  await press('the layout switch', button(page, 'Zobrazit produkty v mřížce'), switched)
  await press('"Filtrovat"', button(page, 'Filtrovat'), byId('testIDHeaderGoBackButton'))
  await press('a filter', button(page, 'Značka'), '[role="checkbox"]')
  await press('a value', visible(page, '[role="checkbox"]'), '[role="checkbox"][aria-checked="true"]')
  await press('"Zobrazit"', button(page, 'Zobrazit'), `${atRest}:has(${byId('testIDFilterChip')}) ${TILE}`)
  await press('a product', visible(page, TILE), byId('testIDProductDetailProductName'))
}

const measureLongList = async (page: Page, add: Add) => {
  const session = await page.context().newCDPSession(page)
  await openListing(page, 34, async (shown) => {
    if (![2, 17, 34].includes(shown)) return
    await page.waitForTimeout(500)
    await session.send('HeapProfiler.collectGarbage')
    const { usedSize } = await session.send('Runtime.getHeapUsage')
    add(`memory with ${shown * 30} products`, usedSize / 1e6, 'MB')
  })
  for (const [layout, next] of [
    ['rows', 'Zobrazit produkty v mřížce'],
    ['a grid', 'Zobrazit produkty v řádcích'],
  ] as const) {
    const { slowestFrame, slowFrames, blankFrames } = await scrollThrough(page)
    add(`scrolling 1,000 products in ${layout}: slowest frame`, slowestFrame, 'ms')
    add(`scrolling 1,000 products in ${layout}: frames over 50 ms`, slowFrames, '')
    add(`scrolling 1,000 products in ${layout}: frames with blank areas`, blankFrames, '')
    await button(page, next).click()
  }
}

const measureLongProduct = async (page: Page, add: Add) => {
  await page.evaluate((item) => window.ryxPhone.open('RootProductDetail', { item }), LONGEST_PRODUCT)
  await page.getByText('Náš kód:').waitFor()
  // 25 frames of scrolling reach the end of the page.
  const { slowestFrame, slowFrames } = await scrollThrough(page, 25, byId('testIDProductDetailScrollView'))
  add('scrolling the longest product page: slowest frame', slowestFrame, 'ms')
  add('scrolling the longest product page: frames over 50 ms', slowFrames, '')
}

/** The longest time from a key to its letter on the screen, while the results of what was typed before are drawn. */
const measureTyping = async (page: Page) => {
  await page.locator('input').filter({ visible: true }).first().click()
  await page.evaluate(() => {
    const note = (list: PerformanceObserverEntryList) => {
      for (const { name, duration } of list.getEntries())
        if (name === 'keydown') performance.mark('key', { detail: duration })
    }
    new PerformanceObserver(note).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit)
  })
  await page.keyboard.type('notebook', { delay: 60 })
  // The search begins when the customer rests for a second.
  await page.waitForTimeout(950)
  await page.keyboard.type(' pro každý den a k tomu myš', { delay: 30 })
  await page.waitForTimeout(300)
  return page.evaluate(() =>
    Math.max(0, ...performance.getEntriesByName('key').map((mark) => (mark as PerformanceMark).detail as number)),
  )
}

/** Both applications take turns, so that a busy machine slows both. */
const measureStarts = async (open: OpenPage, openFloor: OpenPage, add: Add) => {
  const floor: number[] = []
  const first: number[] = []
  const home: number[] = []
  const listing: number[] = []
  for (let run = 0; run < RUNS; run += 1) {
    floor.push(await measureStart(openFloor, '/', byId('first-screen')))
    first.push(await measureStart(open, '/', byId('testIDtabBarHome')))
    home.push(await measureStart(open, '/', HOME_MENU))
    listing.push(await measureStart(open, `/SpecCategoryList?${new URLSearchParams(LISTING)}`, TILE))
  }
  add('from opening to the first screen', getMedian(first), 'ms', getMedian(floor))
  add('from opening to the home page', getMedian(home), 'ms', getMedian(floor))
  add('from opening to a category listing', getMedian(listing), 'ms', getMedian(floor))
}

const measurePresses = async (open: OpenPage, add: Add) => {
  const presses = new Map<string, number[]>()
  for (let run = 0; run < RUNS; run += 1) {
    await withPage(open, (page) =>
      measureWay(page, (press, time) => presses.set(press, [...(presses.get(press) ?? []), time])),
    )
  }
  for (const [press, times] of presses) add(`from the press on ${press} to the picture`, getMedian(times), 'ms')
}

export const measurePages = (web: string, floor: string, add: Add) =>
  withBrowser(
    (openFloor) =>
      withBrowser(async (open, shop) => {
        await measureStarts(open, openFloor, add)
        await measurePresses(open, add)
        await withPage(open, (page) => measureLongList(page, add))
        await withPage(open, (page) => measureLongProduct(page, add))
        const longestWait = await getMedianOf(RUNS, () => withPage(open, measureTyping, { path: '/Search' }))
        add('longest wait of a key in the search field', longestWait, 'ms')
        await measurePickupPoints(open, shop, add)
        await measureDiscussion(open, shop, add)
        await measureSlowPhone(open, shop, add)
      }, web),
    floor,
  )
