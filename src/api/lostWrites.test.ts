import '../../tests/fakeShop'
import { sleep } from '@/core/presence'
import { PromiseStatus } from '@/core/results'
import { openFakeShop, pass } from '../../tests/fakeShop'
import { RequestFailure } from './RequestFailure'
import { trySending } from './trySending'
import { isSending, writeMemory } from './writeMemory'

const MINUTE = 60_000
const OFFLINE = new RequestFailure({ url: '', method: 'GET', headers: {}, metadata: {} })
const WRITE_ENDS = ['answered', 'done, cut', 'done, silent', 'done, broken', 'cut', 'broken', 'refused'] as const
const LIST_ENDS = ['listed', 'cut', 'broken', 'silent'] as const

/** What a customer wants the shop to have once. When it is done, he wants the next one, which looks the same. */
type Wish = { subject: string; number: number; words: 'first' | 'second' }

const getName = ({ subject, number, words }: Wish) => `${subject} ${number}, ${words}`

const isComplaint = ({ subject }: Wish) => subject !== 'topic'

/** The shop's list does not tell the complaints of several pieces apart. */
const looksLike = (one: Wish, other: Wish) => isComplaint(one) === isComplaint(other)

/** Plays presses, lost answers and other people's records, and names what went wrong. The same seed gives the same play. */
const play = async (seed: number, isListedBefore: boolean) => {
  let dice = seed
  const pick = <Item>(items: readonly Item[]) => {
    dice = (dice * 48_271) % 2_147_483_647
    return items[dice % items.length] as Item
  }
  const faults: string[] = []
  const records: Wish[] = []
  const wishes: Wish[] = ['piece A', 'piece B', 'piece C', 'topic'].map((subject) => ({
    subject,
    number: 1,
    words: 'first',
  }))
  /** The names of the wishes that were sent, while nobody knows whether they have arrived. */
  const lost = new Set<string>()
  let isSound = false

  openFakeShop<string>({
    'POST 1.0/record': ({ body }) => {
      const record: Wish = JSON.parse(body ?? '')
      const end = isSound ? 'answered' : pick(WRITE_ENDS)
      if (end === 'answered' || end.startsWith('done')) records.push(record)
      if (end === 'answered' || end === 'refused') lost.delete(getName(record))
      else lost.add(getName(record))
      if (end.endsWith('cut')) return 'OFFLINE'
      const status = end.endsWith('broken') ? 502 : 200
      return { status: end === 'refused' ? 409 : status, delay: end.endsWith('silent') ? MINUTE : 0 }
    },
  })

  const press = async (wish: Wish) => {
    const { subject, number, words } = wish
    const name = getName(wish)
    let isBefore = true
    const findIds = async () => {
      // These failures of the list do no harm: nothing is sent without a connection, and nothing a second time while the
      // shop is silent.
      const harmless = lost.has(name) ? (['listed', 'cut', 'silent'] as const) : (['listed', 'cut'] as const)
      const end = isSound ? 'listed' : pick(isBefore && isListedBefore ? harmless : LIST_ENDS)
      isBefore = false
      if (end === 'cut') throw OFFLINE
      if (end === 'broken') throw new Error()
      if (end === 'silent') await sleep(MINUTE)
      return records.flatMap((record, id) => (looksLike(record, wish) ? `${id}` : []))
    }
    const created = { findIds, ...(isComplaint(wish) && { lookalikes: 'complaints' }) }
    const definition = { url: 'record', method: 'POST', data: { subject, number, words } } as const
    const { status } = await trySending(definition, 'Chyba', { subject, created })
    // After two presses, both are told how the write ended. Only the first of them counts here.
    if (wish.number !== number) return
    if (status === PromiseStatus.FAIL) {
      // With other words it is another complaint, and he may come back to the first.
      if (isComplaint(wish)) wish.words = pick(['first', 'second'])
      return
    }
    for (const version of ['first', 'second'] as const) lost.delete(getName({ ...wish, words: version }))
    wish.number += 1
    const count = records.filter((record) => getName(record) === name).length
    // Without a list from before the write, a stranger's topic of the same words passes for his own, and a complaint can be
    // sent twice.
    if (count === 0 && (isListedBefore || isComplaint(wish))) faults.push(`${name} is missing`)
    if (count > 1 && isListedBefore) faults.push(`${name} is there ${count} times`)
  }

  const pressAll = async (chosen: Wish[]) => {
    chosen.forEach(press)
    await pass(10 * MINUTE)
    faults.push(...wishes.flatMap(({ subject }) => (isSending(subject) ? `${subject} is busy for ever` : [])))
  }
  for (let step = 0; step < 60; step += 1) {
    const stranger = { ...pick(wishes), number: 0 }
    // After a lost answer, nobody could tell a stranger's new record from the customer's own. So none appears then.
    const isLost = ({ subject }: Wish) => [...lost].some((name) => name.startsWith(subject))
    if (!wishes.some((wish) => isLost(wish) && looksLike(wish, stranger))) records.push(stranger)
    await pressAll([pick(wishes), pick(wishes)])
  }
  isSound = true
  await pressAll(wishes)
  return [...faults, ...lost]
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

it.each([
  { outcome: 'each record is there once if the shop lists its records before each write', isListedBefore: true },
  { outcome: 'no complaint is missing, even if the shop often fails to list them before', isListedBefore: false },
])('whatever answers get lost, $outcome', async ({ isListedBefore }) => {
  const faults: string[] = []
  for (let seed = 1; seed <= 20; seed += 1) {
    writeMemory.forget()
    faults.push(...(await play(seed, isListedBefore)))
  }
  expect(faults).toEqual([])
})
