import type { Page } from '@playwright/test'
import { type Insets, openRoute, playInsets } from './phone.ts'

/** A page that never comes to rest, such as one with a moving banner, is taken as it stands then. */
const MOST_WAITING = 3000

const WITHOUT_MOTION =
  '* { animation-duration: 0s !important; animation-delay: 0s !important; transition: none !important }'

/** Runs in the browser: what the open page shows now, and the faults that a customer would see in it. */
const lookAtPage = ({ route, insets }: { route: string; insets: Insets }) => {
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

  /** How far the element can still be moved down and up by scrolling. */
  const getWay = (element: Element | null): { down: number; up: number } => {
    if (!element) return { down: 0, up: 0 }
    const { down, up } = getWay(element.parentElement)
    if (!/auto|scroll/.test(getComputedStyle(element).overflowY)) return { down, up }
    const { scrollTop, scrollHeight, clientHeight } = element
    return { down: down + scrollTop, up: up + scrollHeight - clientHeight - scrollTop }
  }
  // An open keyboard stands above the lower bar.
  const lowerBar = document.activeElement?.matches('input, textarea') ? 0 : insets.bottom
  const isUnderBar = (element: Element) => {
    const { top, bottom, height } = element.getBoundingClientRect()
    const { down, up } = getWay(element.parentElement)
    return height > 0 && (top + down < insets.top - 1 || bottom - up > innerHeight - lowerBar + 1)
  }
  const covered = elements.filter(
    (element) => element.matches('a, button, input, textarea, [tabindex="0"]') && isUnderBar(element),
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
      ...covered.map((element) => `under the phone's own bars: ${element.outerHTML}`),
    ],
  }
}

/** Opens pages of the started application one after another, and tells what each shows when it has come to rest. */
export const visitPages = async (page: Page, insets: Insets = { top: 0, bottom: 0 }) => {
  const requests = new Set<unknown>()
  const complaints: string[] = []
  page.on('request', (request) => requests.add(request))
  page.on('requestfinished', (request) => requests.delete(request))
  page.on('requestfailed', (request) => requests.delete(request))
  page.on('pageerror', (failure) => complaints.push(`thrown: ${failure}`))
  page.on('console', (message) => {
    if (message.type() === 'error' || message.type() === 'warning') complaints.push(`console: ${message.text()}`)
  })
  await playInsets(page, insets)
  await page.goto('/About')
  await page.addStyleTag({ content: WITHOUT_MOTION })

  const waitForRest = async (name: string) => {
    const giveUpAt = Date.now() + MOST_WAITING
    let seen = await page.evaluate(lookAtPage, { route: name, insets })
    let lastSize: number
    do {
      lastSize = seen.size
      await page.waitForTimeout(50)
      seen = await page.evaluate(lookAtPage, { route: name, insets })
    } while (Date.now() < giveUpAt && !(seen.isReady && seen.size === lastSize && requests.size === 0))
    return { ...seen, faults: [...seen.faults, ...complaints.splice(0)] }
  }

  const visit = async (name: string, params?: object) => {
    await openRoute(page, name, params)
    return waitForRest(name)
  }
  return { visit, waitForRest }
}
