import '../../../../tests/fakeShop'
import { fireEvent, screen, userEvent } from '@testing-library/react-native'
import type { HttpRequest } from '@/platform/network/http.types'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { getsFirstTap } from '../../../../tests/onPhone'
import { navigation, openPages } from '../../../../tests/openPages'
import { TechQuestionsProductPage } from './help/TechQuestionsProductPage'
import { TechQuestionsReviewsDiscussions } from './TechQuestionsReviewsDiscussions'
import { TechQuestionsSearchPage } from './TechQuestionsSearchPage'

const Nothing = () => null
const PRODUCTS = 'POST 1.0/technical-questions/suggestion'
const REVIEWS = 'POST 1.0/technical-questions/search/review'
const DISCUSSIONS = 'POST 1.0/technical-questions/search/discussion'
const VISITED = 'GET 1.0/technical-questions/last-visited-products'
const BOUGHT = 'GET 1.0/technical-questions/last-bought-products'

const createThreads = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    id: `t${index}`,
    title: `Téma ${index}`,
    content: '',
    created: 1,
    author: { alias: 'Eva' },
    reactionsCount: index,
  }))

/** What the shop does with a phrase. */
const TABLE: Record<string, { delay?: number; status?: number; count?: number }> = {
  displej: { count: 3 },
  pomalu: { count: 1, delay: 3000 },
  nic: { count: 0 },
  chyba: { status: 500 },
}
const getRow = ({ body = '' }: HttpRequest) => TABLE[JSON.parse(body).query] ?? {}

const type = async (text: string, milliseconds = 1500) => {
  await fireEvent.changeText(screen.getByTestId('testIDSearchInputTest'), text)
  await pass(milliseconds)
}
const press = async (name: string | RegExp) => {
  await userEvent.press(screen.getByRole('button', { name }))
  await pass(500)
}

beforeEach(async () => {
  jest.useFakeTimers()
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

describe('a searched word', () => {
  const open = async () => {
    const shop = openFakeShop<string>({
      [DISCUSSIONS]: (request) => {
        const { count = 0, ...answer } = getRow(request)
        return { ...answer, body: { items: createThreads(count) } }
      },
      [REVIEWS]: { body: { items: [] } },
    })
    await openPages(
      { RootTabNavigator: Nothing, TechQuestionsReviewsDiscussions, RootDiscussionsThread: Nothing },
      'TechQuestionsReviewsDiscussions',
      { productId: 'p1', productName: 'Konvice', thumbUrl: 'x', price: 990, discussionRestriction: 'ALLOW' },
    )
    return shop
  }

  it('leads to the threads that hold it, two at a time', async () => {
    const shop = await open()
    await type('displej')
    expect(screen.getByText('(3×) displej v diskuzi k produktu:')).toBeTruthy()
    expect(screen.getByText('(0×) displej v hodnocení k produktu:')).toBeTruthy()
    expect(screen.getAllByText(/neodpovídá žádný záznam/)).toHaveLength(1)
    expect(shop.calls.find(({ name }) => name === REVIEWS)?.body).toEqual({ query: 'displej', stockItemId: 'p1' })

    expect(screen.queryByText('Téma 2')).toBeNull()
    await press('Zobrazit více (1)')
    await press('Téma 2')
    expect(navigation.getCurrentRoute()).toMatchObject({
      name: 'RootDiscussionsThread',
      params: { threadId: 't2', product: { id: 'p1', name: 'Konvice', price: 990, discussionRestriction: 'ALLOW' } },
    })
  })

  it('keeps its hits until the next word is answered, and late answers are dropped', async () => {
    await open()
    await type('displej')
    await type('pomalu')
    expect(screen.getByText('(3×) displej v diskuzi k produktu:')).toBeTruthy()
    await type('nic')
    await pass(5000)
    expect(screen.getByText('(0×) nic v diskuzi k produktu:')).toBeTruthy()
  })

  it('is never said to be missing where the search has failed', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => {})
    await open()
    await type('chyba')
    expect(screen.queryByText(/chyba v diskuzi/)).toBeNull()
    expect(screen.getByText('Nepodařilo se hledat v diskuzi.')).toBeTruthy()

    TABLE.chyba = { count: 1 }
    await press('Opakovat')
    expect(screen.getByText('(1×) chyba v diskuzi k produktu:')).toBeTruthy()
  })
})

it('a product is found by its name; the former ones stay until the next name is answered', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  let visited: object = { status: 500 }
  openFakeShop<string>({
    [VISITED]: () => visited,
    [BOUGHT]: { body: [] },
    [PRODUCTS]: (request) => {
      const { count = 0, ...answer } = getRow(request)
      const body = Array.from({ length: count }, (_, index) => ({ id: `${index}`, name: `Výrobek ${index}` }))
      return { ...answer, body }
    },
  })
  await openPages(
    { RootTabNavigator: Nothing, TechQuestionsSearch: TechQuestionsSearchPage, TechQuestionsProductDetail: Nothing },
    'TechQuestionsSearch',
    {},
  )
  visited = { body: [{ id: 'v', name: 'Viděná' }] }
  await press('Opakovat')
  expect(screen.getByRole('button', { name: 'Vybrat: Viděná' })).toBeTruthy()
  expect(screen.getByText('Naposledy zakoupené produkty')).toBeTruthy()

  await press('Zadejte název nebo kód zboží')
  await type('displej')
  await type('pomalu')
  expect(screen.getAllByText(/^Výrobek/)).toHaveLength(3)
  await type('')
  expect(screen.queryByText(/^Výrobek|^Žádné/)).toBeNull()
  await type('nic')
  expect(screen.getByText('Žádné produkty')).toBeTruthy()
  await type('displej')
  await press(/^Výrobek 1/)
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'TechQuestionsProductDetail',
    params: { product: { id: '1', name: 'Výrobek 1' } },
  })
})

it('a question about a product is sent by the first tap', async () => {
  const product = { id: 'p1', name: 'Konvice' }
  openFakeShop<string>({ 'GET 1.2/products/p1': { body: { product: { ...product, discussionRestriction: 'ALLOW' } } } })
  const pages = { RootTabNavigator: Nothing, TechQuestionsProductDetail: TechQuestionsProductPage }
  await openPages(pages, 'TechQuestionsProductDetail', { product })
  // The dialog of the lower button stands inside the scrolling page, where a first tap could be lost to closing the
  // keyboard.
  for (const button of screen.getAllByText('Zeptat se v diskuzi').slice(1)) await fireEvent.press(button)
  expect(getsFirstTap(screen.getByRole('button', { name: 'Vložit' }))).toBe(true)
})
