import { test as base, expect } from '@playwright/test'
import type { ShopDoors } from '../shop-server/connectDoors.ts'
import { type RunningShop, startShop } from '../shop-server/startShop.ts'

/**
 * Each worker has a shop of its own, which also serves the application and is reset before each test. A test in which
 * the page throws fails.
 */
export const test = base.extend<{ shop: ShopDoors }, { runningShop: RunningShop }>({
  runningShop: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright wants the pattern
    async ({}, use) => {
      const shop = await startShop({ webFolder: process.env.RYX_WEB_FOLDER || 'dist/web' })
      await use(shop)
      await shop.close()
    },
    { scope: 'worker' },
  ],
  baseURL: ({ runningShop }, use) => use(runningShop.url),
  shop: [
    async ({ runningShop }, use) => {
      const doors = runningShop.environment('production')
      await doors.reset()
      await use(doors)
    },
    { auto: true },
  ],
  page: async ({ page }, use) => {
    const thrown: Error[] = []
    page.on('pageerror', (error) => thrown.push(error))
    await use(page)
    expect(thrown).toEqual([])
  },
})

export { expect }
