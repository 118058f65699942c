import '../../tests/fakeShop'
import { http } from '@/platform/network/http'
import { finish, openFakeShop } from '../../tests/fakeShop'
import { noteRecords } from './noteRecords'
import { REQUEST_API } from './REQUEST_API'
import { trySending } from './trySending'

const WRITE = 'POST 1.0/user/list'
const PROBLEM = 'Seznam se nepodařilo uložit.'
const LIST = {
  ...REQUEST_API.CREATE_USER_LIST(),
  data: { productList: { title: 'Na chatu', visibility: 'PRIVATE' as const } },
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

it.each([
  { shop: 'answers', answer: { body: { id: 'a' } }, result: { status: 'SUCCESS', answer: { id: 'a' } } },
  { shop: 'accepts without a word', answer: {}, result: { status: 'SUCCESS' } },
  {
    shop: 'refuses with a reason',
    answer: { status: 409, body: { message: 'Už ho máte.' } },
    result: { status: 'FAIL', error: 'Už ho máte.', kind: 'refused' },
  },
  { shop: 'breaks', answer: { status: 502 }, result: { status: 'FAIL', error: PROBLEM, kind: 'broken' } },
  {
    shop: 'cannot be reached',
    answer: 'OFFLINE' as const,
    result: { status: 'FAIL', error: 'Chyba připojení', kind: 'offline' },
  },
])('tells how a write ended when the shop $shop', async ({ answer, result }) => {
  openFakeShop<string>({ [WRITE]: answer })
  expect(await finish(trySending(LIST, PROBLEM))).toEqual(result)
})

it('counts as done what the shop accepted in words that cannot be read', async () => {
  jest.mocked(http.send).mockResolvedValue({ status: 200, headers: {}, setCookies: [], text: '<html>' })
  expect(await finish(trySending(LIST, PROBLEM))).toEqual({ status: 'SUCCESS' })
})

describe('a record that may have been created', () => {
  const create = async (answer: { status: number }, known: string[] | undefined, found: string[] | Error) => {
    openFakeShop<string>({ [WRITE]: answer })
    const mutate = jest.fn(async () => {
      if (found instanceof Error) throw found
      return found
    })
    const isCreated = noteRecords(
      { data: known, mutate },
      (ids) => ids,
      (id) => ({ id }),
    )
    const result = await finish(trySending(LIST, PROBLEM, { isCreated }))
    return { result, hasRead: mutate.mock.calls.length > 0 }
  }

  it('is found when no clear answer came', async () => {
    const { result } = await create({ status: 502 }, ['a'], ['a', 'b'])
    expect(result).toEqual({ status: 'SUCCESS', answer: { id: 'b' } })
  })

  it.each([
    { when: 'there is no new one', status: 502, known: ['a'], found: ['a'], hasRead: true },
    { when: 'nobody knows what was there', status: 502, known: undefined, found: ['a'], hasRead: true },
    { when: 'it cannot be read', status: 502, known: ['a'], found: new Error(), hasRead: true },
    { when: 'the shop has refused it', status: 409, known: ['a'], found: ['a', 'b'], hasRead: false },
  ])('is none when $when', async ({ status, known, found, hasRead }) => {
    expect(await create({ status }, known, found)).toMatchObject({ result: { status: 'FAIL' }, hasRead })
  })
})
