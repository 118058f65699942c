// Takes pictures of the pages of the exported application, in the light and the dark theme, into the folder pictures/.
// `npm run pictures -- kategorie` takes only those whose name contains the word.
import { mkdirSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { type Theme, withBrowser } from './browser.ts'

const FOLDER = 'pictures'

/** The way from the start of the application to a page. */
const SCENES: Record<string, (page: Page) => Promise<void>> = {
  home: async () => {},
  categories: (page) => page.getByTestId('testIDtabBarCategory').click(),
  magazine: (page) => page.getByRole('tab', { name: 'Magazín' }).click(),
  search: (page) => page.getByRole('tab', { name: 'Hledat' }).click(),
  account: (page) => page.getByTestId('testIDtabBarMyRYX').click(),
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
