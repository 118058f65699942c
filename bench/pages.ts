import type { Locator, Page } from '@playwright/test'
import { type OpenPage, withBrowser } from '../scripts/browser.ts'
import type { Add } from './run.ts'

const RUNS = 9
const LISTING = { id: 'notebooky', name: 'Notebooky' }
const byId = (id: string) => `[data-testid="${id}"]`
const TILE = byId('testIDProductTileContainer')

const getMedian = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN

const visible = (page: Page, selector: string) => page.locator(selector).filter({ visible: true }).first()
const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first()

/** Notes when the first picture that shows the target has been drawn, or with "not" before it one that shows it no more. */
const notePicture = (target: string) => {
  const selector = target.replace(/^not /, '')
  const { port1, port2 } = new MessageChannel()
  port1.onmessage = () => performance.mark('picture')
  const look = () => {
    const elements = [...document.querySelectorAll(selector)]
    const isShown = elements.some((element) => element.checkVisibility({ opacityProperty: true }))
    // A message sent before the browser draws arrives right after it.
    if (isShown === (selector === target)) port2.postMessage(null)
    else requestAnimationFrame(look)
  }
  requestAnimationFrame(look)
}

const waitForPicture = async (page: Page) => {
  const mark = await page.waitForFunction(() => performance.getEntriesByName('picture')[0]?.startTime)
  return (await mark.jsonValue()) ?? Number.NaN
}

/** Milliseconds from the start of a page. Another page was open before, so that the browser's own start does not count. */
const measureStart = async (open: OpenPage, path: string, target: string) => {
  const page = await open({ path: '/favicon.ico' })
  await page.addInitScript(notePicture, target)
  await page.goto(new URL(path, page.url()).href)
  const time = await waitForPicture(page)
  await page.context().close()
  return time
}

/** Milliseconds from a press to the picture that shows the target, without the time that the shop took to answer. */
const measurePress = async (pressed: Locator, target: string) => {
  const page = pressed.page()
  await pressed.waitFor()
  // What the former press has set off comes to its end.
  await page.waitForTimeout(500)
  await page.evaluate(() => {
    performance.clearMarks()
    performance.clearResourceTimings()
  })
  await page.evaluate(notePicture, target)
  const start = await pressed.evaluate((element: HTMLElement) => {
    const now = performance.now()
    element.click()
    return now
  })
  const end = await waitForPicture(page)
  const waiting = await page.evaluate((until) => {
    const calls = performance.getEntriesByType('resource').filter(({ name }) => name.includes('/mobileapi2/'))
    return calls.reduce((sum, { startTime, duration }) => (startTime < until ? sum + duration : sum), 0)
  }, end)
  return end - start - waiting
}

/** The way of a new customer from the menu to a filtered listing and a product. */
const measureWay = async (open: OpenPage, note: (press: string, time: number) => void) => {
  const page = await open()
  const press = async (name: string, pressed: Locator, target: string) =>
    note(name, await measurePress(pressed, target))
  const atRest = 'body:not(:has([aria-busy="true"]))'

  await press('the category tab', visible(page, byId('testIDtabBarCategory')), byId('testIDCategoryItem'))
  await press('a category', visible(page, byId('testIDCategoryItem')), byId('testIDSubCategoryDetail'))
  await press('a lower category', visible(page, byId('testIDSubCategoryDetail')), TILE)
  const switched = `body:has([aria-label="Zobrazit produkty v řádcích"]) ${TILE}`
  await press('the layout switch', button(page, 'Zobrazit produkty v mřížce'), switched)
  await press('"Filtrovat"', button(page, 'Filtrovat'), byId('testIDHeaderGoBackButton'))
  await press('a filter', button(page, 'Značka'), '[role="checkbox"]')
  await press('a value', visible(page, '[role="checkbox"]'), '[role="checkbox"][aria-checked="true"]')
  await press('"Zobrazit"', button(page, 'Zobrazit'), `${atRest}:has(${byId('testIDFilterChip')}) ${TILE}`)
  await press('a product', visible(page, TILE), `not ${TILE}`)
  await page.context().close()
}

