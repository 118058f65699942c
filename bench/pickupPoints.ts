import type { Page } from '@playwright/test'
import type { OpenPage } from '../scripts/browser.ts'
import type { RunningShop } from '../shop-server/startShop.ts'
import { button, byId, scrollThrough, visible, withPage } from './measuring.ts'
import type { Add } from './run.ts'

const PLACES = 20_000
const LOADED = 2_000
const LIST = byId('testIDPickupPointsList')
const POINT = byId('testIDPickupPoint')
const LEAST_HEIGHT = 100

/** The slowest frame from the press until everything that it has set off is over. */
const measureFrames = async (pressed: ReturnType<typeof button>) => {
  await pressed.waitFor()
  return pressed.evaluate(async (element: HTMLElement) => {
    const nextFrame = () => new Promise<number>((resolve) => requestAnimationFrame(resolve))
    const start = await nextFrame()
    let [last, slowest] = [start, 0]
    element.click()
    while (last - start < 1500) {
      const now = await nextFrame()
      slowest = Math.max(slowest, now - last)
      last = now
    }
    return slowest
  })
}

/** As many places as all partners together have. */
export const measurePickupPoints = async (open: OpenPage, shop: RunningShop, add: Add) => {
  const doors = shop.environment('production')
  await doors.addPartnerPlaces(PLACES)
  await withPage(open, (page) => measureList(page, add))
  await doors.reset()
}

const measureList = async (page: Page, add: Add) => {
  await page.evaluate(() => window.ryxPhone.open('RootPickupPointsList'))
  await visible(page, POINT).waitFor()
  await page.locator(LIST).evaluate(async (list, height) => {
    while (list.scrollHeight < height) {
      list.scrollTop = list.scrollHeight
      await new Promise((resolve) => setTimeout(resolve, 30))
    }
  }, LOADED * LEAST_HEIGHT)

  const { slowestFrame, slowFrames } = await scrollThrough(page, 500, LIST, POINT)
  add('scrolling 2,000 pickup points: slowest frame', slowestFrame, 'ms')
  add('scrolling 2,000 pickup points: frames over 50 ms', slowFrames, '')
  const network = page.getByRole('checkbox', { name: 'ZÁSILKOVNA' })
  add('filtering 20,000 pickup points: slowest frame', await measureFrames(network), 'ms')
  await button(page, 'Mapa').click()
  await visible(page, '[data-testid^=marker-]').waitFor()
  for (let times = 0; times < 3; times += 1) await button(page, 'Oddálit').click()
  add('zooming a map of 20,000 pickup points: slowest frame', await measureFrames(button(page, 'Oddálit')), 'ms')
}
