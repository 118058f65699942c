import { expect, type Page } from '@playwright/test'
import type { TestPhone } from '../src/platform/testPhone/testPhone.types.ts'

/** Opens any page of the started application over the others, by its route's name. */
export const openRoute = (page: Page, ...way: Parameters<TestPhone['open']>) =>
  page.evaluate((target) => window.ryxPhone.open(...target), way)

/** Starts the application and opens this page over the home page. */
export const startAt = async (page: Page, ...way: Parameters<TestPhone['open']>) => {
  await page.goto('/')
  await openRoute(page, ...way)
}

/** What no control may use: the status bar above, the home bar or the three buttons below, a camera at the side. */
export type Insets = { top: number; bottom: number; left?: number }

/** Plays the phone's own bars, also around the running application. */
export const playInsets = async (page: Page, insets: Insets) => {
  const devTools = await page.context().newCDPSession(page)
  // The package's types do not know this command yet.
  await devTools.send('Emulation.setSafeAreaInsetsOverride' as never, { insets } as never)
}

/** Expects a toast, even one that has disappeared again. */
export const expectToast = (page: Page, text: string) =>
  expect.poll(() => page.evaluate(() => JSON.stringify(window.ryxPhone.calls('toast.show')))).toContain(text)

/** The customer goes to another application, and comes back when something has happened. */
export const leaveWhile = async (page: Page, meanwhile: () => Promise<unknown>) => {
  const show = (visibility: DocumentVisibilityState) =>
    page.evaluate((state) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state })
      document.dispatchEvent(new Event('visibilitychange'))
    }, visibility)
  await show('hidden')
  await meanwhile()
  await show('visible')
}
