import { fireEvent, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import type { MagazineArticle, MagazineMenuEntry } from '@/api/records/article'
import { TimeUtils } from '@/core/TimeUtils'
import { SystemStatusBar } from '@/platform/frame/statusBar'
import { createSampleShop } from '../../../fixtures/createSampleShop'
import { openFakeShop, pass, setLoggedIn } from '../../../tests/fakeShop'
import { getsFirstTap } from '../../../tests/onPhone'
import { navigation, openPages } from '../../../tests/openPages'
import { renderApp } from '../../../tests/render'
import { getFactsText, getReadTimeText, SmallPlimMagArticleCard } from './ArticleCards'
import { ArticleDetailWithArticle, ArticlePageWithId } from './article/ArticlePages'
import { PlimMagPage } from './PlimMagPage'
import { PlimMagRedMenuSubCategoryPage } from './PlimMagRedMenuSubCategoryPage'

const sample = createSampleShop({ now: Date.now(), pictureHost: '' })
const [listed, ...others] = sample.articles
const article = { ...listed, body: '<p>Celý text</p>' } as MagazineArticle
const PLIM = (page: number) => `GET 1.0/articles/plim?page=${page}&pageSize=10&`

const Nothing = () => null
const PAGES = {
  RootTabNavigator: () => <SystemStatusBar style="dark" backgroundColor="white" />,
  PlimMag: PlimMagPage,
  PlimMagRedMenuSubCategory: PlimMagRedMenuSubCategoryPage,
  PlimMagSubCategoryArticles: Nothing,
  TagPage: Nothing,
  ArticleDetailWithId: ArticlePageWithId,
  RootArticleDetailWithArticle: ArticleDetailWithArticle,
  RootProductDetail: Nothing,
}

const press = async (name: string | RegExp, role: 'link' | 'button' = 'button') => {
  await fireEvent.press(screen.getByRole(role, { name }))
  await pass(1000)
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it.each([
  { seconds: 29, text: 'do 1 min' },
  { seconds: 30, text: '1 min' },
  { seconds: 150, text: '3 min' },
])('an article of $seconds seconds takes $text', ({ seconds, text }) =>
  expect(getReadTimeText(TimeUtils.secondsToMinutes(seconds))).toBe(text),
)

it('writes no bullet for a fact that an article lacks, except for its author in a list', async () => {
  expect(getFactsText('1. 3. 2024', '', 'Recenze')).toBe('1. 3. 2024 • Recenze • ')

  const unsigned = { ...article, author: '', type: 'Recenze', pubTime: new Date(2024, 2, 1).getTime() }
  await renderApp(<SmallPlimMagArticleCard article={unsigned} onPress={() => {}} />)
  expect(screen.getByText('1. 3. 2024 •  • Recenze •', { normalizer: (text) => text.trim() })).toBeTruthy()
})

it('keeps the articles when more of them fail, and asks for the same page again', async () => {
  let isFailing = true
  const pager = { pageSize: 10, pagesTotal: 2, itemsTotal: 2 }
  const shop = openFakeShop<string>({
    [PLIM(1)]: { body: { items: [article, null], pager: { ...pager, page: 1 } } },
    [PLIM(2)]: () =>
      isFailing ? { status: 500 } : { body: { items: [article, others[0]], pager: { ...pager, page: 2 } } },
  })
  await openPages(PAGES, 'PlimMag', {})
  await press('Chci další články')
  expect(screen.getByText(article.title)).toBeTruthy()

  isFailing = false
  await press('Chci další články')
  expect(screen.getByText(others[0]?.title ?? '')).toBeTruthy()
  // The second page brings this article again, as if a newer one had moved it there.
  expect(screen.getAllByText(article.title)).toHaveLength(1)
  expect(screen.queryByRole('button', { name: 'Chci další články' })).toBeNull()
  expect(shop.count(PLIM(1))).toBe(1)
})

const ENTRY: MagazineMenuEntry = { title: 'Recenze', tag: 'recenze', category: null, subCategory: null }
it.each([
  { entry: ENTRY, opened: { name: 'TagPage', params: { tag: 'recenze' } } },
  {
    entry: { ...ENTRY, category: 'hardware', subCategory: 'navody' },
    opened: {
      name: 'PlimMagSubCategoryArticles',
      params: { title: 'Recenze', category: 'hardware', subCategory: 'navody' },
    },
  },
  { entry: { ...ENTRY, category: 'hardware' }, opened: { name: 'PlimMagRedMenuSubCategory' } },
])('the tile $entry leads to $opened.name', async ({ entry, opened }) => {
  openFakeShop({})
  const category = { title: 'Hardware', tag: 'hardware', children: [entry], topArticles: [] }
  await openPages(PAGES, 'PlimMagRedMenuSubCategory', { category })
  await press('Recenze', 'link')
  expect(navigation.getCurrentRoute()).toMatchObject(opened)
})

it.each([
  { when: 'fails', answer: { status: 500 } },
  { when: 'is empty', answer: { body: {} } },
])(
  'an article whose answer $when can be asked for again, and left for the product it came from',
  async ({ answer }) => {
    let isFailing = true
    openFakeShop<string>({ 'GET 1.0/articles/a1': () => (isFailing ? answer : { body: { ...article, id: 'a1' } }) })
    await openPages(PAGES, 'ArticleDetailWithId', { id: 'a1', productId: 'p1' })
    isFailing = false
    await press('Opakovat')
    expect(screen.getByRole('heading', { name: article.title })).toBeTruthy()

    await press('Zpět')
    expect(navigation.getCurrentRoute()).toMatchObject({ name: 'RootProductDetail', params: { item: { id: 'p1' } } })
  },
)

it.each([
  { type: 'Recenze', labels: 1 },
  { type: 'Landing page', labels: 0 },
])('an article that a banner brings along stands without its lists: $type', async ({ type, labels }) => {
  openFakeShop({})
  const bare = { id: 'a1', title: 'Výprodej', type, articleLength: 60, keywords: null, relProducts: null }
  await openPages(PAGES, 'RootArticleDetailWithArticle', { article: bare })
  expect(screen.getByRole('heading', { name: 'Výprodej' })).toBeTruthy()
  expect(screen.queryAllByText(type)).toHaveLength(labels)
  expect(screen.queryByText('Tagy')).toBeNull()
})

it('reads the text of an article that a banner brings along without it', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  let answer: object = { status: 404 }
  openFakeShop<string>({ 'GET 1.0/articles/a1': () => answer })
  const { body: _, ...bare } = { ...article, id: 'a1' }
  await openPages(PAGES, 'RootArticleDetailWithArticle', { article: bare })
  expect(screen.getByRole('heading', { name: article.title })).toBeTruthy()

  answer = { body: { ...bare, body: '<p>Celý text</p>' } }
  await press('Opakovat')
  expect(screen.getByText('Celý text')).toBeTruthy()
  expect(screen.queryByText('Opakovat')).toBeNull()
})

it('a topic under an article is sent by the first tap', async () => {
  openFakeShop<string>({
    'GET 1.0/articles/a1': { body: { ...article, id: 'a1' } },
    'GET 1.0/discussion/a1?page=1&pageSize=30&': { body: { items: [], pager: { itemsTotal: 0 } } },
  })
  await setLoggedIn(true)
  await openPages(PAGES, 'ArticleDetailWithId', { id: 'a1' })
  await press('Máš něco na srdci? Napiš to!')
  expect(getsFirstTap(screen.getByRole('button', { name: 'Vložit' }))).toBe(true)
})

it('gives the status bar back to the next page', async () => {
  openFakeShop({})
  await openPages(PAGES, 'RootArticleDetailWithArticle', { article })
  const getGround = () => {
    const bar = screen.getByTestId('testIDStatusBar', { includeHiddenElements: true })
    return StyleSheet.flatten(bar.props.style).backgroundColor
  }
  expect(getGround()).toBe('transparent')
  await press('Zpět')
  expect(getGround()).toBe('white')
})
