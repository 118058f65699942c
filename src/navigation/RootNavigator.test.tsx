import '../../tests/openNavigation'
import { screen } from '@testing-library/react-native'
import * as linking from 'expo-linking'
import { StyleSheet } from 'react-native'
import { pass } from '../../tests/fakeShop'
import { getOpenPages, go, openNavigation } from '../../tests/openNavigation'
import { navigationRef } from './openNestedRoute'

jest.mock('react-native-safe-area-context', () => {
  const library = jest.requireActual('react-native-safe-area-context/jest/mock').default
  const insets = { top: 59, right: 0, bottom: 34, left: 0 }
  const frame = { x: 0, y: 0, width: 390, height: 844 }
  return {
    ...library,
    initialWindowMetrics: { frame, insets },
    useSafeAreaInsets: () => insets,
    useSafeAreaFrame: () => frame,
  }
})

/** The heights of the headers of all open sheets: those pages of an iPhone that begin below the status bar. */
const readSheets = () =>
  screen.root
    ?.queryAll(({ props }) => StyleSheet.flatten(props.style)?.marginTop === 59)
    .map((sheet) =>
      Math.max(...sheet.queryAll(() => true).map(({ props }) => Number(StyleSheet.flatten(props.style)?.height) || 0)),
    )

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test("the partner's promotion is a sheet, what opens from it an ordinary page", async () => {
  await openNavigation()
  await go(() => navigationRef.navigate('AdBanner'))
  await pass(1000)
  expect(readSheets()).toEqual([56])

  await go(() => navigationRef.navigate('RootBasket'))
  await pass(1000)
  expect(readSheets()).toEqual([56])
})

/** The width that the navigator leaves for a title. */
const getRoom = (title: string) => {
  const heading = screen.getByRole('heading', { name: title })
  const frames = screen.root?.queryAll((frame) => frame.queryAll((inner) => inner === heading).length > 0) ?? []
  return Math.min(...frames.map(({ props }) => Number(StyleSheet.flatten(props.style)?.maxWidth) || Infinity))
}

test('an iPhone opens the link of a notification that came before the application listened', async () => {
  jest.spyOn(linking, 'getLinkingURL').mockReturnValueOnce('ryxapp://RootOfficeDetail?id=praha')
  await openNavigation()
  expect(getOpenPages()).toBe('Tabs(HomeTab(Home)) RootOfficeDetail')
})

test('an iPhone keeps no room beside the arrow for the name of the page before', async () => {
  await openNavigation()
  await go(() => navigationRef.navigate('RootBasketSale'))
  expect(getRoom('Dárkový nebo slevový poukaz')).toBeGreaterThan(390 - 2 * 54)
})
