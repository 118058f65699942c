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

/** A short message, also one that has gone again. */
export const expectToast = (page: Page, text: string) =>
  expect.poll(() => page.evaluate(() => JSON.stringify(window.ryxPhone.calls('toast.show')))).toContain(text)
