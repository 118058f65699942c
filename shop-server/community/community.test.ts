import { openTestShop, orderForPickup, type Phone, signIn } from '../testShop.ts'

const shop = openTestShop()

const findReviewed = async (phone: Phone) => {
  const { data } = await phone.send('GET 1.1/products/homepage')
  const product = data.flatMap(({ products }) => products).find(({ reviewsCount = 0 }) => reviewsCount > 5)
  return { productId: product?.id ?? '' }
}

it('only a buyer may write a review, once; it leads the newest ones until it is removed', async () => {
  const { phone } = shop.open()
  await signIn(phone)
  const params = await findReviewed(phone)
  const body = { title: 'Paráda', pros: ['barva'], cons: [], content: 'Spokojenost.', reviewResultInStars: 4.5 }
  expect(await phone.send('POST 1.0/products/:productId/review', { params, body })).toMatchObject({
    status: 403,
    data: { code: 1048 },
  })

  await orderForPickup(phone, params.productId)
  const { data: review } = await phone.send('POST 1.0/products/:productId/review', { params, body })
  expect((await phone.send('GET 1.0/user/review/check/:productId', { params })).status).toBe(403)
  const readFirst = async () => {
    const query = '?page=1&pageSize=2&sort=DATE&direction=DESC'
    return (await phone.send('GET 1.0/products/:productId/review', { params, query })).data.items[0]
  }
  expect(await readFirst()).toMatchObject({ id: review.id, reviewResultInPercent: 90, alias: 'JanaV' })
  const { data: detail } = await phone.send('GET 1.2/products/:productId', { params })
  expect(detail.product.currentUserReviewId).toBe(review.id)

  await phone.send('DELETE 1.0/review/:reviewId', { params: { reviewId: review.id } })
  expect((await readFirst())?.id).not.toBe(review.id)
})

it('a review moves the average of its product wherever that stands, and each change of its stars does', async () => {
  const { phone } = shop.open()
  await signIn(phone)
  const params = await findReviewed(phone)
  await orderForPickup(phone, params.productId)
  const read = async () => {
    const { data } = await phone.send('GET 1.0/products/:productId/review', { params })
    const { data: detail } = await phone.send('GET 1.2/products/:productId', { params })
    const { averageRatingInPercent, ratingsCount, histogram } = data
    expect(detail.product).toMatchObject({ averageRatingInPercent, ratingsCount })
    expect(Object.values(histogram).reduce((total, count) => total + count, 0)).toBe(ratingsCount)
    return data
  }
  const before = await read()

  const body = { title: '', pros: [], cons: [], content: 'Nefunguje.', reviewResultInStars: 0.5 }
  const { data: created } = await phone.send('POST 1.0/products/:productId/review', { params, body })
  const worst = await read()
  expect(worst).toMatchObject({ ratingsCount: before.ratingsCount + 1, histogram: { 1: before.histogram[1] + 1 } })
  expect(worst.averageRatingInPercent).toBe(
    Math.round((before.averageRatingInPercent * before.ratingsCount + 10) / worst.ratingsCount),
  )

  // The record comes back whole, with the percentage of before.
  const reviewParams = { reviewId: created.id }
  const { data: review } = await phone.send('GET 1.0/review/:reviewId', { params: reviewParams })
  const changed = { ...review, reviewResultInStars: 5 }
  await phone.send('PUT 1.0/review/:reviewId', { params: reviewParams, body: changed })
  expect(await read()).toMatchObject({ histogram: { 1: before.histogram[1], 5: before.histogram[5] + 1 } })
  expect((await phone.send('GET 1.0/user/review')).data.items[0]).toMatchObject({ reviewResultInPercent: 100 })
})

it('the histogram of a product fits its average', async () => {
  const { phone } = shop.open()
  const { data: sections } = await phone.send('GET 1.1/products/homepage')
  const rated = sections.flatMap(({ products }) => products).filter(({ ratingsCount }) => ratingsCount > 5)
  const unfit: string[] = []
  for (const { id: productId } of rated) {
    const { data } = await phone.send('GET 1.0/products/:productId/review', { params: { productId } })
    const stars = Object.entries(data.histogram).reduce((total, [star, count]) => total + Number(star) * count, 0)
    if (Math.abs(stars / data.ratingsCount - data.averageRatingInPercent / 20) > 0.2) unfit.push(productId)
  }
  expect(rated.length).toBeGreaterThan(20)
  expect(unfit).toEqual([])
})

it('nobody has reviewed a product twice', async () => {
  const { phone } = shop.open()
  await signIn(phone)
  const { data } = await phone.send('GET 1.0/user/review', { query: '?page=1&pageSize=200' })
  const productIds = data.items.map(({ product }) => product.id)
  expect(productIds.length).toBeGreaterThan(2)
  expect(new Set(productIds).size).toBe(productIds.length)
})

it('technical questions know what the customer saw and bought, and find words in what others wrote', async () => {
  const { phone } = shop.open()
  await signIn(phone)
  const params = await findReviewed(phone)
  await orderForPickup(phone, params.productId)
  await phone.send('GET 1.2/products/:productId', { params })
  const [visited, bought] = [
    await phone.send('GET 1.0/technical-questions/last-visited-products'),
    await phone.send('GET 1.0/technical-questions/last-bought-products'),
  ].map(({ data }) => data[0])
  expect([visited?.id, bought?.id]).toEqual([params.productId, params.productId])

  const thread = { title: 'Žhavý displej', content: 'Nevadí?', answerRequested: false, stockItemId: params.productId }
  await phone.send('POST 1.0/discussion/thread/:subjectId', { params: { subjectId: params.productId }, body: thread })
  const body = { title: '', pros: ['žhavá novinka'], cons: [], content: 'Ano.', reviewResultInStars: 4 }
  await phone.send('POST 1.0/products/:productId/review', { params, body })
  const search = { query: 'zhav', stockItemId: params.productId }
  const { data: threads } = await phone.send('POST 1.0/technical-questions/search/discussion', { body: search })
  const { data: reviews } = await phone.send('POST 1.0/technical-questions/search/review', { body: search })
  expect(threads.items).toMatchObject([{ title: 'Žhavý displej', reactionsCount: 0 }])
  expect(reviews.items).toMatchObject([{ pros: ['žhavá novinka'], rating: { percent: 80 } }])
})
