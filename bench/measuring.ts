import type { Locator, Page } from '@playwright/test'
import type { OpenPage } from '../scripts/browser.ts'

export const byId = (id: string) => `[data-testid="${id}"]`
export const TILE = byId('testIDProductTileContainer')
export const HOME_MENU = byId('testIDCategoryItem')
/** The red menu on its own page, not the one of the home page. */
export const CATEGORY_MENU = `${HOME_MENU}:not(${byId('testIDHomePageSectionList')} *)`

/** A long category. */
export const LISTING = { id: 'notebooky', name: 'Notebooky' }

export const getMedian = (values: number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN

export const getMedianOf = async (runs: number, measure: () => Promise<number>) => {
  const values: number[] = []
  for (let run = 0; run < runs; run += 1) values.push(await measure())
  return getMedian(values)
}

export const visible = (page: Page, selector: string) => page.locator(selector).filter({ visible: true }).first()
export const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first()

/** A fast computer hides what customers with an older phone feel. */
export const slowDown = async (page: Page) => {
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
}

/** Opens the application anew for the work, and closes it afterwards. */
export const withPage = async <Result>(
  open: OpenPage,
  work: (page: Page) => Promise<Result>,
  options?: Parameters<OpenPage>[0],
) => {
  const page = await open(options)
  const result = await work(page)
  await page.context().close()
  return result
}

/** Open before a page whose start is measured, so that the browser's own start does not count. */
export const BLANK = { path: '/favicon.ico' }

/** Opens the long category and loads this many pages of its products. */
export const openListing = async (page: Page, pages: number, onPage?: (shown: number) => Promise<unknown>) => {
  await page.evaluate((category) => window.ryxPhone.open('SpecCategoryList', category), LISTING)
  for (let shown = 1; shown <= pages; shown += 1) {
    if (shown > 1) await visible(page, byId('testIDShowMoreButton')).evaluate((more: HTMLElement) => more.click())
    await page.locator(`[aria-label="Stránka ${shown}, právě zobrazená"]`).waitFor()
    await onPage?.(shown)
  }
}

/** Notes when the first picture that shows the target has been drawn. */
const notePicture = (target: string) => {
  const { port1, port2 } = new MessageChannel()
  port1.onmessage = () => performance.mark('picture')
  const look = () => {
    const elements = [...document.querySelectorAll(target)]
    // A message sent before the browser draws arrives right after it.
    if (elements.some((element) => element.checkVisibility({ opacityProperty: true }))) port2.postMessage(null)
    else requestAnimationFrame(look)
  }
  requestAnimationFrame(look)
}

const waitForPicture = async (page: Page) => {
  const mark = await page.waitForFunction(() => performance.getEntriesByName('picture')[0]?.startTime)
  return (await mark.jsonValue()) ?? Number.NaN
}

/** Milliseconds from the start of a page. */
export const measureStart = (open: OpenPage, path: string, target: string, prepare?: (page: Page) => unknown) =>
  withPage(
    open,
    async (page) => {
      await prepare?.(page)
      await page.addInitScript(notePicture, target)
      await page.goto(path)
      return waitForPicture(page)
    },
    BLANK,
  )

/** Milliseconds that a customer waits from a press to the picture that shows the target. */
export const measurePress = async (pressed: Locator, target: string) => {
  const page = pressed.page()
  await pressed.waitFor()
  // Until everything has ended that the press before has set off.
  await page.waitForTimeout(500)
  await page.evaluate(() => performance.clearMarks())
  await page.evaluate(notePicture, target)
  const start = await pressed.evaluate((element: HTMLElement) => {
    const now = performance.now()
    element.click()
    return now
  })
  return (await waitForPicture(page)) - start
}

/**
 * Scrolls a listing from its top, about as fast as a thumb throws it: to its end, or for some `frames`. With these it
 * looks for no blank areas, because looking would slow a slow phone further.
 */
export const scrollThrough = (page: Page, frames?: number, list = byId('testIDProductList'), tile = TILE) =>
  page.evaluate(
    async ([list, tile, limit]) => {
      const view = document.querySelector(list)
      if (!view) throw new Error('There is no listing')
      const { top, height, left, width } = view.getBoundingClientRect()
      const heights = Array.from({ length: 40 }, (_, index) => top + ((index + 0.5) * height) / 40)
      const isTile = (y: number) => document.elementFromPoint(left + width / 4, y)?.closest(tile)
      const nextFrame = () => new Promise<number>((resolve) => requestAnimationFrame(resolve))

      const result = { frames: 0, slowestFrame: 0, slowFrames: 0, blankFrames: 0 }
      // Above the products is the header, below them the pager.
      view.scrollTop = 600
      await new Promise((resolve) => setTimeout(resolve, 500))
      let last = await nextFrame()
      while (limit ? result.frames < limit : view.scrollTop < view.scrollHeight - 1500) {
        view.scrollTop += 120
        const now = await nextFrame()
        result.frames += 1
        result.slowestFrame = Math.max(result.slowestFrame, now - last)
        if (now - last > 50) result.slowFrames += 1
        if (!limit && heights.filter(isTile).length < 28) result.blankFrames += 1
        last = now
      }
      view.scrollTop = 0
      return result
    },
    [list, tile, frames] as const,
  )
