import type { Page } from '@playwright/test'
import { openRoute } from './phone.ts'

/** A page that never comes to rest, such as one with a moving banner, is taken as it stands then. */
const MOST_WAITING = 3000

const WITHOUT_MOTION =
  '* { animation-duration: 0s !important; animation-delay: 0s !important; transition: none !important }'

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
    isReady: isOpen && !isBusy,
    size: document.body.innerHTML.length,
    hiddenHeight: Math.max(
      0,
      ...elements
        .filter((element) => /auto|scroll/.test(getComputedStyle(element).overflowY))
        .map(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight),
    ),
    faults: [
      ...(isOpen ? [] : ['it does not open']),
      ...(isBusy ? ['it goes on loading'] : []),
      // The staff's page writes out that no other version is set.
      ...texts
        .filter((text) => /(?<!Volitelná verze: ")\b(undefined|NaN|null)\b|\[object /.test(text))
        .map((text) => `raw code: ${text}`),
      ...texts.filter((text) => /^(Něco se pokazilo|Opakovat$)/.test(text)).map((text) => `an error page: ${text}`),
      ...cut.map((element) => `wider than the screen: ${element.outerHTML}`),
    ],
  }
}

/** Opens pages of the started application one after another, and tells what each shows when it has come to rest. */
export const visitPages = async (page: Page) => {
  const requests = new Set<unknown>()
  const complaints: string[] = []
  page.on('request', (request) => requests.add(request))
  page.on('requestfinished', (request) => requests.delete(request))
  page.on('requestfailed', (request) => requests.delete(request))
  page.on('pageerror', (failure) => complaints.push(`thrown: ${failure}`))
  page.on('console', (message) => {
    if (message.type() === 'error' || message.type() === 'warning') complaints.push(`console: ${message.text()}`)
  })
  await page.goto('/About')
  await page.addStyleTag({ content: WITHOUT_MOTION })

  const waitForRest = async (name: string) => {
    const giveUpAt = Date.now() + MOST_WAITING
    let seen = await page.evaluate(lookAtPage, name)
    let lastSize: number
    do {
      lastSize = seen.size
      await page.waitForTimeout(50)
      seen = await page.evaluate(lookAtPage, name)
    } while (Date.now() < giveUpAt && !(seen.isReady && seen.size === lastSize && requests.size === 0))
    return { ...seen, faults: [...seen.faults, ...complaints.splice(0)] }
  }

  const visit = async (name: string, params?: object) => {
    await openRoute(page, name, params)
    return waitForRest(name)
  }
  return { visit, waitForRest }
}
