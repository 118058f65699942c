import '../../../../tests/fakeShop'
import { fireEvent, screen } from '@testing-library/react-native'
import { FavoritesProvider } from '@/data/FavoritesProvider'
import { AddToFavoriteButton } from '@/shop/product/productButtons'
import { createSampleShop } from '../../../../fixtures/createSampleShop'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { openPages } from '../../../../tests/openPages'
import { FavoriteProductsPage } from './FavoriteProductsPage'

const sample = createSampleShop({ now: Date.now(), pictureHost: 'https://shop.test' })
const goods = sample.products.slice(0, 31).map(({ item }) => item)
const Nothing = () => null
const Page = () => (
  <FavoritesProvider>
    <FavoriteProductsPage />
    {goods.slice(0, 2).map(({ id }) => (
      <AddToFavoriteButton key={id} id={id} />
    ))}
  </FavoritesProvider>
)

const open = async (count: number) => {
  let products = goods.slice(0, count)
  const remove = (id: string) => () => {
    products = products.filter((product) => product.id !== id)
    return {}
  }
  const answerPage = (page: number) => () => ({
    delay: 800,
    body: {
      items: products.slice(30 * (page - 1), 30 * page).map((product) => ({ product })),
      pager: { page, pageSize: 30, pagesTotal: Math.ceil(products.length / 30), itemsTotal: products.length },
    },
  })
  openFakeShop<string>({
    'GET 1.0/user/data': { body: {} },
    'GET 1.0/user/favoriteProducts': () => ({
      body: { products: products.map(({ id }) => ({ product: { id } })), productsCount: products.length },
    }),
    'GET 1.0/user/favoriteProducts/list?page=1&pageSize=30&': answerPage(1),
    'GET 1.0/user/favoriteProducts/list?page=2&pageSize=30&': answerPage(2),
    ...Object.fromEntries(goods.map(({ id }) => [`DELETE 1.0/user/favoriteProducts/${id}`, remove(id)])),
  })
  await openPages({ RootProductDetail: Nothing, RootFavorites: Page }, 'RootFavorites', {})
}
const getNames = () => screen.queryAllByTestId('testIDProductItemName').map(({ props }) => props.children)
const pressHeart = async (index: number) => {
  const heart = screen.getAllByTestId('testIDAddToFavoriteButton')[index]
  if (heart) await fireEvent.press(heart)
}

beforeEach(async () => {
  jest.useFakeTimers()
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it('follows hearts that are pressed elsewhere, however quickly', async () => {
  await open(3)
  expect(getNames()).toHaveLength(3)
  for (const index of [0, 1]) {
    await pressHeart(index)
    await pass(500)
    expect(getNames()).toEqual([])
  }
  await pass(3000)
  expect(getNames()).toEqual([goods[2]?.name])
})

it('goes back to the last page when its own no longer exists, and never shows a removed product', async () => {
  await open(31)
  await fireEvent.press(screen.getByRole('button', { name: 'Stránka 2' }))
  await pass(2000)
  expect(getNames()).toEqual([goods[30]?.name])

  await pressHeart(0)
  for (let waited = 0; waited < 4000; waited += 200) {
    await pass(200)
    expect(getNames()).not.toContain(goods[0]?.name)
  }
  expect(getNames()).toContain(goods[1]?.name)
})
