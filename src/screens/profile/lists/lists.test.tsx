import '../../../../tests/fakeShop'
import { fireEvent, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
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
const CREATE = 'POST 1.0/user/list'
const ADD = 'POST 1.0/user/list/b/product'
const CHANGE = 'PUT 1.0/user/list/b'

const LISTS = [
  { id: 'a', title: 'Dárky', commentary: 'pro rodinu', visibility: 'PRIVATE' },
  { id: 'b', title: 'Do kuchyně', visibility: 'PUBLIC' },
]

const open = async (
  name: keyof RootStackParamList,
  params: object,
  { items = LISTS, refused = '' }: { items?: object[]; refused?: string } = {},
) => {
  const accept = (call: string) => ({ [call]: { status: call === refused ? 409 : 200, body: { id: 'b' } } })
  const shop = openFakeShop<string>({
    [READ]: { body: { items } },
    'GET 1.1/user/list/b': { body: { items: [{ product: { id: 'p2' }, commentary: 'modrá', quantity: 3 }] } },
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
  { refused: '', calls: [ADD, CHANGE, READ], end: { isLeft: true, toasts: ['Zboží bylo přidáno do seznamu'] } },
  { refused: ADD, calls: [ADD], end: { isLeft: false, toasts: ['Produkt se nepodařilo přidat do seznamu.'] } },
  {
    refused: CHANGE,
    calls: [ADD, CHANGE],
    end: { isLeft: false, toasts: ['Nepodařilo se změnit viditelnost seznamu.'] },
  },
])('a product goes into a chosen list, with "$refused" refused', async ({ refused, calls, end }) => {
  const shop = await open('RootProductAddToUserList', { productId: 'p1' }, { refused })
  await choose('Vyberte seznam, Dárky', 'Do kuchyně')
  expect(screen.getByLabelText('Nastavení soukromí, Veřejný')).toBeOnTheScreen()
  await press('Uložit')

  expect(shop.calls.map(({ name }) => name)).toEqual(calls)
  expect(shop.calls).toMatchObject([
    { body: { productId: 'p1', quantity: 1 } },
    ...(refused === ADD
      ? []
      : [{ body: { productList: { title: 'Do kuchyně', visibility: 'PUBLIC', type: 'PRODUCT_LIST' } } }]),
    ...calls.slice(2).map((name) => ({ name })),
  ])
  expect(getEnd()).toEqual(end)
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
  { productId: undefined, calls: [CREATE, READ], isLeft: true, toast: 'Seznam produktů byl vytvořen.' },
  { productId: 'p1', calls: [CREATE, ADD, READ], isLeft: true, toast: 'Seznam produktů byl vytvořen.' },
  { productId: 'p1', refused: CREATE, calls: [CREATE], isLeft: false, toast: 'Seznam se nepodařilo uložit.' },
  {
    productId: 'p1',
    refused: ADD,
    calls: [CREATE, ADD, READ],
    isLeft: true,
    toast: 'Produkt se nepodařilo přidat do seznamu.',
  },
])('a new list with the product $productId, with "$refused" refused', async ({ productId, refused, ...end }) => {
  const shop = await open('RootProductCreateUserList', { productId }, { refused })
  await fireEvent.changeText(screen.getByLabelText('Název *'), 'n'.repeat(41))
  await press('Uložit')
  expect(screen.getByText('Přilíš dlouhé, maximum je 40 znaků')).toBeOnTheScreen()

  await fireEvent.changeText(screen.getByLabelText('Název *'), 'Na chatu')
  await press('Uložit')
  expect(shop.calls.map(({ name }) => name)).toEqual(end.calls)
  expect(shop.calls[0]?.body).toEqual({
    productList: { title: 'Na chatu', commentary: '', visibility: 'PRIVATE' },
    products: [],
  })
  expect(getEnd()).toEqual({ isLeft: end.isLeft, toasts: [end.toast] })
})

it('a list that was created without an answer is not created twice, and gets its product', async () => {
  const shop = await open('RootProductCreateUserList', { productId: 'p1' })
  const created = { id: 'c', title: 'Na chatu', visibility: 'PRIVATE' }
  const addToCreated = 'POST 1.0/user/list/c/product'
  const later = openFakeShop<string>({
    [READ]: { body: { items: [...LISTS, created] } },
    [CREATE]: { status: 502 },
    [addToCreated]: { body: {} },
  })
  await fireEvent.changeText(screen.getByLabelText('Název *'), 'Na chatu')
  await press('Uložit')
  expect(shop.calls).toEqual([])
  expect(later.calls.map(({ name }) => name)).toEqual([CREATE, READ, addToCreated, READ])
  expect(getEnd()).toEqual({ isLeft: true, toasts: ['Seznam produktů byl vytvořen.'] })
})

it('an edited list keeps its products, and begins with what it is called by now', async () => {
  // The press ends only when the page has been left, half a second after the success.
  jest.useFakeTimers({ advanceTimers: true })
  const shop = await open('RootProductUpdateUserList', { productListId: 'b', productListTitle: 'Starý název' })
  expect(screen.getByLabelText('Název')).toHaveDisplayValue('Do kuchyně')
  await fireEvent.changeText(screen.getByLabelText('Popis'), 'hrnce')
  await press('Uložit')

  expect(shop.calls[0]).toEqual({
    name: CHANGE,
    body: {
      productList: { title: 'Do kuchyně', commentary: 'hrnce', visibility: 'PUBLIC' },
      products: [{ productId: 'p2', commentary: 'modrá', quantity: 3 }],
    },
  })
  expect(getEnd()).toEqual({ isLeft: true, toasts: [] })
})

it.each([
  [undefined, 'V seznamu nejsou žádné produkty'],
  [1, '1 produkt'],
  [4, '4 produkty'],
  [21, '21 produktů'],
])('a list of %s products says "%s"', (productsCount, text) => {
  expect(getCountText({ productsCount })).toBe(text)
})
