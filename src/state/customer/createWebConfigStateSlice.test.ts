import '../../../tests/phone'
import { useStore } from '../store/useStore'

const HOUR = 3_600_000
const DAY = 24 * HOUR
const NOW = new Date('2026-05-04T08:00:00Z').getTime()
const BANNER = { templateId: 'V1', validFrom: NOW - DAY, validTo: NOW + 10 * DAY, title1: 'Sleva' }

beforeEach(() => {
  jest.useFakeTimers({ now: NOW })
  useStore.setState(useStore.getInitialState(), true)
})
afterEach(() => jest.useRealTimers())

it.each([
  { when: 'it was never shown, whatever its dates', shown: null, banner: { ...BANNER, validTo: NOW - 1 }, due: true },
  { when: 'its template is unknown', shown: null, banner: { ...BANNER, templateId: 'V2' }, due: false },
  { when: 'it changed since it was shown', shown: BANNER, banner: { ...BANNER, title1: 'Výprodej' }, due: true },
  { when: 'it was just shown', shown: BANNER, banner: BANNER, due: false },
  { when: 'an hour has passed', shown: BANNER, banner: BANNER, wait: HOUR + 1, due: true },
  { when: 'it has to rest longer', shown: { ...BANNER, repeatViewAfterDays: 3 }, wait: 2 * DAY, due: false },
  { when: 'its days of rest are over', shown: { ...BANNER, repeatViewAfterDays: 3 }, wait: 3 * DAY + 1, due: true },
  { when: 'its time is over', shown: BANNER, banner: BANNER, wait: 11 * DAY, due: false },
])('the full-screen banner is due: $due, when $when', ({ shown, banner = shown, wait = 0, due }) => {
  const { update, checkShouldReveal } = useStore.getState().adBanner
  update(shown ?? undefined)
  jest.setSystemTime(NOW + wait)
  expect(checkShouldReveal(banner ?? undefined)).toBe(due)
})

it.each([
  { when: 'its time has come', enabled: true, from: NOW - 1, to: NOW + HOUR, isActive: true },
  { when: 'it has been on since the beginning of time', enabled: true, from: 0, to: NOW + HOUR, isActive: true },
  { when: 'it begins this very moment', enabled: true, from: NOW, to: NOW + HOUR, isActive: false },
  { when: 'it ends this very moment', enabled: true, from: NOW - HOUR, to: NOW, isActive: false },
  { when: 'the shop has switched it off', enabled: false, from: NOW - 1, to: NOW + HOUR, isActive: false },
  { when: 'the shop names no time', enabled: true, from: undefined, to: undefined, isActive: false },
])('Black Friday is on: $isActive, when $when', ({ enabled, from, to, isActive }) => {
  useStore.getState().init({
    'timeLimitedOffersConfiguration.enabled': enabled,
    'timeLimitedOffersConfiguration.enabledFrom': from,
    'timeLimitedOffersConfiguration.enabledTo': to,
  })
  useStore.getState().blackFriday.checkIsBlackFridayServerActive()
  expect(useStore.getState().blackFriday.isBlackFridayServerActive).toBe(isActive)
})
