import '../../../../tests/fakeShop'
import { fireEvent, screen } from '@testing-library/react-native'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { navigation, openPages } from '../../../../tests/openPages'
import { ProductReviewsPage } from './ProductReviewsPage'

const Nothing = () => null
const USER = { alias: 'JanaV' }

const createAnswer = (aliases: string[]) => ({
  items: aliases.map((alias, index) => ({
    id: `${index}`,
    alias,
    createdDate: 1,
    reviewResultInPercent: 90,
    pros: ['tichý'],
    cons: ['těžký'],
    content: `Píše ${alias}`,
    product: { name: 'Konvice' },
  })),
  pager: { page: 1, pageSize: 50, pagesTotal: 1, itemsTotal: aliases.length },
  averageRatingInPercent: 90,
  ratingsCount: aliases.length,
  histogram: { 5: aliases.length, 4: 0, 3: 0, 2: 0, 1: 0 },
})

const NEWEST = 'GET 1.0/products/p1/review?page=1&pageSize=50&sort=DATE&direction=DESC'
const WORST = 'GET 1.0/products/p1/review?page=1&pageSize=50&sort=RATING_WORST&direction=DESC'

const openReviews = async (aliases: string[], reviewRestriction?: string) => {
  const shop = openFakeShop<string>({
    [NEWEST]: { body: createAnswer(aliases) },
    [WORST]: { body: createAnswer([...aliases].reverse()), delay: 1000 },
    'GET 1.0/user/data': { body: USER },
    'GET 1.0/configuration': { body: {} },
  })
  await openPages(
    {
      RootTabNavigator: Nothing,
      RootProductReviews: ProductReviewsPage,
      RootProductDetailAddReview: Nothing,
      RootSignIn: Nothing,
    },
    'RootProductReviews',
    { productId: 'p1', name: 'Konvice', reviewRestriction },
  )
  return shop
}

const getAuthors = () => screen.queryAllByText(/^Píše /).map(({ props }) => props.children)
const getButtons = () =>
  screen.queryAllByRole('button', { name: /Přid/ }).map((button) => button.props.testID ?? 'first')

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  await setLoggedIn(false)
})
afterEach(() => jest.useRealTimers())

it.each([
  { restriction: 'ALLOW', aliases: ['Ota'], customer: false, reviews: 1, buttons: ['testIDAddReviewButton'] },
  { restriction: undefined, aliases: ['Ota'], customer: true, reviews: 1, buttons: ['testIDAddReviewButton'] },
  { restriction: 'ALLOW', aliases: ['Ota', 'JanaV'], customer: true, reviews: 2, buttons: [] },
  { restriction: 'READONLY', aliases: ['Ota'], customer: false, reviews: 1, buttons: [] },
  { restriction: 'DENY', aliases: ['Ota'], customer: true, reviews: 0, buttons: [] },
  { restriction: 'ALLOW', aliases: [], customer: false, reviews: 0, buttons: ['first'] },
  { restriction: 'READONLY', aliases: [], customer: false, reviews: 0, buttons: [] },
  { restriction: undefined, aliases: [], customer: false, reviews: 0, buttons: [] },
])('with $restriction, reviews by $aliases and customer $customer', async (row) => {
  await setLoggedIn(row.customer)
  await openReviews(row.aliases, row.restriction)

  expect({ reviews: getAuthors().length, buttons: getButtons() }).toEqual({
    reviews: row.reviews,
    buttons: row.buttons,
  })
  expect(!!screen.queryByText('K tomuto produktu není dosud žádná recenze.')).toBe(row.reviews === 0)
})

it('keeps the reviews in sight until those of another order are there', async () => {
  await openReviews(['Ota', 'Eva'], 'READONLY')
  await fireEvent.press(screen.getByRole('radio', { name: 'Nejhorší' }))
  await pass(500)
  expect(getAuthors()).toEqual(['Píše Ota', 'Píše Eva'])
  await pass(1000)
  expect(getAuthors()).toEqual(['Píše Eva', 'Píše Ota'])
  expect(
    screen.getAllByRole('radio').map(({ props }) => props['aria-checked'] ?? props.accessibilityState),
  ).toMatchObject([{ checked: true }, { checked: false }, { checked: false }, { checked: false }])
})

it('leads a guest to the new review by way of signing in', async () => {
  await openReviews(['Ota'], 'ALLOW')
  await fireEvent.press(screen.getByRole('button', { name: 'Přidat hodnocení' }))
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'RootSignIn',
    params: { finalAddress: 'RootProductDetailAddReview', params: { item: { id: 'p1', name: 'Konvice' } } },
  })
})
