import '../../../../tests/fakeShop'
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { reread } from '@/api/reread'
import type { RootStackParamList } from '@/navigation/routes'
import { toast } from '@/platform/dialogs/toast'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { navigation, openPages } from '../../../../tests/openPages'
import { ProductAddToUserListPage } from './ProductAddToUserListPage'
import { ProductCreateUserListPage } from './ProductCreateUserListPage'
import { ProductUpdateUserListPage } from './ProductUpdateUserListPage'
import { useUserProductListsData } from './productLists'
import { getCountText } from './UserProductListItem'

/** Holds the lists, as the overview does. */
const PageBelow = () => {
  useUserProductListsData()
  return null
}
const PAGES: Partial<Record<keyof RootStackParamList, ComponentType<never>>> = {
  RootProductDetail: PageBelow,
  RootProductAddToUserList: ProductAddToUserListPage,
  RootProductCreateUserList: ProductCreateUserListPage,
  RootProductUpdateUserList: ProductUpdateUserListPage,
}

const READ = 'GET 1.0/user/list'
const READ_ONE = 'GET 1.1/user/list/b'
const CREATE = 'POST 1.0/user/list'
const ADD = 'POST 1.0/user/list/b/product'
const CHANGE = 'PUT 1.0/user/list/b'

const LISTS = [
  { id: 'a', title: 'Dárky', commentary: 'pro rodinu', visibility: 'PRIVATE' },
  { id: 'b', title: 'Do kuchyně', visibility: 'PUBLIC' },
]

const KEPT = { product: { id: 'p2' }, commentary: 'modrá', quantity: 3 }

const open = async (
  name: keyof RootStackParamList,
  params: object,
  { items = LISTS, refused = '' }: { items?: object[]; refused?: string } = {},
) => {
  const accept = (call: string) => ({ [call]: { status: call === refused ? 409 : 200, body: { id: 'b' } } })
  const shop = openFakeShop<string>({
    [READ]: { body: { items } },
    ...accept(CREATE),
    ...accept(ADD),
    ...accept(CHANGE),
  })
  await openPages(PAGES, name, params)
  shop.calls.splice(0)
  return shop
}

const press = async (name: string) => {
  await fireEvent.press(screen.getByRole('button', { name }))
  await pass(2000)
}
const choose = async (field: string, option: string) => {
  await fireEvent.press(screen.getByLabelText(field))
  await fireEvent.press(screen.getByRole('radio', { name: option }))
  await pass()
}
const getWrites = ({ calls }: ReturnType<typeof openFakeShop>) => calls.filter(({ name }) => !name.startsWith('GET'))
const getEnd = () => ({
  isLeft: navigation.getCurrentRoute()?.name === 'RootProductDetail',
  toasts: jest.mocked(toast.show).mock.calls.map(([text]) => text),
})

