import type { Page } from '@playwright/test'
import { getButton } from './find.ts'
import { expectToast, openRoute, startAt } from './phone.ts'
import { expect, test } from './shopTest.ts'

const openCatalogue = async (page: Page) => {
  await startAt(page, 'RootCatalogue')
}

/** Stories in which nothing may be drawn. */
const EMPTY = ['OrderContactlessInfo - default', 'ProductPriceLevel - empty', 'ProductPriceLevel - EU']

/** Runs in the browser: opens one story after another, and names those in which a part is missing. */
const readStories = async (empty: string[]) => {
  const find = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)]
  const readText = (selector: string) => find(selector).map(({ textContent }) => textContent)
  const faults: string[] = []

  for (let isLast = false; !isLast; ) {
    const [title = ''] = readText('[data-testid=testIDStory]').map((text) => text?.split('Toggle dark theme')[0])
    // What stands below the frame's own lines, or over the whole page.
    const parts = '[data-testid=testIDToggleTheme] ~ *, [role=dialog]'
    const isDrawn = () => find(parts).some(({ offsetHeight }) => offsetHeight > 0)
    // Some stories read from the shop before they draw.
    for (let wait = 0; wait < 100 && (wait < 2 || !(isDrawn() || empty.includes(title))); wait += 1) {
      await new Promise((resolve) => setTimeout(resolve, 30))
    }
    if (isDrawn() === empty.includes(title)) faults.push(`${title}: ${isDrawn() ? 'something' : 'nothing'} is drawn`)
    if (/undefined|NaN|null|\[object /.test(readText(parts).join())) faults.push(`${title}: raw code`)

    const [number, total] = readText('[data-testid=testIDStoryPlace]').join().split(' / ')
    isLast = number === total
    // Pressed by a script, because a dialog may lie over the button.
    find('[aria-label="Další"]')[0]?.click()
    await new Promise((resolve) => requestAnimationFrame(resolve))
  }
  return faults
}

test('every story is drawn without an error', async ({ page }) => {
  test.slow()
  const complaints: string[] = []
  page.on('console', (message) => message.type() === 'error' && complaints.push(message.text()))
  await openCatalogue(page)
  await page.getByTestId('testIDOpenStory').first().click()
  expect(await page.evaluate(readStories, EMPTY)).toEqual([])
  expect(complaints).toEqual([])
})

const openStory = async (page: Page, group: string, story: string) => {
  await openCatalogue(page)
  await page.getByPlaceholder('Hledat komponentu').fill(group)
  await page.getByRole('button', { name: story, exact: true }).click()
}

test('a story leads back to its place in the list, and its callbacks change nothing', async ({ page }) => {
  await openCatalogue(page)
  const story = page.getByRole('button', { name: 'Product services' })
  await expect(async () => {
    await page.getByTestId('testIDStoryList').evaluate((list) => list.scrollBy(0, 600))
    await expect(story).toBeInViewport({ timeout: 300 })
  }).toPass({ intervals: [0] })
  await story.click()
  const service = page.getByRole('checkbox', { name: /^První spuštění/ })
  await service.click()
  await expectToast(page, 'Selected')
  await expect(service).not.toBeChecked()

  await page.goBack()
  await expect(story).toBeInViewport()
})

test('the theme chosen in the catalogue is that of the application, and the callbacks of a story are listed', async ({
  page,
}) => {
  await openStory(page, 'Controls', 'CheckBox')
  await page.getByRole('checkbox', { name: 'Bez zaškrtnutí' }).click()
  await expect(page.getByText('onPress()')).toBeVisible()

  await page.getByRole('checkbox', { name: 'Toggle dark theme' }).click()
  await openRoute(page, 'DarkModePage')
  await expect(page.getByRole('radio', { name: 'Zapnuto' })).toBeChecked()
})

test('a select opens, moves and chooses by the keyboard, which then is back at the field', async ({ page }) => {
  await openStory(page, 'Selectbox', 'filled')
  const field = page.getByRole('combobox', { name: 'Label, Football' }).first()
  await field.focus()
  await page.keyboard.press('Enter')
  await expect(page.getByRole('radio', { name: 'Football' })).toBeFocused()
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Space')

  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page.getByRole('combobox', { name: 'Label, Baseball' })).toBeFocused()
})

test("what is typed into a story's form is gone in the next one", async ({ page }) => {
  await openStory(page, 'Address', 'next user form')
  const street = page.getByTestId('testIDStory').getByLabel('Ulice a číslo popisné *')
  await street.fill('Dlouhá 1')
  await getButton(page, 'Další').click()
  await expect(page.getByTestId('testIDStory')).toContainText('new temporary form')
  await expect(street).toHaveValue('')
})
