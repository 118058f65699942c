import { findProduct, openTestShop, signIn } from '../testShop.ts'

const shop = openTestShop()

it('a discussion keeps the tree of its replies, and a deleted post leaves its answers', async () => {
  const { phone } = shop.open()
  await phone.send('POST 1.0/user/login', { body: { login: 'novy', password: 'heslo123' } })
  const { id: productId, name } = await findProduct(phone)
  const params = { subjectId: productId }
  const text = { content: 'Jak je to těžké?', answerRequested: false }
  await phone.send('POST 1.0/discussion/thread/:subjectId', {
    params,
    body: { ...text, title: 'Hmotnost', stockItemId: productId },
  })
  const readList = async () => (await phone.send('GET 1.0/discussion/:subjectId', { params })).data.items
  const threadId = (await readList())[0]?.id ?? ''
  const read = async () => (await phone.send('GET 1.1/discussion/thread/:threadId', { params: { threadId } })).data
  const answer = (parentId: string) => phone.send('POST 1.0/discussion/post', { body: { ...text, threadId, parentId } })
  const remove = (id: string) => phone.send('POST 1.0/discussion/post/disable', { body: { id } })

  await answer(threadId)
  const parentId = (await read()).children[0]?.id ?? ''
  await answer(parentId)
  expect((await readList())[0]).toMatchObject({ rowsCount: 2, product: { name } })
  await remove(parentId)

  expect((await readList())[0]).toMatchObject({ rowsCount: 1 })
  expect(await read()).toMatchObject({
    title: 'Hmotnost',
    children: [{ disabled: true, children: [{ disabled: false, disabledParent: true, editable: true }] }],
  })
  const { data: contributions } = await phone.send('GET 1.0/discussion/contributions/', {
    query: '?page=1&pageSize=30&ASC',
  })
  expect(contributions.items).toMatchObject([{ id: threadId, rowsCount: 1, product: { id: productId } }])

  const countPosts = async () => {
    const { data } = await phone.send('GET 1.2/products/:productId', { params: { productId } })
    return data.product.countOfDiscussionRows
  }
  const count = (await countPosts()) ?? 0
  await remove(threadId)
  expect((await readList()).map(({ id }) => id)).not.toContain(threadId)
  expect(await countPosts()).toBe(count - 2)
  expect((await read()).children).toHaveLength(1)
})

it('nobody changes what somebody else has written, or writes where no discussion is wanted', async () => {
  const { phone } = shop.open()
  await signIn(phone)
  const { data: page } = await phone.send('GET 1.0/discussion/contributions/')
  const threadId = page.items.find(({ lastReaction }) => lastReaction)?.id ?? ''
  expect((await phone.send('PUT 1.0/discussion/post', { body: { id: threadId, content: 'Jinak' } })).status).toBe(403)

  const { data: closed } = await phone.send('GET 1.0/debug/test-cases/products/:testCaseId', {
    params: { testCaseId: 'diskuze-readonly' },
  })
  const subjectId = closed[0]?.id ?? ''
  const body = { title: 'Ahoj', content: 'Text', answerRequested: false, stockItemId: subjectId }
  const { status } = await phone.send('POST 1.0/discussion/thread/:subjectId', { params: { subjectId }, body })
  expect(status).toBe(403)
})
