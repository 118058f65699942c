// Photographs the pages of the exported application as a signed-in customer sees them, in both themes and two widths,
// into the folder pictures/ or a given one. `npm run pictures Order` takes only pages whose route name has that word.
import { mkdirSync } from 'node:fs'
import { createSamplePages } from '../e2e/samplePages.ts'
import { signIn } from '../e2e/signIn.ts'
import { visitPages } from '../e2e/visitPages.ts'
import { type Theme, withBrowser } from './browser.ts'

const HEIGHT = 844
/** A long page is shown to its end, a listing without one is not. */
const MOST_HEIGHT = 3 * HEIGHT

const [word, folder = 'pictures'] = process.argv.slice(2)
mkdirSync(folder, { recursive: true })

await withBrowser(async (open, shop) => {
  const doors = shop.environment('production')
  const pages = await createSamplePages(await signIn(await open(), doors, 'jana'), word)
  const isForGuests = (name: string) => !(name in pages.signedIn)
  const scenes = Object.entries({ ...pages.guest, ...pages.signedIn })

  const photograph = async (theme: Theme, width: number, isGuest: boolean) => {
    const ownScenes = scenes.filter(([name]) => isForGuests(name) === isGuest)
    if (ownScenes.length === 0) return
    const page = await open({ theme, width, path: '/favicon.ico' })
    if (!isGuest) await signIn(page, doors, 'jana')
    const { visit, waitForRest } = await visitPages(page)

    for (const [name, params] of ownScenes) {
      const { hiddenHeight, faults } = await visit(name, params)
      await page.setViewportSize({ width, height: Math.min(HEIGHT + hiddenHeight, MOST_HEIGHT) })
      await waitForRest(name)
      const path = `${folder}/${name}-${theme.toLowerCase()}-${width}.png`
      await page.screenshot({ path })
      console.log([path, ...faults].join('\n  '))
      await page.setViewportSize({ width, height: HEIGHT })
    }
  }
  const screens = (['LIGHT', 'DARK'] as const).flatMap((theme) => [320, 390].map((width) => ({ theme, width })))
  await Promise.all(
    screens.map(async ({ theme, width }) => {
      await photograph(theme, width, false)
      await photograph(theme, width, true)
    }),
  )
})
