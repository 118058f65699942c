import '../../tests/fakeShop'
import { sleep } from '@/core/presence'
import { PromiseStatus } from '@/core/results'
import { http } from '@/platform/network/http'
import { useStore } from '@/state/store/useStore'
import { finish, openFakeShop, pass } from '../../tests/fakeShop'
import { REQUEST_API } from './REQUEST_API'
import { RequestFailure } from './RequestFailure'
import { type SendOptions, trySending } from './trySending'
import { isSending, writeMemory } from './writeMemory'

const WRITE = 'POST 1.0/user/list'
const PROBLEM = 'Seznam se nepodařilo uložit.'
const NO_CONNECTION = 'Chyba připojení'
const SECOND = 1000

const createList = (title = 'Na chatu') => ({
  ...REQUEST_API.CREATE_USER_LIST(),
  data: { productList: { title, visibility: 'PRIVATE' as const } },
})

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  writeMemory.forget()
})
afterEach(() => jest.useRealTimers())

it.each([
  { shop: 'answers', answer: { body: { id: 'a' } }, result: { status: 'SUCCESS', answer: { id: 'a' } } },
  { shop: 'accepts without a word', answer: {}, result: { status: 'SUCCESS' } },
  {
    shop: 'refuses with a reason',
    answer: { status: 409, body: { message: 'Už ho máte.' } },
    result: { status: 'FAIL', error: 'Už ho máte.' },
  },
  { shop: 'breaks', answer: { status: 502 }, result: { status: 'FAIL', error: PROBLEM } },
  { shop: 'cannot be reached', answer: 'OFFLINE' as const, result: { status: 'FAIL', error: NO_CONNECTION } },
])('tells how a write ended when the shop $shop', async ({ answer, result }) => {
  openFakeShop<string>({ [WRITE]: answer })
  expect(await finish(trySending(createList(), PROBLEM))).toEqual(result)
})

it('counts as done what the shop accepted in words that cannot be read', async () => {
  jest.mocked(http.send).mockResolvedValue({ status: 200, headers: {}, setCookies: [], text: '<html>' })
  expect(await finish(trySending(createList(), PROBLEM))).toEqual({ status: 'SUCCESS' })
})

describe('a write without a clear answer', () => {
  const OFFLINE = new RequestFailure({ url: '', method: 'GET', headers: {}, metadata: {} })
  const STATUSES = { accepts: 200, loses: 502, 'creates, loses': 502, refuses: 409, 'has ended the session': 401 }
  type Step = { shop: keyof typeof STATUSES; list?: 'offline' | 'broken' | 'without his own' }

  /** Presses once for each step, and gives what the customer reads and how many records the shop has in the end. */
  const play = async (
    steps: Step[],
    { isListRead = true, ...options }: SendOptions & { isListRead?: boolean } = {},
  ) => {
    const records: string[] = ['old']
    let list: Step['list']
    let sent = 0
    const findIds = async () => {
      if (list === 'offline') throw OFFLINE
      if (list === 'broken') throw new Error()
      if (list === 'without his own') return []
      return [...records]
    }
    const told: string[] = []
    for (const step of steps) {
      openFakeShop<string>({
        [WRITE]: () => {
          sent += 1
          list = step.list
          if (step.shop === 'accepts' || step.shop === 'creates, loses') records.push(`new${sent}`)
          return { status: STATUSES[step.shop] }
        },
      })
      const result = await finish(trySending(createList(), PROBLEM, { created: { findIds }, ...options }))
      told.push(result.status === PromiseStatus.FAIL ? result.error : 'done')
      if (isListRead) list = undefined
    }
    return { told, created: records.length - 1, sent }
  }

  it.each<{ when: string; steps: Step[]; isListRead?: boolean; outcome: object }>([
    {
      when: 'the record is there',
      steps: [{ shop: 'creates, loses' }],
      outcome: { told: ['done'], created: 1, sent: 1 },
    },
    {
      when: 'the record is not there, and the write is sent again',
      steps: [{ shop: 'loses' }, { shop: 'accepts' }],
      outcome: { told: [PROBLEM, 'done'], created: 1, sent: 2 },
    },
    {
      when: 'the shop can be asked only at the next press',
      steps: [{ shop: 'creates, loses', list: 'offline' }, { shop: 'accepts' }],
      outcome: { told: [NO_CONNECTION, 'done'], created: 1, sent: 1 },
    },
    {
      when: 'there is still no connection',
      steps: [{ shop: 'loses', list: 'offline' }, { shop: 'accepts' }],
      isListRead: false,
      outcome: { told: [NO_CONNECTION, NO_CONNECTION], created: 0, sent: 1 },
    },
    {
      when: 'the shop goes on failing to list its records',
      steps: [{ shop: 'loses', list: 'broken' }, { shop: 'accepts' }],
      isListRead: false,
      outcome: { told: [NO_CONNECTION, 'done'], created: 1, sent: 2 },
    },
    {
      when: 'only the list before the first sending was read',
      steps: [{ shop: 'loses', list: 'broken' }, { shop: 'loses' }],
      isListRead: false,
      outcome: { told: [NO_CONNECTION, PROBLEM], created: 0, sent: 2 },
    },
    {
      when: 'the session has ended when the write is sent again',
      steps: [{ shop: 'creates, loses', list: 'broken' }, { shop: 'has ended the session' }, { shop: 'accepts' }],
      isListRead: false,
      outcome: { told: [NO_CONNECTION, PROBLEM, 'done'], created: 1, sent: 2 },
    },
    {
      when: 'an older record of the same words is listed again after the sign-in',
      steps: [{ shop: 'loses', list: 'without his own' }, { shop: 'has ended the session' }, { shop: 'accepts' }],
      isListRead: false,
      outcome: { told: [PROBLEM, PROBLEM, 'done'], created: 1, sent: 3 },
    },
    {
      when: 'the same write was a success before',
      steps: [{ shop: 'accepts' }, { shop: 'loses' }],
      outcome: { told: ['done', PROBLEM], created: 1, sent: 2 },
    },
  ])('when $when', async ({ steps, isListRead, outcome }) => {
    expect(await play(steps, { isListRead })).toEqual(outcome)
  })

  it('is a success when the shop has it as wanted, also after a refusal', async () => {
    expect((await play([{ shop: 'refuses' }], { created: undefined, isDone: async () => true })).told).toEqual(['done'])
    expect((await play([{ shop: 'refuses' }], { created: undefined, isDone: async () => false })).told).toEqual([
      PROBLEM,
    ])
  })
})

