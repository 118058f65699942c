import { chromium, devices } from '@playwright/test'
import config from '../playwright.config.ts'
import { type RunningShop, startShop } from '../shop-server/startShop.ts'

/** Starts the local shop with the exported application, hands both to the work, and tidies up. */
export const withBrowser = async (
  work: (open: OpenPage, shop: RunningShop) => Promise<void>,
  webFolder = process.env.RYX_WEB_FOLDER || 'dist/web',
) => {
  const shop = await startShop({ webFolder })
  const browser = await chromium.launch(config.use?.launchOptions)
  try {
    await work(makeOpener(browser, shop), shop)
  } finally {
    await browser.close()
    await shop.close()
  }
}

type Browser = Awaited<ReturnType<typeof chromium.launch>>
export type OpenPage = ReturnType<typeof makeOpener>
export type Theme = 'LIGHT' | 'DARK'

/** Opens the application as a new customer would, on a phone's screen. */
const makeOpener =
  (browser: Browser, shop: RunningShop) =>
  async ({ theme = 'LIGHT', path = '/', width = 390 }: { theme?: Theme; path?: string; width?: number } = {}) => {
    const context = await browser.newContext({
      ...devices['Pixel 7'],
      baseURL: shop.url,
      viewport: { width, height: 844 },
      deviceScaleFactor: 2,
      locale: 'cs-CZ',
      timezoneId: 'Europe/Prague',
    })
    await context.addInitScript((choice) => localStorage.setItem('user_color_scheme', choice), theme)
    const page = await context.newPage()
    await page.goto(path)
    return page
  }
