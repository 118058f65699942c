import { expect, test } from '../shopTest.ts'

test('what a customer typed last is found, sorted, and offered again after a restart', async ({ page, shop }) => {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Hledat' }).click()
  const field = page.getByTestId('testIDSearchInputTest')
  // The listing of a category stays in its own tab.
  const products = page.getByTestId('testIDProductTileContainer').filter({ visible: true })
  const phrases = page.getByTestId('testIDLastSearchedPhrase')
  await expect(field).toBeFocused()

  // The answer to the first text comes when the second one has long been typed.
  await shop.tellAnswer({ path: 'search/products', delay: 3000 })
  await field.pressSequentially('slu')
  await page.waitForRequest(/search\/products/)
  await field.pressSequentially('chátka')
  await expect(products.first()).toContainText(/Kč/)
  await expect(field).toHaveValue('sluchátka')
  await expect(field).toBeFocused()
  await expect(page.getByTestId('testIDCategorySearchItem').first()).toContainText('Sluchátka')

  const sortedSearch = page.waitForResponse(/sort=PRICE&direction=DESC/)
  await page.getByRole('radio', { name: 'Nejdražší' }).click()
  await sortedSearch
  await expect(products.first()).toBeVisible()
  const dearest = await products.first().getByTestId('testIDProductItemName').innerText()

  // Back from a category, the customer finds the search results again.
  await page.getByTestId('testIDCategorySearchItem').first().click()
  await expect(page.getByRole('button', { name: 'Filtrovat' })).toBeVisible()
  await page.goBack()
  await expect(products.first()).toContainText(dearest)

  await page.reload()
  await page.getByRole('tab', { name: 'Hledat' }).click()
  await expect(phrases).toHaveText(['sluchátka'])
  await phrases.click()
  await expect(products.first()).toContainText(dearest)
})