describe('a write under way', () => {
  const subject = 'list'
  const open = () => openFakeShop({ [WRITE]: { delay: SECOND } })

  it('is joined by its repetition, not by another text, and takes the draft with it', async () => {
    const shop = open()
    writeMemory.keepDraft(subject, 'Na chatu')
    const writes = ['Na chatu', 'Na chatu', 'Domů'].map((title) => trySending(createList(title), PROBLEM, { subject }))
    expect(isSending(subject)).toBe(true)
    await pass(2 * SECOND)
    await Promise.all(writes)
    expect(shop.count(WRITE)).toBe(2)
    expect({ isSending: isSending(subject), draft: writeMemory.getDraft(subject) }).toEqual({ isSending: false })
  })

  it('leaves alone what is typed after it', async () => {
    open()
    writeMemory.keepDraft(subject, 'Na chatu')
    const write = trySending(createList(), PROBLEM, { subject })
    writeMemory.keepDraft(subject, 'Domů')
    await finish(write, SECOND)
    expect(writeMemory.getDraft(subject)).toBe('Domů')
  })

  it.each([
    { when: 'while the shop is asked what is there, it never goes out', listing: 5 * SECOND, sent: 0 },
    { when: 'when it has gone out, it takes nothing from the next one', listing: 0, sent: 1 },
  ])('belongs to the customer who began it: if he hands the phone on $when', async ({ listing, sent }) => {
    const shop = open()
    writeMemory.keepDraft(subject, 'Na chatu')
    const findIds = () => sleep(listing).then(() => [])
    const write = trySending(createList(), PROBLEM, { subject, created: { findIds } })
    await pass()
    useStore.setState(({ auth }) => {
      auth.personNumber += 1
    })
    writeMemory.keepDraft(subject, 'Na chatu')
    expect(await finish(write, 10 * SECOND)).toEqual({ status: 'FAIL', error: '' })
    expect({ sent: shop.count(WRITE), draft: writeMemory.getDraft(subject) }).toEqual({ sent, draft: 'Na chatu' })
  })

  it.each([
    { write: 'a new record is not sent again', isNew: true, sent: 1 },
    // Somebody may have undone the change since.
    { write: 'a change is sent again', isNew: false, sent: 2 },
  ])('is heard by nobody after the sign-out, and $write when its customer comes back', async ({ isNew, sent }) => {
    const setAuth = (isLoggedIn: boolean) =>
      useStore.setState((state) => {
        state.auth.isLoggedIn = isLoggedIn
      })
    const shop = open()
    const created = isNew ? { findIds: async () => (shop.count(WRITE) > 0 ? ['new'] : []) } : undefined
    setAuth(true)
    const write = trySending(createList(), PROBLEM, { created })
    await pass()
    setAuth(false)
    expect(await finish(write, SECOND)).toEqual({ status: 'FAIL', error: '' })
    setAuth(true)
    expect(await finish(trySending(createList(), PROBLEM, { created }), SECOND)).toEqual({ status: 'SUCCESS' })
    expect(shop.count(WRITE)).toBe(sent)
    setAuth(false)
  })
})

describe('one of two writes whose records look alike', () => {
  /** The shop as it answers the next calls. */
  const openShop = () => {
    const shop = { records: ['old'], statuses: [200, 502], isCreating: true, isListed: true }
    openFakeShop<string>({
      [WRITE]: () => {
        if (shop.isCreating) shop.records.push(`new${shop.records.length}`)
        return { status: shop.statuses.shift(), delay: SECOND }
      },
    })
    const findIds = async () => {
      if (!shop.isListed) throw new RequestFailure({ url: '', method: 'GET', headers: {}, metadata: {} })
      return [...shop.records]
    }
    const send = (title: string) =>
      trySending(createList(title), PROBLEM, { created: { findIds, lookalikes: 'lists' } })
    return { shop, send }
  }

  it('is found although the first was still on its way when it began', async () => {
    const { send } = openShop()
    const writes = ['first', 'second'].map(send)
    await pass(2 * SECOND)
    expect(await Promise.all(writes)).toEqual([{ status: 'SUCCESS' }, { status: 'SUCCESS' }])
  })

  it('does not take the record of the first for its own', async () => {
    const { shop, send } = openShop()
    await finish(send('first'), SECOND)
    Object.assign(shop, { isCreating: false, isListed: false })
    expect(await finish(send('second'), SECOND)).toEqual({ status: 'FAIL', error: NO_CONNECTION })
    Object.assign(shop, { isCreating: true, isListed: true })
    expect(await finish(send('second'), SECOND)).toEqual({ status: 'SUCCESS' })
    expect(shop.records).toHaveLength(3)
  })
})
