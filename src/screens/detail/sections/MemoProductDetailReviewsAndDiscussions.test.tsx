import '../../../../tests/fakeShop'
import { fireEvent, screen } from '@testing-library/react-native'
import type { ProductDetailProduct, ProductDetailResponse } from '@/api/records/productDetail'
import { createSampleShop } from '../../../../fixtures/createSampleShop'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { navigation, openPages } from '../../../../tests/openPages'
import { MemoProductDetailReviewsAndDiscussions } from './MemoProductDetailReviewsAndDiscussions'

const sample = createSampleShop({ now: Date.now(), pictureHost: 'https://shop.test' })
const detail = sample.createDetail(sample.products[0]?.item.id ?? '') as ProductDetailResponse
const THREADS = `GET 1.0/discussion/${detail.product.id}?page=1&pageSize=30&`

const Nothing = () => null
const Section = ({ route }: { route: { params: Partial<ProductDetailProduct> } }) => (
  <MemoProductDetailReviewsAndDiscussions detail={{ ...detail, product: { ...detail.product, ...route.params } }} />
)

const openSection = async (product: Partial<ProductDetailProduct>, answer: object = { body: { items: [] } }) => {
  const shop = openFakeShop<string>({ [THREADS]: answer })
  await openPages(
    { RootTabNavigator: Nothing, RootProductDetail: Section, RootProductReviews: Nothing, RootDiscussions: Nothing },
    'RootProductDetail',
    product,
  )
  return shop
}

/** The page that a press on the box opens. */
const pressBox = async (name: RegExp) => {
  await fireEvent.press(screen.getByRole('button', { name }))
  await pass(500)
  return navigation.getCurrentRoute()?.name
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it.each([
  { count: 0, restriction: 'ALLOW', customer: true, name: /Žádné hodnocení.*Přidat$/, opens: 'RootProductReviews' },
  { count: 0, restriction: 'ALLOW', customer: false, name: /Žádné hodnocení$/, opens: 'RootProductReviews' },
  { count: 0, restriction: 'READONLY', customer: true, name: /Žádné hodnocení.*Přidat$/, opens: 'RootProductDetail' },
  { count: 12, restriction: 'READONLY', customer: false, name: /85 %.*Hodnoceno 12×$/, opens: 'RootProductReviews' },
] as const)('$count ratings with $restriction, customer $customer', async (row) => {
  await setLoggedIn(row.customer)
  await openSection({
    ratingsCount: row.count,
    averageRatingInPercent: row.count && 85,
    reviewRestriction: row.restriction,
    discussionRestriction: 'DENY',
  })
  expect(await pressBox(row.name)).toBe(row.opens)
})

it.each([
  { count: 0, restriction: 'ALLOW', name: /^Žádné komentáře.*Zeptat se$/, opens: 'RootDiscussions' },
  { count: 0, restriction: 'READONLY', name: /^Žádné komentáře.*Zeptat se$/, opens: 'RootProductDetail' },
  { count: 1, restriction: 'READONLY', name: /^1.*komentář .*Zobrazit$/, opens: 'RootDiscussions' },
  { count: 3, restriction: 'ALLOW', name: /^3.*komentáře.*Zobrazit$/, opens: 'RootDiscussions' },
  { count: 7, restriction: 'ALLOW', name: /^7.*komentářů.*Zobrazit$/, opens: 'RootDiscussions' },
] as const)('$count comments with $restriction', async ({ count, restriction, name, opens }) => {
  await openSection({ countOfDiscussionRows: count, reviewRestriction: 'DENY', discussionRestriction: restriction })
  expect(await pressBox(name)).toBe(opens)
})

it('leaves out what the shop denies or cannot read', async () => {
  const shop = await openSection({ reviewRestriction: 'DENY', discussionRestriction: 'DENY' })
  expect(shop.calls).toEqual([])
  await screen.unmount()

  await openSection({ reviewRestriction: 'ALLOW', discussionRestriction: 'ALLOW' }, { status: 500 })
  expect(screen.getByTestId('testIDProductDetailRating')).toBeTruthy()
  expect(screen.queryByRole('button', { name: /Zeptat se|Zobrazit/ })).toBeNull()
})
