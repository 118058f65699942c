import type { Page } from '@playwright/test'
import { getButton } from '../find.ts'
import { openRoute, startAt } from '../phone.ts'
import { expect, test } from '../shopTest.ts'

const count = (page: Page) => page.getByTestId('testIDProductsCount').filter({ visible: true })
const press = (page: Page, name: string | RegExp) => getButton(page, name).click()

test('from the menu to the dearest notebooks of one maker within a price range, and back to all', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Kategorie' }).click()
  await page.getByRole('link', { name: 'Notebooky' }).click()
  await press(page, 'Herní notebooky')
  await expect(count(page)).toHaveText('360 produktů')

  await press(page, /^Řazení/)
  await page.getByRole('radio', { name: 'Nejdražší' }).click()
  // The second click must not open the tab below the dialog.
  await getButton(page, 'Potvrdit').dblclick()
  await expect(page.getByTestId('testIDProductTileContainer').first()).toContainText('81 990 Kč')

  await press(page, 'Stránka 2')
  await press(page, 'Filtrovat')
  await press(page, 'Značka')
  await page.getByRole('checkbox', { name: /^Dravonik/ }).click()
  await press(page, 'Zpět')
  await press(page, 'Cena')
  await page.getByRole('slider', { name: 'Nejvyšší hodnota' }).focus()
  await page.keyboard.press('Home')
  await page.getByRole('textbox', { name: 'Do' }).click()
  await page.keyboard.type('50000')
  await press(page, 'Zobrazit')

  const chips = page.getByTestId('testIDFilterChip')
  await expect(chips).toHaveText([/ZnačkaDravonik/, /Cena\d+ - 50000/])
  await expect(count(page)).not.toHaveText(/^(360|120) /)
  await expect(page.getByTestId('testIDProductTileContainer').first()).toContainText(/^Dravonik.*4\d\s\d90\sKč/)

  // The second time, the lowest price lies above the former highest one.
  await press(page, 'Filtrovat')
  await press(page, /^Cena/)
  await page.getByRole('textbox', { name: 'Od' }).click()
  await page.keyboard.type('60000')
  await page.getByRole('textbox', { name: 'Do' }).click()
  await page.keyboard.type('70000', { delay: 200 })
  await press(page, 'Zobrazit')
  await expect(chips).toHaveText([/ZnačkaDravonik/, 'Cena60000 - 70000'])

  await press(page, 'Zrušit filtr Cena')
  await expect(count(page)).toHaveText('120 produktů')
  await press(page, 'Zrušit filtr Značka')
  await expect(count(page)).toHaveText('360 produktů')
  await expect(chips).toHaveCount(0)
})

test('a long list scrolls without blank areas in both layouts and rests while it is covered', async ({ page }) => {
  test.slow()
  await startAt(page, 'SpecCategoryList', { id: 'notebooky', name: 'Notebooky' })
  await expect(count(page)).toHaveText(/^12\d\d produktů$/)
  for (let pages = 2; pages <= 5; pages++) {
    await press(page, 'Zobrazit dalších 30')
    await expect(page.getByRole('button', { name: `Stránka ${pages}, právě zobrazená` })).toBeVisible()
  }
  const list = page.getByTestId('testIDProductList')

  for (const next of ['Zobrazit produkty v mřížce', 'Zobrazit produkty v řádcích', 'Zobrazit produkty v mřížce']) {
    const shares = await list.evaluate(async (view) => {
      const drawn = () => new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)))
      const shares: number[] = []
      // The first screen has the header, the last the pager.
      for (let top = 600; top < view.scrollHeight - 1500; top += 600) {
        view.scrollTop = top
        await drawn()
        const { top: upper, bottom, left, width } = view.getBoundingClientRect()
        const points = Array.from({ length: 20 }, (_, index) => upper + ((index + 0.5) * (bottom - upper)) / 20)
        const filled = points.filter((y) =>
          document.elementFromPoint(left + width / 4, y)?.closest('[data-testid=testIDProductTileContainer]'),
        )
        shares.push(filled.length / points.length)
      }
      view.scrollTop = 0
      return shares
    })
    expect(shares.length).toBeGreaterThan(20)
    expect(Math.min(...shares)).toBeGreaterThan(0.7)
    await press(page, next)
  }

  const getTop = () => list.evaluate((view) => Math.round(view.scrollTop))
  await list.evaluate((view) => {
    view.scrollTop = 3000
  })
  // By the route: the button for it stands above the list, which would have to be scrolled back.
  const openFilters = () => openRoute(page, 'CategoryFilter', { id: 'notebooky', name: 'Notebooky' })
  await openFilters()
  await expect(page.getByRole('button', { name: 'Značka' })).toBeVisible()
  expect(await page.getByTestId('testIDProductItemName').count()).toBeLessThan(40)
  await press(page, 'Zobrazit')
  await expect.poll(getTop).toBe(3000)

  // Products under new filters are looked at from the first one.
  await openFilters()
  await press(page, 'Značka')
  await page.getByRole('checkbox').first().click()
  await press(page, 'Zobrazit')
  await expect.poll(getTop).toBe(0)
})

test('the thumbs of a price range follow the finger and the arrows, and never pass each other', async ({ page }) => {
  await startAt(page, 'CategoryFilterList', {
    category: { id: 'notebooky', name: 'Notebooky' },
    filterId: 'price',
  })
  const [lower, upper] = [
    page.getByRole('slider', { name: 'Nejnižší hodnota' }),
    page.getByRole('slider', { name: 'Nejvyšší hodnota' }),
  ]
  const read = async (thumb: typeof lower, value: 'now' | 'min' | 'max') =>
    Number(await thumb.getAttribute(`aria-value${value}`))
  const highest = await read(upper, 'now')
  const lowest = await read(lower, 'now')
  await upper.focus()
  await page.keyboard.press('ArrowLeft')
  await expect.poll(() => read(upper, 'now')).toBeLessThan(highest)
  await page.keyboard.press('Home')
  await expect.poll(() => read(upper, 'now')).toBe(lowest)

  // Both stand at one place now; pulled to the right, the upper one moves.
  await upper.hover()
  await page.mouse.down()
  await page.mouse.move(2000, 0, { steps: 5 })
  await page.mouse.up()
  await expect.poll(() => read(upper, 'now')).toBe(highest)
  expect(await read(lower, 'now')).toBe(lowest)
})
