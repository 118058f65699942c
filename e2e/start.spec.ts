import { expect, test } from './shopTest.ts'

test('the splash stands there in the chosen theme before any script has come, and goes with the first page', async ({
  page,
}) => {
  await page.addInitScript(() => localStorage.setItem('user_color_scheme', 'DARK'))
  const scripts = Promise.withResolvers<void>()
  await page.route('**/*.js', async (route) => {
    await scripts.promise
    await route.continue()
  })
  await page.goto('/', { waitUntil: 'commit' })
  const splash = page.locator('#splash')
  await expect(splash).toBeVisible()
  await expect(splash).toHaveCSS('background-color', 'rgb(0, 0, 0)')

  scripts.resolve()
  await expect(splash).toHaveCount(0)
  await expect(page.getByRole('tab', { name: 'Domů' })).toBeVisible()
})

test('a browser that forbids storage shows the shop all the same', async ({ page, baseURL }) => {
  // A sandboxed frame has no storage, like a browser whose settings forbid it.
  await page.setContent(`<iframe sandbox="allow-scripts" src="${baseURL}" width="390" height="800"></iframe>`)
  const shop = page.frameLocator('iframe')
  await shop.getByRole('tab', { name: 'Kategorie' }).click()
  await expect(shop.getByTestId('testIDCategoryItem').filter({ visible: true }).first()).toBeVisible()
})
