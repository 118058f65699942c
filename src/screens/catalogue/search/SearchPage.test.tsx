import '../../../../tests/fakeShop'
import { NavigationContainer } from '@react-navigation/native'
import { fireEvent, screen, within } from '@testing-library/react-native'
import { FavoritesProvider } from '@/data/FavoritesProvider'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { createAppStack } from '@/navigation/createAppStack'
import type { RootStackParamList } from '@/navigation/routes'
import type { HttpRequest } from '@/platform/network/http.types'
import { storage } from '@/platform/storage/storage'
import { HistoryProvider } from '@/shop/history/HistoryProvider'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { renderApp } from '../../../../tests/render'
import { SearchPage } from './SearchPage'

const Stack = createAppStack<RootStackParamList>()

/** Each text finds one product, named after it. */
const findProducts = ({ body }: HttpRequest) => {
  const { query } = JSON.parse(body ?? '{}')
  const items = query.startsWith('nic')
    ? []
    : [{ id: query, name: `Nalezeno: ${query}`, normalPrice: 100, actionTypes: [], priceInfo: {} }]
  const pager = { page: 1, pageSize: 20, pagesTotal: 1, itemsTotal: items.length }
  return { body: { items, pager }, delay: query.startsWith('pomalu') ? 5000 : 100 }
}

const getPath = (order: string) => `POST 1.1/search/products?page=1&pageSize=20&${order}`
const BY_RELEVANCE = 'sort=RELEVANCE&direction=DESC'
const BY_PRICE = 'sort=PRICE&direction=DESC'

const openSearch = async (stored: Record<string, string> = {}, answers: Parameters<typeof openFakeShop>[0] = {}) => {
  for (const key of ['ProductsSearchStorageKey', 'SEARCHED_PHRASES']) {
    await storage.setItem(key, stored[key] ?? '')
    if (!(key in stored)) await storage.removeItem(key)
  }
  const shop = openFakeShop({
    [getPath(BY_RELEVANCE)]: findProducts,
    [getPath(BY_PRICE)]: findProducts,
    'POST 1.1/search/categories': { body: [] },
    ...answers,
  })
  await renderApp(
    <GlobalSwrConfig>
      <FavoritesProvider>
        <HistoryProvider>
          <NavigationContainer>
            <Stack.Navigator screenOptions={{ animation: 'none' }}>
              <Stack.Screen name="Search" component={SearchPage} />
            </Stack.Navigator>
          </NavigationContainer>
        </HistoryProvider>
      </FavoritesProvider>
    </GlobalSwrConfig>,
  )
  await pass()
  const getProductCalls = () =>
    shop.calls.flatMap(({ name, body }) =>
      name.includes('products') ? [[name.split('&').slice(2).join('&'), body]] : [],
    )
  return { getProductCalls }
}

const getField = () => screen.getByTestId('testIDSearchInputTest')
const type = (text: string) => fireEvent.changeText(getField(), text)
const getFound = () => screen.queryAllByText(/^Nalezeno/).map(({ props }) => props.children)
const getSorts = () =>
  screen.getAllByTestId('testIDBadgePicker').map((badge) => within(badge).getByText(/./).props.children)

beforeEach(async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await setLoggedIn(false)
})
afterEach(() => jest.useRealTimers())

const search = async (text: string) => {
  await type(text)
  await pass(1000)
  await pass(500)
}

it('searches once the typing has paused, and by the sort chosen last time from the first request on', async () => {
  const { getProductCalls } = await openSearch({ ProductsSearchStorageKey: 'PRICE-DESC' })
  for (const text of ['k', 'ko']) {
    await type(text)
    await pass(900)
  }
  expect(getProductCalls()).toEqual([])
  await search('kon')
  expect(getProductCalls()).toEqual([[BY_PRICE, { query: 'kon' }]])
  expect(getFound()).toEqual(['Nalezeno: kon'])
  expect(getSorts()).toEqual(['Nejdražší', 'Relevantní', 'Nejlevnější', 'Nejprodávanější', 'Nejnovější'])
})

it('drops the late answer to an earlier text', async () => {
  await openSearch()
  await search('pomalu')
  await search('kon')
  await pass(6000)
  expect(getFound()).toEqual(['Nalezeno: kon'])
  expect(getField()).toHaveDisplayValue('kon')
})

it('leaves an answer undrawn while the customer types on, and shows it when the text is as before', async () => {
  await openSearch()
  await type('kon')
  await pass(1000)
  await type('konv')
  await pass(500)
  expect(getFound()).toEqual([])
  await search('kon')
  expect(getFound()).toEqual(['Nalezeno: kon'])
})

it('searches a phrase of the history whatever was typed just before', async () => {
  await openSearch({ SEARCHED_PHRASES: '[{"id":"lampa"},{"id":"konvice"}]' })
  await type('x')
  await pass(500)
  await fireEvent.press(screen.getByText('konvice'))
  await pass(1500)
  expect(getField()).toHaveDisplayValue('konvice')
  expect(getFound()).toEqual(['Nalezeno: konvice'])
  expect(await storage.getItem('SEARCHED_PHRASES')).toBe('[{"id":"konvice"},{"id":"lampa"}]')
})

it('repeats the newest phrase when an emptied field is sent', async () => {
  await openSearch()
  await search('konvice')
  await pass(1000)
  await type('')
  await fireEvent(getField(), 'submitEditing', { nativeEvent: { text: '' } })
  await pass(1500)
  expect(getField()).toHaveDisplayValue('konvice')
  expect(getFound()).toEqual(['Nalezeno: konvice'])
})

it('sorts anew by a pressed badge and remembers it, and leaves the badges out when nothing was found', async () => {
  const { getProductCalls } = await openSearch({ ProductsSearchStorageKey: 'DATE-DESC' })
  await search('kon')
  await fireEvent.press(screen.getByText('Nejdražší'))
  await pass(500)
  expect(getProductCalls().map(([order]) => order)).toEqual([BY_RELEVANCE, BY_PRICE])
  expect(getSorts().slice(0, 2)).toEqual(['Nejdražší', 'Relevantní'])
  expect(screen.getByRole('button', { name: 'Řazení: Nejdražší' })).toBeTruthy()
  expect(await storage.getItem('ProductsSearchStorageKey')).toBe('PRICE-DESC')

  await search('nic')
  expect(screen.queryAllByTestId('testIDBadgePicker')).toEqual([])
  expect(screen.getByText('Začněte nakupovat')).toBeTruthy()
})

it('says when the search failed and tries again', async () => {
  let isBroken = true
  await openSearch({}, { [getPath(BY_RELEVANCE)]: (request) => (isBroken ? { status: 404 } : findProducts(request)) })
  await search('kon')
  isBroken = false
  await fireEvent.press(screen.getByText('Opakovat'))
  await pass(500)
  expect(getFound()).toEqual(['Nalezeno: kon'])
})
