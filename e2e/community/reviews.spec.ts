import { connectPhone } from '../../shop-server/connectPhone.ts'
import { findGoods, orderForPickup } from '../../shop-server/testShop.ts'
import { getButton, getField, getTitle } from '../find.ts'
import { openRoute, startAt } from '../phone.ts'
import { expect, test } from '../shopTest.ts'
import { comeAsGuest, fillSignIn, signIn } from '../signIn.ts'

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

  await startAt(page, 'RootProductDetail', { item: { id: params.productId } })
  await page.getByTestId('testIDProductDetailRating').click()
  await expect(firstReview).toContainText(await readFirst('DATE'))
  await page.getByRole('radio', { name: 'Nejhorší' }).click()
  await expect(firstReview).toContainText(await readFirst('RATING_WORST'))

  await expect(page.getByTestId('testIDAddReviewButton')).toBeVisible()

  const { data: cases } = await phone.send('GET 1.0/debug/test-cases/products/:testCaseId', {
    params: { testCaseId: 'hodnoceni-deny' },
  })
  await openRoute(page, 'RootProductDetail', { item: { id: cases[0]?.id } })
  await expect(getTitle(page, 'Hodnocení a komentáře')).toBeVisible()
  await expect(page.getByTestId('testIDProductDetailRating').filter({ visible: true })).toHaveCount(0)
})

test('a buyer signs in on the way to his review, and finds it wherever the product is rated', async ({
  page,
  shop,
}) => {
  const buyer = connectPhone(shop.apiUrl)
  await buyer.send('POST 1.0/user/login', { body: { login: 'novy', password: 'heslo123' } })
  const product = (await findGoods(buyer)).find(({ reviewsCount = 0 }) => reviewsCount > 5)
  const id = product?.id ?? ''
  await orderForPickup(buyer, id)
  await comeAsGuest(page, shop)
  await startAt(page, 'RootProductDetail', { item: { id } })
  await getButton(page, new RegExp(`Hodnoceno ${product?.ratingsCount}×$`)).click()
  await getButton(page, 'Přidat hodnocení').click()
  await fillSignIn(page, 'novy')

  await page.getByRole('radio', { name: '0,5 z 5' }).click()
  await expect(page.getByText('10%')).toBeVisible()
  await expect(getButton(page, 'Uložit recenzi')).toBeDisabled()
  const lines = getField(page, 'Zápory (volitelné)')
  await lines.fill('hlučný')
  await lines.press('Enter')
  await lines.last().fill('těžký')
  await getField(page, 'Text recenze').fill('Po týdnu <b>dosloužil</b>.')
  await shop.tellAnswer({ method: 'POST', path: `products/${id}/review`, status: 500, body: { code: 1 } })
  await getButton(page, 'Uložit recenzi').click()
  await expect(page.getByText('Chyba při tvorbě recenze.')).toBeVisible()
  // The shop takes the review, but its answer gets lost.
  await shop.tellAnswer({ method: 'POST', path: `products/${id}/review`, isServed: true, status: 502 })
  await getButton(page, 'Uložit recenzi').click()

  const firstReview = page.getByTestId('testIDproductReviewTile').first()
  await expect(firstReview).toContainText('hlučnýtěžkýPo týdnu <b>dosloužil</b>.')
  await expect(firstReview).toContainText('nedoporučuje produkt')
  await expect(getButton(page, 'Přidat hodnocení')).toHaveCount(0)
  await page.goBack()
  await expect(getButton(page, new RegExp(`Hodnoceno ${Number(product?.ratingsCount) + 1}×$`))).toBeVisible()
})

test('a customer changes a review and removes it', async ({ page, shop }) => {
  const phone = await signIn(page, shop, 'jana')
  const readOwn = async () => (await phone.send('GET 1.0/user/review')).data.items
  const [review] = await readOwn()
  await page.goto('/')
  await page.getByRole('tab', { name: 'Moje RYX' }).click()
  await getButton(page, 'Můj obsah').click()
  await getButton(page, /^Recenze/).click()
  await getButton(page, 'Zobrazit detail').first().click()
  await getButton(page, 'Upravit').click()
  await page.getByRole('radio', { name: '1,5 z 5' }).click()
  await getField(page, 'Text recenze').fill('Změnil jsem názor.')
  await getButton(page, 'Uložit recenzi').dblclick()

  await expect(getField(page, 'Text recenze')).toHaveCount(0)
  await expect(page.getByText('Změnil jsem názor.')).toBeVisible()
  await expect(page.getByText('Nedoporučuji produkt').filter({ visible: true })).toBeVisible()
  expect((await readOwn())[0]).toMatchObject({ id: review?.id, reviewResultInPercent: 30, pros: review?.pros })

  await getButton(page, 'Upravit').click()
  await getButton(page, 'Smazat recenzi').click()
  await page.getByRole('dialog').getByRole('button', { name: 'Smazat' }).click()
  await expect(getTitle(page, 'Recenze')).toBeVisible()
  await expect(page.getByRole('link', { name: review?.product.name })).toHaveCount(0)
  expect((await readOwn()).map(({ id }) => id)).not.toContain(review?.id)
})
