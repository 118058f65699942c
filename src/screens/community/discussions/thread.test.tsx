import '../../../../tests/fakeShop'
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native'
import type { DiscussionPostRecord } from '@/api/records/discussion'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { navigation, openPages } from '../../../../tests/openPages'
import { renderApp } from '../../../../tests/render'
import { AddCommentDiscussionPage, EditCommentDiscussionPage } from './CommentPages'
import { CommentReactionButtons } from './CommentReactionButtons'
import { listReplies } from './CommentReactionMapper'
import { DiscussionThreadPage } from './DiscussionThreadPages'
import { CreateReportSchema } from './reportValues'
import { getCommentsRow } from './thread'

const createPost = (id: string, post: Partial<DiscussionPostRecord> = {}): DiscussionPostRecord => ({
  id,
  threadId: 't',
  parentId: 'p',
  content: 'Text',
  alias: `alias ${id}`,
  createdDate: 1,
  editable: false,
  disabled: false,
  authorEmployee: false,
  authorPlim: false,
  children: [],
  ...post,
})

const TREE = createPost('t', {
  parentId: undefined,
  alias: null,
  children: [
    createPost('deleted', {
      disabled: true,
      content: undefined,
      children: [createPost('a', { children: [createPost('b')] }), createPost('unmarked', { disabled: undefined })],
    }),
    createPost('c', { children: null as unknown as [] }),
  ],
})

it('leaves the replies to a deleted post, each with the name of whom it answers', () => {
  const replies = listReplies(TREE).map(({ post, isNested, mainCommentAuthor }) => [
    post.id,
    isNested,
    mainCommentAuthor,
  ])
  expect(replies).toEqual([
    ['a', true, 'alias deleted'],
    ['b', true, 'alias a'],
    ['c', false, null],
  ])
  expect(getCommentsRow(TREE)).toBe(4)
})

const ALL = ['Odpovědět', 'Nahlásit']
const OWN = ['Odpovědět', 'Upravit', 'Smazat']

it.each([
  { restriction: 'ALLOW' as const, reply: ALL, nested: ALL },
  { restriction: 'ALLOW' as const, isOwn: true, reply: OWN, nested: OWN },
  { restriction: 'ALLOW' as const, isOwn: true, isGuest: true, reply: ALL, nested: ALL },
  { restriction: 'READONLY' as const, isOwn: true, reply: [], nested: [] },
  { restriction: undefined, isOwn: true, reply: [], nested: ['Odpovědět'] },
  { isInPlimMag: true, isOwn: true, reply: OWN, nested: OWN },
])('offers $reply for a reply and $nested for a deeper one ($restriction)', async (row) => {
  const { restriction, isOwn = false, isGuest = false, isInPlimMag = false, reply, nested } = row
  await setLoggedIn(!isGuest)
  for (const [level, expected] of [['reply', reply] as const, ['nested', nested] as const]) {
    const { unmount } = await renderApp(
      <CommentReactionButtons
        post={createPost('a', { editable: isOwn })}
        level={level}
        isInPlimMag={isInPlimMag}
        discussionRestriction={restriction}
        answerComment={jest.fn()}
        editComment={jest.fn()}
        disableComment={jest.fn()}
        reportComment={jest.fn()}
      />,
    )
    expect(screen.queryAllByRole('button')).toHaveLength(expected.length)
    for (const name of expected) expect(screen.getByRole('button', { name })).toBeTruthy()
    await unmount()
  }
})

it.each([
  ['', 'Hodnota je povinná'],
  ['   ', 'Hodnota je povinná'],
  ['jana@', 'nesprávný tvar e-mailu'],
  [`${'a'.repeat(29)}@example.com`, 'Přilíš dlouhé, maximum je 40 znaků'],
  [`  ${'a'.repeat(28)}@example.com `, undefined],
])('the e-mail "%s" of a report: %s', (email, message) => {
  const result = CreateReportSchema.safeParse({ changeCause: 'OTHER', message: 'x', email })
  expect(result.error?.issues[0]?.message).toBe(message)
  expect(result.data?.email).toBe(message ? undefined : email)
})

