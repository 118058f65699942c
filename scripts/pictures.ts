// Takes pictures of the pages of the exported application, in the light and the dark theme, into the folder pictures/.
// `npm run pictures -- kategorie` takes only those whose name contains the word.
import { mkdirSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { type Theme, withBrowser } from './browser.ts'

const FOLDER = 'pictures'

const open =
  (...way: Parameters<Window['ryxPhone']['open']>) =>
  (page: Page) =>
    page.evaluate((target) => window.ryxPhone.open(...target), way)
const press = (page: Page, name: string) => page.getByRole('button', { name }).filter({ visible: true }).first().click()
const type = async (page: Page, text: string) => {
  await open('Search')(page)
  await page.getByRole('textbox').filter({ visible: true }).fill(text)
  await page.waitForTimeout(1500)
}

const NOTEBOOKS = { id: 'notebooky', name: 'Notebooky' }
const openNotebooks = open('SpecCategoryList', NOTEBOOKS)

/** The way from the start of the application to a page. */
const SCENES: Record<string, (page: Page) => Promise<void>> = {
  home: async () => {},
  'home-sections': async (page) => {
    const list = page.getByTestId('testIDHomePageSectionList')
    await list.getByRole('heading').first().waitFor()
    await list.evaluate((element) => element.scrollBy(0, 900))
  },
  'category-menu': open('CategoryRedMenu'),
  'category-rows': openNotebooks,
  'category-grid': async (page) => {
    await openNotebooks(page)
    await press(page, 'Zobrazit produkty v mřížce')
  },
  'category-sorts': async (page) => {
    await openNotebooks(page)
    await press(page, 'Řazení')
  },
  'category-filters': open('CategoryFilter', NOTEBOOKS),
  'category-sales': open('CategorySalesMenuList'),
  'search-empty': open('Search'),
  'search-results': (page) => type(page, 'telefon'),
  'search-nothing': (page) => type(page, 'qwxyz'),
  product: open('RootProductDetail', { item: { id: 'SI.100701-AAAAAAAAAAAAAAAA' } }),
  'address-form': open('RootBasketAddress'),
  'sign-in-needed': open('RootNotification'),
  'basket-empty': open('RootBasket'),
  basket: async (page) => {
    await openNotebooks(page)
    await page.getByTestId('testIDProductTileContainer').first().click()
    await press(page, 'Přidat do košíku')
    await open('RootBasket')(page)
    await page.getByTestId('testIDItemInBasket').waitFor()
  },
  'pickup-list': open('RootPickupPointsList'),
  'pickup-map': open('RootPickupPointsMap'),
  'pickup-store': open('RootOfficeDetail', { id: 'ryx0001' }),
  'sign-in': open('RootSignIn'),
  'sign-up': open('RootSignUp'),
  about: open('About'),
  licences: open('LicensesPage'),
  'account-guest': open('UnAuth'),
  magazine: open('PlimMag'),
  article: async (page) => {
    await open('PlimMag')(page)
    await page.getByRole('link', { name: 'min čtení' }).first().click()
  },
  'dark-mode': open('DarkModePage'),
}

const [wanted = ''] = process.argv.slice(2)
const themes: Theme[] = ['LIGHT', 'DARK']
mkdirSync(FOLDER, { recursive: true })

await withBrowser(async (open) => {
  for (const [name, walk] of Object.entries(SCENES).filter(([name]) => name.includes(wanted))) {
    for (const theme of themes) {
      const page = await open({ theme })
      await walk(page)
      await page.waitForLoadState('networkidle')
      await page.screenshot({ path: `${FOLDER}/${name}-${theme.toLowerCase()}.png`, animations: 'disabled' })
      await page.context().close()
    }
    console.log(`${FOLDER}/${name}-*.png`)
  }
})
