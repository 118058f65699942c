import { openTestShop, orderForPickup, type Phone, signIn } from './testShop.ts'

const shop = openTestShop()

const findProduct = async (phone: Phone) => {
  const { data } = await phone.send('GET 1.1/products/homepage')
  const product = data.flatMap(({ products }) => products).find(({ reviewsCount = 0 }) => reviewsCount > 5)
  return { productId: product?.id ?? '' }
}

it('only a buyer may write a review, once; it leads the newest ones until it is removed', async () => {
  const { phone } = shop.open()
  await signIn(phone)
  const params = await findProduct(phone)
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

it('ratings by stars add up to their number', async () => {
  const { phone } = shop.open()
  const { data } = await phone.send('GET 1.0/products/:productId/review', { params: await findProduct(phone) })
  const counts = Object.values(data.histogram)
  expect(counts.reduce((total, count) => total + count, 0)).toBe(data.ratingsCount)
})

it('a discussion keeps the tree of its replies, and a deleted post leaves its answers', async () => {
  const { phone } = shop.open()
  await signIn(phone)
  const { productId } = await findProduct(phone)
  const params = { subjectId: productId }
  const text = { content: 'Jak je to těžké?', answerRequested: false }
  const thread = { ...text, title: 'Hmotnost', stockItemId: productId }
  await phone.send('POST 1.0/discussion/thread/:subjectId', { params, body: thread })
  const { data: threads } = await phone.send('GET 1.0/discussion/:subjectId', { params })
  const threadId = threads.items[0]?.id ?? ''
  const read = async () => (await phone.send('GET 1.1/discussion/thread/:threadId', { params: { threadId } })).data

  await phone.send('POST 1.0/discussion/post', { body: { ...text, threadId, parentId: threadId } })
  const parentId = (await read()).children[0]?.id ?? ''
  await phone.send('POST 1.0/discussion/post', { body: { ...text, threadId, parentId } })
  await phone.send('POST 1.0/discussion/post/disable', { body: { id: parentId } })

  expect(await read()).toMatchObject({
    title: 'Hmotnost',
    children: [{ disabled: true, children: [{ disabled: false, disabledParent: true, editable: true }] }],
  })
  const { data: contributions } = await phone.send('GET 1.0/discussion/contributions/', {
    query: '?page=1&pageSize=30&ASC',
  })
  expect(contributions.items).toMatchObject([{ id: threadId, rowsCount: 2, product: { id: productId } }])
})
