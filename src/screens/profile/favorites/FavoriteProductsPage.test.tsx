import '../../../../tests/fakeShop'
import { fireEvent, screen } from '@testing-library/react-native'
import { FavoritesProvider } from '@/data/FavoritesProvider'
import { AddToFavoriteButton } from '@/shop/product/productButtons'
import { createSampleShop } from '../../../../fixtures/createSampleShop'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { openPages } from '../../../../tests/openPages'
import { FavoriteProductsPage } from './FavoriteProductsPage'

const sample = createSampleShop({ now: Date.now(), pictureHost: 'https://shop.test' })
const favorites = sample.products.slice(0, 3).map(({ item }) => item)
const Nothing = () => null
const Page = () => (
  <FavoritesProvider>
    <FavoriteProductsPage />
    {favorites.map(({ id }) => (
      <AddToFavoriteButton key={id} id={id} />
    ))}
  </FavoritesProvider>
)

it('follows hearts that are pressed elsewhere, however quickly', async () => {
  jest.useFakeTimers()
  await setLoggedIn(true)
  let products = favorites
  const remove = (id: string) => () => {
    products = products.filter((product) => product.id !== id)
    return {}
  }
  openFakeShop<string>({
    'GET 1.0/user/data': { body: {} },
    'GET 1.0/user/favoriteProducts': () => ({
      body: { products: products.map(({ id }) => ({ product: { id } })), productsCount: products.length },
    }),
    'GET 1.0/user/favoriteProducts/list?page=1&pageSize=30&': () => ({
      delay: 800,
      body: {
        items: products.map((product) => ({ product })),
        pager: { page: 1, pageSize: 30, pagesTotal: 1, itemsTotal: products.length },
      },
    }),
    ...Object.fromEntries(favorites.map(({ id }) => [`DELETE 1.0/user/favoriteProducts/${id}`, remove(id)])),
  })
  await openPages({ RootProductDetail: Nothing, RootFavorites: Page }, 'RootFavorites', {})
  expect(screen.getAllByTestId('testIDProductItemName')).toHaveLength(3)

  const [first, second] = screen.getAllByTestId('testIDAddToFavoriteButton')
  for (const heart of [first, second]) {
    await fireEvent.press(heart as NonNullable<typeof heart>)
    await pass(500)
    expect(screen.queryAllByTestId('testIDProductItemName')).toHaveLength(0)
  }
  await pass(3000)
  expect(screen.getAllByTestId('testIDProductItemName')).toHaveLength(1)
  expect(screen.getByText(favorites[2]?.name ?? '')).toBeOnTheScreen()
  jest.useRealTimers()
})
