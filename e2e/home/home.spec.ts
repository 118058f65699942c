import type { Page } from '@playwright/test'
import { connectPhone } from '../../shop-server/connectPhone.ts'
import { fillCart, orderCart } from '../../shop-server/testShop.ts'
import { getButton, getTitle } from '../find.ts'
import { leaveWhile } from '../phone.ts'
import { expect, test } from '../shopTest.ts'
import { signIn } from '../signIn.ts'

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE

const list = (page: Page) => page.getByTestId('testIDHomePageSectionList')
const homeTab = (page: Page) => page.getByRole('tab', { name: 'Domů' }).filter({ visible: true })
const scrollDownTo = async (page: Page, name: string) => {
  await expect(async () => {
    await list(page).evaluate((element) => element.scrollBy(0, 500))
    await expect(getTitle(page, name)).toBeInViewport({ timeout: 300 })
  }).toPass()
}

test('a guest goes down the home page to a product and back, and a press on the tab leads to the top', async ({
  page,
  shop,
}) => {
  const { data: sections } = await connectPhone(shop.apiUrl).send('GET 1.1/products/homepage')
  const { name: title = '', products: [product] = [] } = sections[1] ?? {}
  await page.goto('/')
  await expect(page.getByTestId('testIDBanner').first()).toBeVisible()
  await expect(page.getByTestId('testIDCategoryItem').first()).toBeVisible()

  await scrollDownTo(page, title)
  const name = product?.name ?? ''
  await page.getByTestId('testIDProductTile').filter({ hasText: name }).click()
  await expect(getButton(page, 'Přidat do košíku').first()).toBeVisible()
  await page.goBack()
  await expect(getTitle(page, title)).toBeInViewport()

  await homeTab(page).click()
  await expect(page.getByTestId('testIDHomepageSearchBar')).toBeInViewport()
})

test('the home page is drawn to its last section although the browser is never idle, as while somebody scrolls', async ({
  page,
  shop,
}) => {
  const { data: sections } = await connectPhone(shop.apiUrl).send('GET 1.1/products/homepage')
  await page.addInitScript(() => {
    window.requestIdleCallback = () => 0
  })
  await page.goto('/')
  await scrollDownTo(page, sections.at(-1)?.name ?? '')
})

test('an offer is bought from, and ends while it is looked at', async ({ page, shop }) => {
  const { data: offers } = await connectPhone(shop.apiUrl).send('GET 1.0/timeLimitedOffers/banners')
  const [offer] = offers.filter(({ validFrom }) => validFrom < Date.now())
  const ending = { ...offer, validTo: Date.now() + MINUTE }
  await shop.tellAnswer({ path: 'timeLimitedOffers/banners', body: [ending], times: 9 })
  await page.clock.install()
  await page.goto('/')

  await scrollDownTo(page, 'Pouze dnes!')
  const add = getButton(page, 'Přidat do košíku').first()
  await add.click()
  await expect(getButton(page, 'V košíku')).toBeVisible()

  await page.clock.runFor(MINUTE)
  await expect(getTitle(page, 'Vyprodáno')).toBeVisible()
  await expect(add).toHaveCount(0)
  await getButton(page, 'Vyprodáno').first().click({ force: true })
  await expect(homeTab(page)).toBeVisible()
})

test("a customer who takes up the phone the next morning finds today's offers and products", async ({ page, shop }) => {
  const phone = connectPhone(shop.apiUrl)
  const { data: sections } = await phone.send('GET 1.1/products/homepage')
  const { data: offers } = await phone.send('GET 1.0/timeLimitedOffers/banners')
  await page.clock.install()
  await page.goto('/')
  await scrollDownTo(page, 'Pouze dnes!')

  const ofToday = offers.map((offer) => ({ ...offer, validFrom: offer.validFrom + DAY, validTo: offer.validTo + DAY }))
  const [first, ...others] = sections
  await leaveWhile(page, async () => {
    await shop.setClockOffset(DAY)
    await page.clock.fastForward(DAY)
    await shop.tellAnswer({ path: 'timeLimitedOffers/banners', body: ofToday })
    await shop.tellAnswer({ path: 'products/homepage', body: [{ ...first, name: 'Dnešní výběr' }, ...others] })
  })
  await expect(getTitle(page, 'Dnešní výběr')).toBeVisible()
  await expect(getTitle(page, 'Pouze dnes!')).toBeVisible()
  await expect(getButton(page, 'Přidat do košíku').first()).toBeVisible()
})

test('a partner’s promotion comes once, gives its code and leads to the partner', async ({ page, context, shop }) => {
  const promotion = {
    templateId: 'V1',
    validFrom: Date.now() - DAY,
    validTo: Date.now() + DAY,
    repeatViewAfterDays: 3,
    promoId: 'p1',
    promoName: 'Jaro',
    title1: 'Jarní slevy',
    title2: 'na Tavoro',
    text1: 'Nakupte výhodně',
    text2: 'S kódem',
    code: 'JARO',
    LinkText: 'Přejít na Tavoro',
    buttonUrl: `${shop.apiUrl}1.0/banners`,
  }
  await shop.configure({ 'androidConfiguration.editableFullscreenBanner': JSON.stringify(promotion) })
  await page.goto('/')
  await expect(getTitle(page, /Jarní slevy/)).toBeVisible()

  await getButton(page, /JARO/).dblclick()
  await expect(page.getByText('Zkopírováno do schránky.')).toHaveCount(1)
  const partner = context.waitForEvent('page')
  await page.getByRole('link', { name: 'Přejít na Tavoro' }).filter({ visible: true }).click()
  await (await partner).close()
  const clicks = await page.evaluate(() =>
    window.ryxPhone.calls('analytics.logEvent').filter(({ details }) => JSON.stringify(details).includes('"p1"')),
  )
  expect(clicks).toHaveLength(1)

  await getButton(page, 'Zavřít').click()
  await expect(page.getByTestId('testIDHomepageSearchBar')).toBeVisible()
  await page.reload()
  await expect(page.getByTestId('testIDTavoroBanner').first()).toBeAttached()
  await expect(getTitle(page, /Jarní slevy/)).toHaveCount(0)
})

test('an order that waits in a store is brought to the counter', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  await fillCart(phone)
  const { order } = await orderCart(phone)
  await shop.setClockOffset(4 * MINUTE)
  await page.goto('/')

  const card = page.getByTestId('testIDContactlessCard')
  await expect(card).toContainText(order.transportName)
  await card.getByRole('button', { name: 'Vyzvednout objednávku' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Vyzvednout objednávku' }).click()
  await expect(page.getByText('Zrychlený výdej se připravuje.')).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await page.reload()
  await expect(card).toContainText('Objednávku právě připravujeme')
  await shop.setClockOffset(9 * MINUTE)
  await page.reload()
  await expect(card).toContainText(`PIN ${order.pin}`)
})

test('a menu that could not be read is read again, and nothing else waits for it', async ({ page, shop }) => {
  await shop.tellAnswer({ path: 'categories/red-menu-tree', status: 404 })
  await page.goto('/')
  await expect(getTitle(page, 'Nejprodávanější')).toBeVisible()
  await getButton(page, 'Opakovat').click()
  await expect(page.getByTestId('testIDCategoryItem').first()).toBeVisible()
})