beforeEach(async () => {
  jest.useFakeTimers()
  jest.mocked(toast.show).mockClear()
  // Refusals are logged.
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it.each([
  { refused: '', writes: [ADD, CHANGE], end: { isLeft: true, toasts: ['Zboží bylo přidáno do seznamu'] } },
  { refused: ADD, writes: [ADD], end: { isLeft: false, toasts: ['Produkt se nepodařilo přidat do seznamu.'] } },
  {
    refused: CHANGE,
    writes: [ADD, CHANGE],
    end: { isLeft: false, toasts: ['Nepodařilo se změnit viditelnost seznamu.'] },
  },
])('a product goes into a chosen list, with "$refused" refused', async ({ refused, writes, end }) => {
  const shop = await open('RootProductAddToUserList', { productId: 'p1' }, { refused })
  await choose('Vyberte seznam, Dárky', 'Do kuchyně')
  await choose('Nastavení soukromí, Veřejný', 'Soukromý')
  await press('Uložit')

  const bodies: Record<string, object> = {
    [ADD]: { productId: 'p1', quantity: 1 },
    [CHANGE]: { productList: { title: 'Do kuchyně', visibility: 'PRIVATE', type: 'PRODUCT_LIST' } },
  }
  expect(getWrites(shop)).toEqual(writes.map((name) => ({ name, body: bodies[name] })))
  expect(getEnd()).toEqual(end)
})

it('a second attempt adds the product no second time, and keeps what was changed elsewhere', async () => {
  await open('RootProductAddToUserList', { productId: 'p1' }, { refused: CHANGE })
  await choose('Vyberte seznam, Dárky', 'Do kuchyně')
  await choose('Nastavení soukromí, Veřejný', 'Soukromý')
  await press('Uložit')
  const renamed = { id: 'b', title: 'Vánoce', visibility: 'HIDDEN' }
  const later = openFakeShop<string>({ [READ]: { body: { items: [renamed] } }, [CHANGE]: { body: {} } })
  await press('Uložit')

  const productList = { title: 'Vánoce', visibility: 'PRIVATE', type: 'PRODUCT_LIST' }
  expect(getWrites(later)).toEqual([{ name: CHANGE, body: { productList } }])
  expect(getEnd().isLeft).toBe(true)
})

it.each([
  { when: 'was created a moment ago', before: [] },
  {
    when: 'was made private elsewhere',
    before: [{ id: 'a', title: 'Dárky', visibility: 'PUBLIC' }],
  },
  {
    when: 'is left of two, the chosen one being gone,',
    before: [{ id: 'b', title: 'Do kuchyně', visibility: 'PUBLIC' }],
    chosen: 'Skrytý',
  },
])('a list that $when takes a product and stays as it is', async ({ before, chosen }) => {
  await open('RootProductAddToUserList', { productId: 'p1' }, { items: before })
  if (chosen) await choose('Nastavení soukromí, Veřejný', chosen)
  const addToFirst = 'POST 1.0/user/list/a/product'
  const changeFirst = 'PUT 1.0/user/list/a'
  const items = LISTS.slice(0, 1)
  const later = openFakeShop<string>({ [READ]: { body: { items } }, [addToFirst]: {}, [changeFirst]: {} })
  await act(async () => reread(CACHED_API.USER_PRODUCT_LISTS))
  await press('Uložit')
  expect(getWrites(later)).toMatchObject([
    { name: addToFirst },
    { name: changeFirst, body: { productList: { visibility: 'PRIVATE' } } },
  ])
})

it('a customer without lists is told to create one', async () => {
  const shop = await open('RootProductAddToUserList', { productId: 'p1' }, { items: [] })
  await press('Uložit')
  expect(screen.getByText('Je nutné vytvořit nový seznam')).toBeOnTheScreen()
  expect(shop.calls).toEqual([])

  await press('Vytvořit nový seznam')
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'RootProductCreateUserList',
    params: { productId: 'p1' },
  })
})

it.each([
  { productId: undefined, writes: [CREATE], isLeft: true, toasts: ['Seznam produktů byl vytvořen.'] },
  { productId: 'p1', writes: [CREATE, ADD], isLeft: true, toasts: ['Seznam produktů byl vytvořen.'] },
  { productId: 'p1', refused: CREATE, writes: [CREATE], isLeft: false, toasts: ['Seznam se nepodařilo uložit.'] },
  {
    productId: 'p1',
    refused: ADD,
    writes: [CREATE, ADD],
    isLeft: true,
    toasts: ['Produkt se nepodařilo přidat do seznamu.', 'Seznam produktů byl vytvořen.'],
  },
])('a new list with the product $productId, with "$refused" refused', async ({ productId, refused, ...end }) => {
  const shop = await open('RootProductCreateUserList', { productId }, { refused })
  await fireEvent.changeText(screen.getByLabelText('Název *'), 'n'.repeat(41))
  await press('Uložit')
  expect(screen.getByText('Přilíš dlouhé, maximum je 40 znaků')).toBeOnTheScreen()

  await fireEvent.changeText(screen.getByLabelText('Název *'), 'Na chatu')
  await press('Uložit')
  const sent = getWrites(shop)
  expect(sent.map(({ name }) => name)).toEqual(end.writes)
  expect(sent[0]?.body).toEqual({
    productList: { title: 'Na chatu', commentary: '', visibility: 'PRIVATE' },
    products: [],
  })
  expect(getEnd()).toEqual({ isLeft: end.isLeft, toasts: end.toasts })
})

it('a list that was created without an answer is not created twice, and gets its product', async () => {
  const shop = await open('RootProductCreateUserList', { productId: 'p1' })
  const lists = [...LISTS]
  const addToCreated = 'POST 1.0/user/list/c/product'
  const later = openFakeShop<string>({
    [READ]: () => ({ body: { items: lists } }),
    [CREATE]: () => {
      lists.push({ id: 'c', title: 'Na chatu', visibility: 'PRIVATE' })
      return { status: 502 }
    },
    [addToCreated]: { body: {} },
  })
  await fireEvent.changeText(screen.getByLabelText('Název *'), 'Na chatu')
  await press('Uložit')
  expect(shop.calls).toEqual([])
  expect(getWrites(later).map(({ name }) => name)).toEqual([CREATE, addToCreated])
  expect(getEnd()).toEqual({ isLeft: true, toasts: ['Seznam produktů byl vytvořen.'] })
})

