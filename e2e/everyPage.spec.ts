import type { Page } from '@playwright/test'
import axe from 'axe-core'
import { createSamplePages } from './samplePages.ts'
import { expect, test } from './shopTest.ts'
import { signIn } from './signIn.ts'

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
]

/** A page that never comes to rest, such as one with a moving banner, is judged as it stands then. */
const MOST_WAITING = 3000

const WITHOUT_MOTION =
  '* { animation-duration: 0s !important; animation-delay: 0s !important; transition: none !important }'

/** Of an unknown template, so that it does not open by itself. */
const PROMOTION = {
  templateId: '',
  title1: 'Jarní slevy',
  text2: 'S kódem',
  code: 'JARO',
  LinkText: 'Přejít',
  buttonUrl: '-',
}

/** Runs in the browser: what the open page shows now, and the faults that a customer would see in it. */
const lookAtPage = (route: string) => {
  // The pages of other tabs lie below the open one, hidden from screen readers only.
  const elements = [...document.querySelectorAll('#root *')].filter(
    (element) =>
      element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) &&
      !element.closest('[aria-hidden="true"]'),
  )
  const getOwnTexts = (element: Element) =>
    [...element.childNodes].flatMap((node) => (node instanceof Text && node.data.trim() ? [node.data] : []))
  const getLabels = (element: Element) =>
    ['aria-label', 'placeholder', 'alt'].flatMap((name) => element.getAttribute(name) ?? [])
  const texts = elements.flatMap((element) => [...getOwnTexts(element), ...getLabels(element)])

  const scrollsSideways = (element: Element | null): boolean =>
    element !== null &&
    (/auto|scroll/.test(getComputedStyle(element).overflowX) || scrollsSideways(element.parentElement))
  const isCut = (element: Element) => {
    const { left, right } = element.getBoundingClientRect()
    const crossesEdge = (left < -1 && right > 1) || (left < innerWidth - 1 && right > innerWidth + 1)
    return crossesEdge && !scrollsSideways(element)
  }
  const cut = elements.filter(
    (element) => (getOwnTexts(element).length > 0 || element.matches('img, svg, input, textarea')) && isCut(element),
  )

  const views = window.ryxPhone.calls('analytics.logEvent').map((call) => JSON.stringify(call.details))
  const isOpen = views.findLast((view) => view.includes('"screen_view"'))?.includes(`"${route}"`)
  const isBusy = elements.some((element) => element.ariaBusy === 'true')
  return {
    isToCome: texts.includes('Tato část aplikace bude brzy k dispozici.'),
    isReady: isOpen && !isBusy,
    size: document.body.innerHTML.length,
    faults: [
      ...(isOpen ? [] : ['it does not open']),
      ...(isBusy ? ['it goes on loading'] : []),
      ...texts.filter((text) => /\b(undefined|NaN|null)\b|\[object /.test(text)).map((text) => `raw code: ${text}`),
      ...texts.filter((text) => /^(Něco se pokazilo|Opakovat$)/.test(text)).map((text) => `an error page: ${text}`),
      ...cut.map((element) => `wider than the screen: ${element.outerHTML}`),
    ],
  }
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

/** Knows whether the browser waits for an answer, and gathers what it complains of. */
const listen = (page: Page) => {
  const requests = new Set<unknown>()
  const complaints: string[] = []
  page.on('request', (request) => requests.add(request))
  page.on('requestfinished', (request) => requests.delete(request))
  page.on('requestfailed', (request) => requests.delete(request))
  page.on('pageerror', (failure) => complaints.push(`thrown: ${failure}`))
  page.on('console', (message) => {
    if (message.type() === 'error' || message.type() === 'warning') complaints.push(`console: ${message.text()}`)
  })
  return { requests, complaints }
}

/** Markup keeps only what tells one element from another. */
const shorten = (fault: string) => fault.replace(/ (?!aria-|role|data-testid)[\w-]+="[^"]*"/g, '').slice(0, 250)

const SCREENS = ['LIGHT', 'DARK'].flatMap((theme) => [320, 390].map((width) => ({ theme, width })))

for (const who of ['guest', 'signedIn'] as const) {
  for (const { theme, width } of SCREENS) {
    test(`no page shows a fault: ${who}, ${theme}, ${width} px`, async ({ page, shop }) => {
      test.setTimeout(180_000)
      const pages = await createSamplePages(await signIn(page, shop, 'jana'))
      await shop.configure({ 'androidConfiguration.editableFullscreenBanner': JSON.stringify(PROMOTION) })
      if (who === 'guest') {
        await page.context().setStorageState({ cookies: [], origins: [] })
      }
      await page.addInitScript((choice) => localStorage.setItem('user_color_scheme', choice), theme)
      await page.setViewportSize({ width, height: 800 })
      const { requests, complaints } = listen(page)
      await page.goto('/About')
      await page.addStyleTag({ content: WITHOUT_MOTION })
      await page.evaluate(axe.source)

      const visit = async (name: string, params?: object) => {
        await page.evaluate(([route, given]) => window.ryxPhone.open(route, given), [name, params] as const)
        const giveUpAt = Date.now() + MOST_WAITING
        let seen = await page.evaluate(lookAtPage, name)
        let lastSize: number
        do {
          lastSize = seen.size
          await page.waitForTimeout(50)
          seen = await page.evaluate(lookAtPage, name)
        } while (Date.now() < giveUpAt && !(seen.isReady && seen.size === lastSize && requests.size === 0))

        const ownComplaints = complaints.splice(0)
        if (seen.isToCome) return []
        // Its rules take a while, and find the same at every width and for nearly every customer.
        const isForAxe = width === 390 && (who === 'signedIn' || !(name in pages.signedIn))
        const axeFaults = isForAxe ? await page.evaluate(findAxeFaults, GIVEN_COLOURS) : []
        return [...seen.faults, ...ownComplaints, ...axeFaults]
      }

      const pagesOfFault: Record<string, string[]> = {}
      for (const [name, params] of Object.entries(pages[who])) {
        for (const fault of new Set((await visit(name, params)).map(shorten))) {
          pagesOfFault[fault] = [...(pagesOfFault[fault] ?? []), name]
        }
      }
      expect(pagesOfFault).toEqual({})
    })
  }
}
