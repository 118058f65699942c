import '../../../tests/fakeShop'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { useApi } from '@/data/reading/useApi'
import { createAppStack } from '@/navigation/createAppStack'
import { openFakeShop, pass } from '../../../tests/fakeShop'
import { renderApp } from '../../../tests/render'
import { PageBoundary, PartBoundary, RecordBoundary } from './boundaries'

const SALES = 'GET 1.0/categories/sales'

/** Cannot be drawn when a name is missing. */
const Sales = () => useApi(CACHED_API.CATEGORIES_SALES).data?.map(({ id, name }) => <Text key={id}>{name.trim()}</Text>)

const Name = ({ name }: { name: string }) => <Text>{name.trim()}</Text>
const Names = ({ names }: { names: string[] }) =>
  names.map((name, index) => (
    <RecordBoundary key={String(index)}>
      <Name name={name} />
    </RecordBoundary>
  ))

const navigation = createNavigationContainerRef<Record<string, undefined>>()
const Stack = createAppStack<Record<string, undefined>>()
const Page = () => (
  <>
    <Text>Obsah</Text>
    <PartBoundary name="the sales">
      <Sales />
    </PartBoundary>
  </>
)

const openShop = () => {
  const answer = { body: [{ id: '1' }] as object[] }
  const shop = openFakeShop({ [SALES]: () => answer })
  return { shop, heal: () => answer.body.splice(0, 1, { id: '1', name: 'Výprodej' }) }
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

it('a page that could not be drawn reads and draws again', async () => {
  const { shop, heal } = openShop()
  await renderApp(
    <GlobalSwrConfig>
      <PageBoundary>
        <Sales />
      </PageBoundary>
    </GlobalSwrConfig>,
  )
  await pass(100)
  await fireEvent.press(screen.getByRole('button', { name: 'Opakovat' }))
  await pass(100)
  expect(screen.getByRole('button', { name: 'Opakovat' })).toBeOnTheScreen()

  heal()
  await fireEvent.press(screen.getByRole('button', { name: 'Opakovat' }))
  await pass(100)
  expect(screen.getByText('Výprodej')).toBeOnTheScreen()
  expect(shop.count(SALES)).toBe(3)
})

it('a part that could not be drawn is left out, and comes back when its screen is looked at again', async () => {
  const { heal } = openShop()
  await renderApp(
    <GlobalSwrConfig>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="Page" component={Page} />
          <Stack.Screen name="Other">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </GlobalSwrConfig>,
  )
  await pass(100)
  expect(screen.getByText('Obsah')).toBeOnTheScreen()

  heal()
  await act(async () => navigation.navigate('Other'))
  await act(async () => navigation.goBack())
  await pass(100)
  expect(screen.getByText('Výprodej')).toBeOnTheScreen()
})

it('a part that could not be drawn is there when its page is opened anew', async () => {
  const { heal } = openShop()
  const openPage = (isOpen: boolean) => <GlobalSwrConfig>{isOpen && <Page />}</GlobalSwrConfig>
  const { rerender } = await renderApp(openPage(true))
  await pass(100)
  heal()
  await rerender(openPage(false))
  await rerender(openPage(true))
  await pass(100)
  expect(screen.getByText('Výprodej')).toBeOnTheScreen()
})

it('a record that cannot be drawn is left out until it can', async () => {
  const { rerender } = await renderApp(<Names names={['Lampa', null as never]} />)
  expect(screen.getByText('Lampa')).toBeOnTheScreen()
  await rerender(<Names names={['Lampa', 'Konvice']} />)
  expect(screen.getByText('Konvice')).toBeOnTheScreen()
})
