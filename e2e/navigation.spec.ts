import type { Page } from '@playwright/test'
import { fillCart } from '../shop-server/testShop.ts'
import { getButton, getLink, getTitle } from './find.ts'
import { openRoute, startAt } from './phone.ts'
import { expect, test } from './shopTest.ts'
import { signIn } from './signIn.ts'

const getTab = (page: Page, name: string) => page.getByRole('tab', { name })
const getBasketButton = (page: Page) => page.getByRole('button', { name: /^Košík/ })
const isTabOpen = (page: Page, name: string) => expect(getTab(page, name)).toHaveAttribute('aria-selected', 'true')
const getAddress = (page: Page) => new URL(page.url()).pathname + new URL(page.url()).search

test('the back button of the browser does what that of a phone does', async ({ page, baseURL }) => {
  await page.goto('about:blank')
  await page.goto('/')
  await getTab(page, 'Kategorie').click()
  await page.getByText('Notebooky', { exact: true }).filter({ visible: true }).click()
  await expect(page.getByText('Počítače a notebooky').filter({ visible: true })).toHaveCount(0)
  await getBasketButton(page).click()
  await expect(getTitle(page, 'Košík')).toBeVisible()
  await expect(getTab(page, 'Kategorie')).toBeHidden()
  expect(getAddress(page)).toBe('/')

  await page.goBack()
  await expect(getTitle(page, 'Košík')).toBeHidden()
  await page.goForward()
  await expect(getTitle(page, 'Košík')).toBeVisible()

  // The arrow in the header and the browser's button share one way back.
  await getButton(page, 'Zpět').click()
  await isTabOpen(page, 'Kategorie')
  await page.goBack()
  await expect(page.getByText('Počítače a notebooky').filter({ visible: true })).toHaveCount(1)
  await page.goBack()
  await isTabOpen(page, 'Domů')
  await page.goBack()
  expect(page.url()).not.toContain(baseURL)
})

test('leaving several pages at once leaves their entries in the history too', async ({ page }) => {
  await page.goto('/')
  await getTab(page, 'Hledat').click()
  await openRoute(page, 'RootProductDetail', { item: { id: '1' } })
  await getBasketButton(page).click()
  await getTitle(page, 'Košík').click()
  await isTabOpen(page, 'Domů')

  await page.goBack()
  expect(page.url()).toBe('about:blank')
})

test('a reload starts at the home page, and one step back leaves the shop', async ({ page }) => {
  await startAt(page, 'RootOffice')
  await openRoute(page, 'RootProductReviews', { productId: '1', reviewRestriction: 'ALLOW' })
  await expect(getTitle(page, 'Hodnocení produktu')).toBeVisible()

  await page.reload()
  await isTabOpen(page, 'Domů')
  expect(getAddress(page)).toBe('/')
  await expect.poll(() => page.evaluate(() => history.state.place)).toBe(0)
  await page.goBack()
  expect(page.url()).toBe('about:blank')
})

test('a link opens a public page over the home page, any other link the home page', async ({ page }) => {
  await page.goto('/RootOfficeDetail?id=praha')
  await expect(getTitle(page, 'Detail pobočky')).toBeVisible()
  expect(getAddress(page)).toBe('/')
  await page.goBack()
  await isTabOpen(page, 'Domů')

  await page.goto('/TestingPage')
  await isTabOpen(page, 'Domů')
  expect(getAddress(page)).toBe('/')
})

