import '../../tests/openNavigation'
import * as linking from 'expo-linking'
import { Linking } from 'react-native'
import { getOpenPages, openNavigation } from '../../tests/openNavigation'

const LINK = 'ryxapp://RootOfficeDetail?id=praha'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it.each([
  { start: 'by a link', kept: LINK, own: LINK, page: ' RootOfficeDetail' },
  { start: 'by hand, after an earlier one by a link', kept: LINK, own: null, page: '' },
  { start: 'by "Restartovat aplikaci", after one by a link', kept: null, own: LINK, page: '' },
])('a start $start opens the home page$page', async ({ kept, own, page }) => {
  jest.spyOn(linking, 'getLinkingURL').mockReturnValueOnce(kept)
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValueOnce(own)
  await openNavigation()
  expect(getOpenPages()).toBe(`Tabs(HomeTab(Home))${page}`)
})
