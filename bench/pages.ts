import type { Page } from '@playwright/test'
import { withBrowser } from '../scripts/browser.ts'

type Add = (measured: string, value: number, unit: string) => void

const RUNS = 7
const LISTING = '/SpecCategoryList?id=notebooky&name=Notebooky'
const TILE = '[data-testid="testIDProductTileContainer"]'
const byId = (id: string) => `[data-testid="${id}"]`

const getMedian = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN

const repeat = async (measure: () => Promise<number>, runs = RUNS) => {
  const values: number[] = []
  for (let run = 0; run < runs; run += 1) values.push(await measure())
  return getMedian(values)
}

/** Milliseconds from the start of the page until something is drawn. */
export const measureStart = (folder: string, path: string, target: string) => {
  let median = 0
  return withBrowser(async (open) => {
    median = await repeat(async () => {
      const page = await open({ path })
      const time = await page.evaluate(
        (selector) =>
          new Promise<number>((resolve) => {
            const look = () =>
              document.querySelector(selector) ? resolve(performance.now()) : requestAnimationFrame(look)
            look()
          }),
        target,
      )
      await page.context().close()
      return time
    })
  }, folder).then(() => median)
}

/** Milliseconds from a press until the next picture that shows the target, without the time that the shop took. */
const measurePress = (page: Page, pressed: string, target: string) =>
  page.evaluate(
    async ([trigger, wanted]) => {
      const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve))
      const isShown = () => [...document.querySelectorAll(wanted)].some((element) => element.checkVisibility())
      const start = performance.now()
      const elements = [...document.querySelectorAll<HTMLElement>(trigger)]
      elements.find((element) => element.checkVisibility())?.click()
      while (!isShown()) await nextFrame()
      await nextFrame()
      const end = performance.now()
      const answers = performance
        .getEntriesByType('resource')
        .filter(({ name, startTime }) => name.includes('/mobileapi2/') && startTime >= start && startTime < end)
      return end - start - answers.reduce((sum, { duration }) => sum + duration, 0)
    },
    [pressed, target] as const,
  )

type Scrolling = { slowestFrame: number; blankFrames: number; frames: number }

/** Scrolls a listing from its top to its end, about as fast as a thumb throws it. */
const scrollThrough = (page: Page) =>
  page.evaluate(
    async ([list, tile]) => {
      const find = () => {
        let element: Element | null | undefined = document.querySelector(list)
        while (element && element.scrollHeight <= element.clientHeight + 1) element = element.firstElementChild
        return element
      }
      const scroller = find()
      if (!scroller) throw new Error('The listing cannot be scrolled')
      const { top, height, left, width } = scroller.getBoundingClientRect()
      const isBlank = () =>
        !document.elementFromPoint(left + width / 3, top + height / 2)?.closest(`${tile}, ${list} *`)
      const result = { slowestFrame: 0, blankFrames: 0, frames: 0 }
      scroller.scrollTop = 0
      await new Promise((resolve) => setTimeout(resolve, 500))
      let last = performance.now()
      while (scroller.scrollTop + scroller.clientHeight < scroller.scrollHeight - 5) {
        scroller.scrollTop += 120
        await new Promise((resolve) => requestAnimationFrame(resolve))
        const now = performance.now()
        result.slowestFrame = Math.max(result.slowestFrame, now - last)
        last = now
        result.frames += 1
        if (isBlank()) result.blankFrames += 1
      }
      return result
    },
    [byId('testIDProductList'), TILE] as const,
  ) as Promise<Scrolling>
export const measurePages = async (web: string, floor: string, add: Add) => {
  const emptyStart = await measureStart(floor, '/', byId('first-screen'))
  const start = await measureStart(web, '/', byId('testIDtabBarHome'))
  const listing = await measureStart(web, LISTING, TILE)
  add('from opening to the first screen of an empty application', emptyStart, 'ms')
  add('from opening to the first screen', start, 'ms')
  add('from opening to a category listing', listing, 'ms')
  add('listing / empty application', listing / emptyStart, '')
}
