import { connectPhone } from '../shop-server/connectPhone.ts'
import { findGoods } from '../shop-server/testShop.ts'
import { expect, test } from './shopTest.ts'

test('a product leads to its reviews, which can be put in another order, unless the shop denies them', async ({
  page,
  shop,
}) => {
  const phone = connectPhone(shop.apiUrl)
  const product = (await findGoods(phone)).find(({ reviewsCount = 0 }) => reviewsCount > 5)
  const params = { productId: product?.id ?? '' }
  const readFirst = async (sort: string) => {
    const query = `?page=1&pageSize=50&sort=${sort}&direction=DESC`
    const { data } = await phone.send('GET 1.0/products/:productId/review', { params, query })
    return data.items[0]?.content ?? ''
  }
  const firstReview = page.getByTestId('testIDproductReviewTile').first()

  await page.goto('/')
  await page.evaluate((id) => window.ryxPhone.open('RootProductDetail', { item: { id } }), params.productId)
  await page.getByTestId('testIDProductDetailRating').click()
  await expect(firstReview).toContainText(await readFirst('DATE'))
  await page.getByRole('radio', { name: 'Nejhorší' }).click()
  await expect(firstReview).toContainText(await readFirst('RATING_WORST'))

  await expect(page.getByTestId('testIDAddReviewButton')).toBeVisible()

  const { data: cases } = await phone.send('GET 1.0/debug/test-cases/products/:testCaseId', {
    params: { testCaseId: 'hodnoceni-deny' },
  })
  await page.evaluate((id) => window.ryxPhone.open('RootProductDetail', { item: { id } }), cases[0]?.id ?? '')
  await expect(page.getByRole('heading', { name: 'Hodnocení a komentáře' }).filter({ visible: true })).toBeVisible()
  await expect(page.getByTestId('testIDProductDetailRating').filter({ visible: true })).toHaveCount(0)
})
