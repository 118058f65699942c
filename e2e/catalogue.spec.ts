import type { Page } from '@playwright/test'
import { expect, test } from './shopTest.ts'

const openCatalogue = async (page: Page) => {
  await page.goto('/')
  await page.evaluate(() => window.ryxPhone.open('RootCatalogue'))
  await expect(page.getByTestId('testIDCatalogueGroup').first()).toBeVisible()
}

const openGroup = async (page: Page, title: string) => {
  await openCatalogue(page)
  await page.getByRole('button', { name: title, exact: true }).click()
  await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible()
}

for (const colorScheme of ['light', 'dark'] as const) {
  test(`every group of stories is drawn without an error in the ${colorScheme} theme`, async ({ page }) => {
    test.slow()
    await page.emulateMedia({ colorScheme })
    const complaints: string[] = []
    page.on('pageerror', (error) => complaints.push(error.message))
    page.on('console', (message) => message.type() === 'error' && complaints.push(message.text()))

    await openCatalogue(page)
    const titles = await page.getByTestId('testIDCatalogueGroup').allInnerTexts()
    for (const title of titles) {
      await page.getByRole('button', { name: title, exact: true }).click()
      await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible()
      await page.getByRole('button', { name: 'Zpět', exact: true }).click()
    }
    expect(titles.length).toBeGreaterThan(5)
    expect(complaints).toEqual([])
  })
}

test('a select opens, moves and chooses by the keyboard, which then is back at the field', async ({ page }) => {
  await openGroup(page, 'Inputs')
  const field = page.getByRole('combobox', { name: 'Stát, Česká republika' }).first()
  await field.focus()
  await page.keyboard.press('Enter')
  await expect(page.getByRole('radio', { name: 'Česká republika' })).toBeFocused()
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Space')

  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page.getByRole('combobox', { name: 'Stát, Slovensko' })).toBeFocused()
})

test('the thumbs of a range follow the finger and the arrows, and never pass each other', async ({ page }) => {
  await openGroup(page, 'Inputs')
  const [lower, upper] = [
    page.getByRole('slider', { name: 'Nejnižší hodnota' }),
    page.getByRole('slider', { name: 'Nejvyšší hodnota' }),
  ]
  await lower.focus()
  await page.keyboard.press('ArrowRight')
  await expect(lower).toHaveAttribute('aria-valuenow', '1450')
  await page.keyboard.press('End')
  await expect(lower).toHaveAttribute('aria-valuenow', '18000')

  // Both stand at one place now; pulled to the right, the upper one moves.
  await upper.hover()
  await page.mouse.down()
  await page.mouse.move(2000, 0, { steps: 5 })
  await page.mouse.up()
  await expect(upper).toHaveAttribute('aria-valuenow', '25000')
})

test('a control inside a pressable row does not press the row', async ({ page }) => {
  await openGroup(page, 'Lists')
  await page.getByTestId('testIDPressedLast').getByRole('checkbox').click()
  await expect(page.getByText('Naposledy stisknuto: políčko')).toBeVisible()
  await page.getByText('Naposledy stisknuto: políčko').click()
  await expect(page.getByText('Naposledy stisknuto: řádek')).toBeVisible()
})

test('a thousand rows scroll without blank areas', async ({ page }) => {
  await openGroup(page, 'Lists')
  const list = page.getByTestId('testIDLongList')
  await list.scrollIntoViewIfNeeded()
  const getShownShare = () =>
    list.evaluate((element) => {
      const { top, bottom } = element.getBoundingClientRect()
      const rows = [...element.querySelectorAll('button')].map((row) => row.getBoundingClientRect())
      const shown = rows.reduce(
        (height, row) => height + Math.max(0, Math.min(bottom, row.bottom) - Math.max(top, row.top)),
        0,
      )
      return shown / (bottom - top)
    })

  const shares: number[] = []
  for (let step = 1; step <= 40; step++) {
    await list.evaluate((element, top) => {
      element.scrollTop = top
      return new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)))
    }, step * 900)
    shares.push(await getShownShare())
  }
  expect(Math.min(...shares)).toBeGreaterThan(0.98)
  await list.evaluate((element) => {
    element.scrollTop = element.scrollHeight
  })
  await expect(page.getByText('Řádek 1000')).toBeVisible()
})
