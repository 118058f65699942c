import type { Page } from '@playwright/test'
import { openRoute } from './phone.ts'
import { expect, test } from './shopTest.ts'

test.use({ viewport: { width: 1280, height: 800 }, isMobile: false, hasTouch: false })

const getWidth = async (page: Page, testId: string) =>
  (await page.getByTestId(testId).filter({ visible: true }).first().boundingBox())?.width

test('on a computer the application keeps the width of a phone, and follows a narrower window', async ({ page }) => {
  await page.goto('/')
  const banner = page.getByTestId('testIDBanner').first()
  await expect(banner).toBeInViewport()
  expect(await banner.boundingBox()).toMatchObject({ x: 340, width: 600 })

  await openRoute(page, 'SpecCategoryList', { id: 'notebooky', name: 'Notebooky' })
  await page.getByRole('button', { name: 'Řazení' }).click()
  await expect(page.getByRole('dialog')).toBeVisible()
  expect(await getWidth(page, 'testIDModalBackdrop')).toBe(600)
  await page.keyboard.press('Escape')

  await page.setViewportSize({ width: 390, height: 800 })
  await page.getByRole('tab', { name: 'Domů' }).click()
  await expect.poll(() => getWidth(page, 'testIDBanner')).toBe(390)
})

test('a mouse pulls a row to its next page without pressing what it holds', async ({ page }) => {
  await page.goto('/')
  const banners = page.getByTestId('testIDBanner')
  await expect(banners.first()).toBeInViewport()

  await page.mouse.move(900, 240)
  await page.mouse.down()
  await page.mouse.move(500, 240, { steps: 2 })
  await page.mouse.up()
  await expect(banners.nth(1)).toBeInViewport({ ratio: 1 })
  await expect(page.getByRole('tab', { name: 'Domů' })).toBeVisible()

  await page.mouse.click(640, 240)
  await expect(page.getByTestId('testIDArticle')).toBeVisible()
})

test('the keyboard opens a link, and stands there again after going back', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Kategorie' }).click()
  const link = page.getByRole('link', { name: 'Notebooky' })
  await link.press('Enter')
  await expect(page.getByRole('button', { name: 'Herní notebooky' })).toBeVisible()
  await page.goBack()
  await expect(link).toBeFocused()
})