it.each([
  { shop: 'cannot read its thread again', isBroken: true, count: 0 },
  { shop: 'gives the reply back in other words', isBroken: false, count: 1 },
])('an accepted reply closes its form and stands in the thread $count times if the shop $shop', async (row) => {
  const { isBroken, count } = row
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await setLoggedIn(true)
  const question = { content: 'Otázka', children: [] as DiscussionPostRecord[] }
  let isAccepted = false
  openFakeShop<string>({
    'GET 1.1/discussion/thread/t': () =>
      isAccepted && isBroken ? { status: 500 } : { body: createPost('t', question) },
    'POST 1.0/discussion/post': ({ body = '' }) => {
      isAccepted = true
      const post = createPost('r', { ...JSON.parse(body), content: 'Vaše odpověď', editable: true })
      question.children.push(post)
      return {}
    },
  })
  const product = { id: 'p1', name: 'Konvice', discussionRestriction: 'ALLOW' as const }
  const pages = {
    RootTabNavigator: () => null,
    RootDiscussionsThread: DiscussionThreadPage,
    RootAddCommentDiscussion: AddCommentDiscussionPage,
  }
  await openPages(pages, 'RootDiscussionsThread', { threadId: 't', product })
  await userEvent.press(screen.getByRole('button', { name: 'Odpovědět' }))
  await pass(1000)
  await fireEvent.changeText(screen.getByLabelText('Váš komentář'), 'Odpověď')
  await userEvent.press(screen.getByRole('button', { name: 'Odeslat' }))
  await pass(1000)

  expect(navigation.getCurrentRoute()?.name).toBe('RootDiscussionsThread')
  expect(screen.queryAllByText(/odpověď$/i)).toHaveLength(count)
  expect(screen.queryAllByRole('button', { name: 'Upravit' })).toHaveLength(count)
  jest.useRealTimers()
})

it('an own post that is opened again while its change is being saved goes on from the new text', async () => {
  jest.useFakeTimers()
  await setLoggedIn(true)
  let content = 'Stará otázka'
  openFakeShop<string>({
    'GET 1.1/discussion/thread/t': () => ({ body: createPost('t', { content, editable: true }) }),
    'PUT 1.0/discussion/post': ({ body = '' }) => {
      content = JSON.parse(body).content
      return { delay: 3000 }
    },
  })
  const product = { id: 'p1', name: 'Konvice', discussionRestriction: 'ALLOW' as const }
  const pages = {
    RootTabNavigator: () => null,
    RootDiscussionsThread: DiscussionThreadPage,
    RootEditCommentDiscussion: EditCommentDiscussionPage,
  }
  await openPages(pages, 'RootDiscussionsThread', { threadId: 't', product })
  const press = async (name: string) => {
    await userEvent.press(screen.getByRole('button', { name }))
    await pass(500)
  }
  await press('Upravit')
  await fireEvent.changeText(screen.getByLabelText('Váš komentář'), 'Nová otázka')
  await press('Uložit změnu')
  await act(async () => navigation.goBack())
  await press('Upravit')
  await pass(4000)
  expect(screen.getByLabelText('Váš komentář').props.value).toBe('Nová otázka')
  await press('Uložit změnu')
  await pass(4000)
  expect(content).toBe('Nová otázka')
  jest.useRealTimers()
})

it('the dialog that deletes a post closes when the post is gone, also if it was reopened meanwhile', async () => {
  jest.useFakeTimers()
  await setLoggedIn(true)
  let disabled = false
  openFakeShop<string>({
    'GET 1.1/discussion/thread/t': () => ({
      body: createPost('t', { children: [createPost('a', { editable: true, disabled })] }),
    }),
    'POST 1.0/discussion/post/disable': () => {
      disabled = true
      return { delay: 2000 }
    },
  })
  const product = { id: 'p1', name: 'Konvice', discussionRestriction: 'ALLOW' as const }
  const pages = { RootTabNavigator: () => null, RootDiscussionsThread: DiscussionThreadPage }
  await openPages(pages, 'RootDiscussionsThread', { threadId: 't', product })
  const press = async (name: string) => {
    await userEvent.press(screen.getAllByRole('button', { name }).slice(-1)[0] ?? screen.getByText(name))
    await pass(500)
  }
  await press('Smazat')
  await press('Smazat')
  await press('Zpět')
  await press('Smazat')
  expect(screen.getByText('Jste si jistý?')).toBeTruthy()
  await pass(3000)
  expect(screen.queryByText('Jste si jistý?')).toBeNull()
  jest.useRealTimers()
})
