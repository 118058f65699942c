import '../../../tests/fakeShop'
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ModalProps } from 'react-native'
import { writeMemory } from '@/api/writeMemory'
import { toast } from '@/platform/dialogs/toast'
import { openFakeShop, pass, setLoggedIn } from '../../../tests/fakeShop'
import { navigation, openPages } from '../../../tests/openPages'
import { renderApp } from '../../../tests/render'
import { DefaultProfileImage } from './author'
import { getTopicSubject } from './discussions'
import { AnswerDeclension } from './ProductDiscussionMapper'
import { TopDiscussions } from './TopDiscussions'

// An iPhone goes on drawing a closed dialog until it has faded.
let mockIsFading = false
jest.mock('react-native/Libraries/Modal/Modal', () => ({
  __esModule: true,
  default: ({ visible, children }: ModalProps) => (visible || mockIsFading ? children : null),
}))

const Nothing = () => null
const CREATE = 'POST 1.0/discussion/thread/s1'

const createThread = (number: number) => ({
  id: `t${number}`,
  title: `Téma ${number}`,
  content: 'Text',
  alias: number === 1 ? 'JanaV' : 'Ota',
  createdDate: '1508300000000',
  rowsCount: number - 1,
  answerRequested: true,
  authorEmployee: false,
  authorPlim: false,
})

const showComments = jest.fn()

const Block = ({ route }: { route: { params: object } }) => (
  <TopDiscussions
    discussions={[]}
    productId="s1"
    countOfDiscussionRows={0}
    showAllTopics={Nothing}
    showComments={showComments}
    {...route.params}
  />
)

const openBlock = async (params: object, answer = {}) => {
  const shop = openFakeShop<string>({
    'GET 1.0/user/data': { body: { alias: 'JanaV' } },
    'GET 1.0/discussion/s1?page=1&pageSize=30&': { body: { items: [], pager: { page: 1, pagesTotal: 1 } } },
    [CREATE]: answer,
  })
  await openPages(
    { RootTabNavigator: Nothing, RootProductDetail: Block, RootSignIn: Nothing },
    'RootProductDetail',
    params,
  )
  return shop
}

const press = async (name: string | RegExp) => {
  await fireEvent.press(screen.getByRole('button', { name }))
  await pass(500)
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  mockIsFading = false
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it.each([
  {
    count: 7,
    props: { discussionRestriction: 'ALLOW' },
    rows: 5,
    buttons: ['Zeptat se v diskuzi', 'Všechna témata (7)'],
  },
  { count: 5, props: { discussionRestriction: 'READONLY' }, rows: 5, buttons: ['Všechna témata (5)'] },
  { count: 4, props: { isInPlimMag: true }, rows: 4, buttons: ['Máš něco na srdci? Napiš to!'] },
])('shows the first of $count threads with $props', async ({ count, props, rows, buttons }) => {
  const discussions = Array.from({ length: count }, (_, index) => createThread(index + 1))
  await openBlock({ ...props, discussions, countOfDiscussionRows: count })
  expect(screen.getAllByText(/^Téma/)).toHaveLength(rows)
  for (const name of buttons) expect(screen.getByRole('button', { name })).toBeTruthy()
  expect(screen.getAllByRole('button', { name: /^(Zeptat|Všechna|Máš)/ })).toHaveLength(buttons.length)
  // Only its author learns that a thread waits for the shop.
  expect(screen.getAllByText('Požadovaná odpověď od Ryxshop')).toHaveLength(1)

  await press(/Zobrazit 1 odpověď/)
  expect(showComments).toHaveBeenCalledWith('t2')
})

it('sends a new thread as it was written, and keeps it when the shop refuses', async () => {
  const answer = { status: 500 }
  const shop = await openBlock({ discussionRestriction: 'ALLOW' }, answer)
  await press('Zeptat se v diskuzi')
  await fireEvent.changeText(screen.getByLabelText('Název'), '   ')
  await pass(100)
  await press('Vložit')
  expect(screen.getAllByText('Hodnota je povinná')).toHaveLength(2)
  expect(shop.count(CREATE)).toBe(0)

  await fireEvent.changeText(screen.getByLabelText('Název'), ' Záruka ')
  await fireEvent.changeText(screen.getByLabelText('Text'), 'Jak dlouhá?')
  await fireEvent.press(screen.getByRole('checkbox', { name: 'Žádám odpověď od firmy Ryxshop' }))
  await pass(100)
  await press('Vložit')
  expect(toast.show).toHaveBeenCalledWith('Nepodařilo se vytvořit diskuzi.', 'SHORT')
  expect(screen.getByDisplayValue(' Záruka ')).toBeTruthy()

  answer.status = 200
  await press('Vložit')
  expect(shop.calls.filter(({ name }) => name === CREATE).at(-1)?.body).toEqual({
    title: ' Záruka ',
    content: 'Jak dlouhá?',
    answerRequested: true,
    stockItemId: 's1',
  })
  expect(screen.queryByRole('button', { name: 'Vložit' })).toBeNull()
  await press('Zeptat se v diskuzi')
  expect(screen.queryByDisplayValue(' Záruka ')).toBeNull()
})

it('keeps nothing of a sent thread whose last word is corrected as the keyboard goes', async () => {
  await openBlock({ discussionRestriction: 'ALLOW' })
  await press('Zeptat se v diskuzi')
  await fireEvent.changeText(screen.getByLabelText('Název'), 'Záruka')
  await fireEvent.changeText(screen.getByLabelText('Text'), 'Jak dlouha')
  mockIsFading = true
  await press('Vložit')
  await fireEvent.changeText(screen.getByLabelText('Text'), 'Jak dlouhá')
  expect(writeMemory.getDraft(getTopicSubject('s1'))).toBeUndefined()
})

it('asks a guest who wants to write to sign in, and keeps the text meanwhile', async () => {
  await setLoggedIn(false)
  await openBlock({ isInPlimMag: true })
  await press('Máš něco na srdci? Napiš to!')
  await fireEvent.changeText(screen.getByLabelText('Text'), 'Souhlasím.')
  await press(/přihlášení/)
  expect(navigation.getCurrentRoute()?.name).toBe('RootSignIn')
  expect(screen.queryByDisplayValue('Souhlasím.')).toBeNull()

  await act(async () => navigation.goBack())
  expect(screen.getByDisplayValue('Souhlasím.')).toBeTruthy()
})

it.each([
  [1, ' Zobrazit 1 odpověď'],
  [3, ' Zobrazit 3 odpovědi'],
  [12, ' Zobrazit 12 odpovědí'],
])('words %i replies', async (count, text) => {
  await renderApp(<AnswerDeclension commentLength={count} />)
  expect(screen.getByText(text, { normalizer: (shown) => shown })).toBeTruthy()
})

it.each([
  ['tester', 'TES', '#ba0d0d'],
  ['xy', 'XY', '#f0c018'],
  ['Adam', 'ADA', '#80a8cc'],
])('draws %s as %s', async (alias, text, backgroundColor) => {
  await renderApp(<DefaultProfileImage alias={alias} />)
  expect(screen.getByText(text).parent).toHaveStyle({ backgroundColor })
})