test('a customer empties the basket from its header, and going back first closes the question', async ({
  page,
  shop,
}) => {
  await fillCart(await signIn(page, shop, 'jana'), 2)
  await page.goto('/')
  await expect(page.getByTestId('testIDHeaderLOGO')).toBeVisible()
  await expect(getBasketButton(page)).toHaveText('2')
  await getBasketButton(page).click()

  await getButton(page, 'Vysypat košík').click()
  await expect(page.getByRole('dialog')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(getTitle(page, 'Košík')).toBeVisible()

  await getButton(page, 'Vysypat košík').click()
  await getButton(page, 'Potvrdit').click()
  await expect(getButton(page, 'Vysypat košík')).toHaveCount(0)
  await page.goBack()
  await expect(getBasketButton(page)).toHaveText('')
})

test('a product leads back to the page that it was pressed on, also to the thanks for an order', async ({
  page,
  shop,
}) => {
  const { id, name } = await fillCart(await signIn(page, shop, 'jana'))
  const product = getLink(page, name).first()
  await startAt(page, 'RootProductDetail', { item: { id } })
  await getBasketButton(page).click()
  await getButton(page, 'Pokračovat').click()
  await product.dblclick()
  await expect(getTitle(page, name)).toBeVisible()
  await getButton(page, 'Zpět').click()

  await getButton(page, 'Vyberte typ dopravy').click()
  await page.getByRole('radio', { name: /^PPL/ }).click()
  await getButton(page, 'Vyberte typ platby').click()
  await page.getByRole('radio', { name: /Dobírkou/ }).click()
  await page.getByTestId('testIDFinishOrder').click()
  const thanks = getTitle(page, 'Děkujeme za vaši objednávku')
  await expect(thanks).toBeVisible()

  // The basket opens anew: going back to the one below would close the thank-you page.
  await product.click()
  await getBasketButton(page).click()
  await expect(getTitle(page, 'Košík')).toBeVisible()
  await page.goBack()
  await expect(getTitle(page, name)).toBeVisible()
  await page.goBack()
  await expect(thanks).toBeVisible()
  await page.goBack()
  await isTabOpen(page, 'Domů')
})

test('the tabs make room for the keyboard', async ({ page }) => {
  await page.goto('/')
  await getTab(page, 'Hledat').click()
  await page.getByRole('textbox').focus()
  await expect(getTab(page, 'Hledat')).toBeHidden()
  await page.getByRole('textbox').blur()
  await expect(getTab(page, 'Hledat')).toBeVisible()
})

test('a shop that sends its customers to the web keeps only the home tab', async ({ page, shop }) => {
  await shop.configure({ 'androidConfiguration.redirectAppToUrl': 'https://www.ryx.example' })
  await page.goto('/')
  await expect(page.getByRole('tab')).toHaveText(['Domů'])
  await expect(getBasketButton(page)).toBeHidden()
  await expect(page.getByText('přihlásit se?')).toBeHidden()
})

test('a category found by the search leads back to the results, whatever the category tab showed before', async ({
  page,
}) => {
  await page.goto('/')
  await getTab(page, 'Kategorie').click()
  await page.getByText('Notebooky', { exact: true }).filter({ visible: true }).click()
  await getTab(page, 'Hledat').click()
  await page.getByTestId('testIDSearchInputTest').fill('sluchátka')
  const found = page.getByTestId('testIDCategorySearchItem').first()

  await found.click()
  await isTabOpen(page, 'Kategorie')
  await expect(page.getByRole('tab')).toHaveCount(5)
  await page.goBack()

  await found.click()
  await isTabOpen(page, 'Kategorie')
  await getTab(page, 'Hledat').click()
  await expect(found).toBeVisible()
})

test('another sale begins with its first products, and a sale that is a category leads back to the menu', async ({
  page,
}) => {
  await page.goto('/')
  const openSale = (id: string) =>
    openRoute(page, 'CategorySalesProductsList', { id, name: id, stickerSemanticUrl: id })
  const getPage = (number: number) => getButton(page, `Stránka ${number}, právě zobrazená`)
  await openSale('novinky')
  await getButton(page, 'Stránka 2').click()
  await expect(getPage(2)).toBeVisible()
  await openSale('prave-zlevneno')
  await expect(getPage(1)).toBeVisible()

  await openRoute(page, 'SpecCategoryList', { id: 'notebooky', name: 'Notebooky' })
  await openRoute(page, 'CategorySalesMenuList')
  await page.getByText('Televize až domů').click()
  await expect(page.getByTestId('testIDProductsCount').filter({ visible: true })).toBeVisible()
  await page.goBack()
  await expect(page.getByText('Televize až domů')).toBeVisible()
})

test('a page whose code does not arrive says so, and opens when asked for again', async ({ page }) => {
  await page.goto('/')
  await expect(getTab(page, 'Domů')).toBeVisible()
  let requests = 0
  await page.route(/NotificationPage/, (route) => {
    requests++
    return route.abort()
  })
  await openRoute(page, 'RootNotification')
  const again = getButton(page, 'Opakovat')
  await expect(again).toBeVisible()
  expect(requests).toBeLessThan(3)

  await page.unroute(/NotificationPage/)
  await again.click()
  await expect(again).toBeHidden()
  await expect(page.getByText('Něco se pokazilo...')).toBeHidden()
})