it('a name that is corrected while its page slides away does not appear in the next form', async () => {
  await open('RootProductCreateUserList', {})
  await fireEvent.changeText(screen.getByLabelText('Název *'), 'Na chtau')
  const { onChangeText } = screen.getByLabelText('Název *').props
  const stop = navigation.addListener('__unsafe_action__', () => void Promise.resolve('Na chatu').then(onChangeText))
  await press('Uložit')
  stop()
  await act(async () => navigation.navigate('RootProductCreateUserList', {}))
  expect(screen.getByLabelText('Název *')).toHaveDisplayValue('')
})

const FAILURE = 'Nepodařilo se upravit uživatelský seznam.'
const ADDED = { product: { id: 'p3' }, quantity: 1 }

it.each([
  { when: 'has got another product meanwhile', answer: { body: { items: [KEPT, ADDED] } }, toasts: [] },
  { when: 'cannot be read again', answer: { status: 500 }, toasts: [FAILURE] },
  { when: 'comes without its products', answer: { body: { title: 'Do kuchyně' } }, toasts: [FAILURE] },
])('an edited list that $when loses nothing', async ({ answer, toasts }) => {
  // The press ends only when the page has been left, half a second after the success.
  jest.useFakeTimers({ advanceTimers: true })
  await open('RootProductUpdateUserList', { productListId: 'b', productListTitle: 'Starý název' })
  expect(screen.getByLabelText('Název')).toHaveDisplayValue('Do kuchyně')
  await fireEvent.changeText(screen.getByLabelText('Popis'), 'hrnce')
  const shop = openFakeShop<string>({ [READ_ONE]: answer, [READ]: { body: { items: LISTS } }, [CHANGE]: { body: {} } })
  await press('Uložit')

  const productList = { title: 'Do kuchyně', commentary: 'hrnce', visibility: 'PUBLIC' }
  const products = [
    { productId: 'p2', commentary: 'modrá', quantity: 3 },
    { productId: 'p3', quantity: 1 },
  ]
  const isSaved = toasts.length === 0
  expect(getWrites(shop)).toEqual(isSaved ? [{ name: CHANGE, body: { productList, products } }] : [])
  expect(getEnd()).toEqual({ isLeft: isSaved, toasts })
})

describe('an edited list', () => {
  /** Opens the form of a list without a description, which the shop changes as it is told. */
  const openStored = async (visibility: string) => {
    jest.useFakeTimers({ advanceTimers: true })
    const shop = { list: { id: 'b', title: 'Do kuchyně', visibility }, losesAnswer: false, isOffline: false }
    openFakeShop<string>({
      [READ]: () => (shop.isOffline ? 'OFFLINE' : { body: { items: [shop.list] } }),
      [READ_ONE]: () => (shop.isOffline ? 'OFFLINE' : { body: { items: [] } }),
      [CHANGE]: ({ body = '' }) => {
        shop.list = { id: 'b', ...JSON.parse(body).productList }
        shop.isOffline = shop.losesAnswer
        return shop.isOffline ? 'OFFLINE' : { body: {} }
      },
    })
    await openPages(PAGES, 'RootProductUpdateUserList', { productListId: 'b' })
    return shop
  }

  it('that was made private elsewhere stays private, and goes out with an empty description', async () => {
    const shop = await openStored('PUBLIC')
    await fireEvent.changeText(screen.getByLabelText('Název'), 'Hrnce')
    shop.list.visibility = 'PRIVATE'
    await press('Uložit')
    expect(shop.list).toEqual({ id: 'b', title: 'Hrnce', commentary: '', visibility: 'PRIVATE' })
  })

  it.each([false, true])('made public without an answer can be made private again (reread: %s)', async (isRead) => {
    const shop = await openStored('PRIVATE')
    shop.losesAnswer = true
    await choose('Nastavení soukromí, Soukromý', 'Veřejný')
    await press('Uložit')
    expect([shop.list.visibility, getEnd().isLeft]).toEqual(['PUBLIC', false])

    await choose('Nastavení soukromí, Veřejný', 'Soukromý')
    Object.assign(shop, { losesAnswer: false, isOffline: false })
    if (isRead) await act(async () => reread(CACHED_API.USER_PRODUCT_LISTS))
    await press('Uložit')
    expect([shop.list.visibility, getEnd().isLeft]).toEqual(['PRIVATE', true])
  })
})

it.each([
  [undefined, 'V seznamu nejsou žádné produkty'],
  [1, '1 produkt'],
  [4, '4 produkty'],
  [21, '21 produktů'],
])('a list of %s products says "%s"', (productsCount, text) => {
  expect(getCountText({ productsCount })).toBe(text)
})