/** Scrolls a listing from its top to its end, about as fast as a thumb throws it. */
const scrollThrough = (page: Page) =>
  page.evaluate(
    async ([list, tile]) => {
      const view = document.querySelector(list)
      if (!view) throw new Error('There is no listing')
      const { top, height, left, width } = view.getBoundingClientRect()
      const heights = Array.from({ length: 40 }, (_, index) => top + ((index + 0.5) * height) / 40)
      const isTile = (y: number) => document.elementFromPoint(left + width / 4, y)?.closest(tile)
      const nextFrame = () => new Promise<number>((resolve) => requestAnimationFrame(resolve))

      const result = { slowestFrame: 0, slowFrames: 0, blankFrames: 0 }
      // Above the products is the header, below them the pager.
      view.scrollTop = 600
      await new Promise((resolve) => setTimeout(resolve, 500))
      let last = await nextFrame()
      while (view.scrollTop < view.scrollHeight - 1500) {
        view.scrollTop += 120
        const now = await nextFrame()
        result.slowestFrame = Math.max(result.slowestFrame, now - last)
        if (now - last > 50) result.slowFrames += 1
        if (heights.filter(isTile).length < 28) result.blankFrames += 1
        last = now
      }
      view.scrollTop = 0
      return result
    },
    [byId('testIDProductList'), TILE] as const,
  )

const measureLongList = async (open: OpenPage, add: Add) => {
  const page = await open()
  const session = await page.context().newCDPSession(page)
  await page.evaluate((category) => window.ryxPhone.open('SpecCategoryList', category), LISTING)

  for (let pages = 1; pages <= 34; pages += 1) {
    await page.locator(`[aria-label="Stránka ${pages}, právě zobrazená"]`).waitFor()
    if ([2, 17, 34].includes(pages)) {
      await page.waitForTimeout(500)
      await session.send('HeapProfiler.collectGarbage')
      const { usedSize } = await session.send('Runtime.getHeapUsage')
      add(`memory with ${pages * 30} products`, usedSize / 1e6, 'MB')
    }
    await visible(page, byId('testIDShowMoreButton')).evaluate((more: HTMLElement) => more.click())
  }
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
  await page.context().close()
}

/** The longest time from a key to its letter on the screen, while the results of what was typed before are drawn. */
const measureTyping = async (open: OpenPage) => {
  const page = await open({ path: '/Search' })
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
  const longest = await page.evaluate(() =>
    Math.max(0, ...performance.getEntriesByName('key').map((mark) => (mark as PerformanceMark).detail as number)),
  )
  await page.context().close()
  return longest
}

/** Both applications take turns, so that a busy machine slows both. */
const measureStarts = async (open: OpenPage, openFloor: OpenPage, add: Add) => {
  const floor: number[] = []
  const home: number[] = []
  const listing: number[] = []
  for (let run = 0; run < RUNS; run += 1) {
    floor.push(await measureStart(openFloor, '/', byId('first-screen')))
    home.push(await measureStart(open, '/', byId('testIDtabBarHome')))
    listing.push(await measureStart(open, `/SpecCategoryList?${new URLSearchParams(LISTING)}`, TILE))
  }
  add('from opening to the first screen', getMedian(home), 'ms', getMedian(floor))
  add('from opening to a category listing', getMedian(listing), 'ms', getMedian(floor))
}

const measurePresses = async (open: OpenPage, add: Add) => {
  const presses = new Map<string, number[]>()
  for (let run = 0; run < RUNS; run += 1) {
    await measureWay(open, (press, time) => presses.set(press, [...(presses.get(press) ?? []), time]))
  }
  for (const [press, times] of presses) add(`from the press on ${press} to the picture`, getMedian(times), 'ms')
}

export const measurePages = (web: string, floor: string, add: Add) =>
  withBrowser(
    (openFloor) =>
      withBrowser(async (open) => {
        await measureStarts(open, openFloor, add)
        await measurePresses(open, add)
        await measureLongList(open, add)
        const waits: number[] = []
        for (let run = 0; run < RUNS; run += 1) waits.push(await measureTyping(open))
        add('longest wait of a key in the search field', getMedian(waits), 'ms')
      }, web),
    floor,
  )
