import axe from 'axe-core'
import { createSamplePages } from './samplePages.ts'
import { expect, test } from './shopTest.ts'
import { signIn } from './signIn.ts'
import { visitPages } from './visitPages.ts'

// A recording of every step would take longer than the steps.
test.use({ trace: 'off' })

/** Texts that are hard to read only because of the colours that the design gives them. */
const GIVEN_COLOURS = [
  '#777777 on #ffffff',
  '#999999 on #ffffff',
  '#2b9b11 on #ffffff',
  '#e9a400 on #ffffff',
  '#3a8cbb on #ffffff',
  '#3a8cbb on #222222',
  '#ffffff on #539e55',
  '#e0595e on #222222',
  '#d91f29 on #222222',
  '#ffffff on #ed6c21',
  '#ffffff on #7f8c8d',
  '#ffffff on #da7698',
  '#ffffff on #80a8cc',
  '#ffffff on #f0c018',
  '#ffffff on #46a128',
]

/** The template is unknown to the application, so that the promotion does not open by itself. */
const PROMOTION = {
  templateId: '',
  title1: 'Jarní slevy',
  text2: 'S kódem',
  code: 'JARO',
  LinkText: 'Přejít',
  buttonUrl: '-',
}

/** Runs in the browser, where the library was put before. */
const findAxeFaults = async (givenColours: string[]) => {
  const { violations } = await (window as unknown as { axe: typeof axe }).axe.run({ resultTypes: ['violations'] })
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes.flatMap(({ any, html }) => {
        const { fgColor, bgColor } = any[0]?.data ?? {}
        const colours = `${fgColor} on ${bgColor}`
        if (!fgColor) return `${id}: ${html}`
        return givenColours.includes(colours) ? [] : `${id}, ${colours}: ${html}`
      }),
    )
}

/** Markup keeps only what tells one element from another. */
const shorten = (fault: string) => fault.replace(/ (?!aria-|role|data-testid)[\w-]+="[^"]*"/g, '').slice(0, 250)

/** The application is started anew after so many pages. Those that lie open below a page are examined again with it. */
const MOST_PAGES = 12

/** A narrow Android phone with three buttons below the page, and an iPhone, as if its camera stood at the side. */
const PHONES = [
  { width: 320, insets: { top: 24, bottom: 48 } },
  { width: 390, insets: { top: 47, bottom: 34, left: 30 } },
]
const SCREENS = ['LIGHT', 'DARK'].flatMap((theme) => PHONES.map((phone) => ({ theme, ...phone })))

for (const who of ['guest', 'signedIn'] as const) {
  for (const { theme, width, insets } of SCREENS) {
    test(`no page shows a fault: ${who}, ${theme}, ${width} px`, async ({ page, shop }) => {
      test.setTimeout(180_000)
      // `RYX_PAGES=Order npm run e2e everyPage` looks only at pages whose name has that word.
      const pages = await createSamplePages(await signIn(page, shop, 'jana'), process.env.RYX_PAGES)
      await shop.configure({ 'androidConfiguration.editableFullscreenBanner': JSON.stringify(PROMOTION) })
      if (who === 'guest') {
        await page.context().setStorageState({ cookies: [], origins: [] })
      }
      await page.addInitScript((choice) => localStorage.setItem('user_color_scheme', choice), theme)
      await page.setViewportSize({ width, height: 800 })
      const pagesOfFault: Record<string, string[]> = {}
      const all = Object.entries(pages[who])
      for (let first = 0; first < all.length; first += MOST_PAGES) {
        const { visit } = await visitPages(page, insets)
        await page.evaluate(axe.source)
        for (const [name, params] of all.slice(first, first + MOST_PAGES)) {
          const { faults } = await visit(name, params)
          // axe is slow, and finds the same faults at every width and for nearly every customer.
          const isForAxe = width === 390 && (who === 'signedIn' || !(name in pages.signedIn))
          const axeFaults = isForAxe ? await page.evaluate(findAxeFaults, GIVEN_COLOURS) : []
          for (const fault of new Set([...faults, ...axeFaults].map(shorten))) {
            pagesOfFault[fault] = [...(pagesOfFault[fault] ?? []), name]
          }
        }
      }
      expect(pagesOfFault).toEqual({})
    })
  }
}
