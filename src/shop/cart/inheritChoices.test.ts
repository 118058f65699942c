import '../../../tests/fakeShop'
import { connectReadCache } from '@/api/readCache'
import type { CartUpdateItem } from '@/api/records/cart'
import type { Endpoint } from '@/api/records/contract'
import { toast } from '@/platform/dialogs/toast'
import { http } from '@/platform/network/http'
import { useStore } from '@/state/store/useStore'
import type { AnswerToTell } from '../../../shop-server/doors'
import { findGoods, openTestShop, type Phone, signIn } from '../../../shop-server/testShop'
import { CART_ITEM_CHANGER } from './cartChanges'
import { cartWriter } from './cartWriter'
import { handleAddingCartProducts } from './configuredSet'
import { changeLines } from './useCartChanges'

const shop = openTestShop()

const chooseWarranty =
  (reducedMode = false) =>
  (phone: Phone, stockItemId: string) =>
    phone.send('POST 1.0/cart/selling-option', { body: { sellingOptionId: '205', stockItemId, reducedMode } })
const addVoucher = (phone: Phone) => phone.send('POST 1.0/cart/discount', { body: { code: 'RYX200' } })
const payByPoints = (phone: Phone, stockItemId: string) =>
  phone.send('POST 1.0/cart/price-mode', { body: [{ stockItemId, reducedPrice: true }] })

/** The application speaks to a shop of its own, in the session of this phone. */
const open = async () => {
  const { doors, phone } = shop.open()
  await signIn(phone)
  jest.mocked(http.send).mockImplementation(async ({ url, method, body }) => {
    const endpoint = `${method} ${url.replace(useStore.getState().environment.url, '')}` as Endpoint
    const { status, data } = await phone.send(endpoint, { body: body && JSON.parse(body) })
    return { status, headers: {}, setCookies: [], text: JSON.stringify(data) ?? '' }
  })
  const cache = new Map()
  connectReadCache(cache, (async (key: string, data: unknown) => cache.set(key, { data })) as never)

  const readLines = async () => (await phone.send('GET 1.2/cart')).data.items ?? []
  return {
    doors,
    phone,
    readLines,
    findTestCase: async (testCaseId: string) => {
      const { data } = await phone.send('GET 1.0/debug/test-cases/products/:testCaseId', { params: { testCaseId } })
      return data.map(({ id }) => id)
    },
    fill: async (lines: CartUpdateItem[], choices: (typeof payByPoints)[]) => {
      await phone.send('POST 1.0/cart', { body: lines })
      await cartWriter.write(({ getRecord }) => getRecord())
      for (const choose of choices) {
        expect((await choose(phone, lines[0]?.productId ?? '')).status).toBe(200)
      }
      return readLines()
    },
  }
}

/** What was chosen in the basket, in whatever order its lines stand. */
const getChoices = (lines: Awaited<ReturnType<Awaited<ReturnType<typeof open>>['readLines']>>) =>
  lines
    .map(({ product, count, prices, hooks = [] }) => ({
      id: product.id,
      count,
      isForPoints: prices.reducedPriceMode,
      hooks: hooks.map((hook) => [hook.product?.id, hook.prices.reducedPriceMode]),
    }))
    .toSorted((one, other) => one.id.localeCompare(other.id))

const getToasts = () => jest.mocked(toast.show).mock.calls.map(([text]) => text)

beforeEach(() => {
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})

const LOST = { status: 502, isServed: true }
const REFUSED = { status: 409, body: { code: 1007 } }
const SERVED = {}
const LOST_WARRANTY = 'Nepodařilo se zachovat: Prodloužená záruka 1 rok'

describe('a set in the basket', () => {
  type Settings = { choices?: (typeof payByPoints)[]; hasOther?: boolean; answers?: Partial<AnswerToTell>[] }

  /** Puts another disk into two sets. */
  const change = async ({ choices = [addVoucher], hasOther = false, answers = [] }: Settings) => {
    const { doors, phone, findTestCase, fill, readLines } = await open()
    const [id = '', otherId = ''] = await findTestCase('sestava')
    const { data } = await phone.send('GET 1.2/products/:productId', { params: { productId: id } })
    const [disks, ...others] = data.product.vanillaData?.vanillaGroup.map(({ items }) => items) ?? []
    const getParts = (disk: number) =>
      [disks?.[disk], ...others.map(([part]) => part)].map((part) => part?.stockItemId ?? '')
    const set = { productId: id, count: 2, dependentStockItemIds: getParts(1) }
    const lines = [set, ...(hasOther ? [{ productId: otherId, count: 1 }] : [])]
    const before = await fill(lines, [chooseWarranty(), ...choices])
    for (const answer of answers) {
      await doors.tellAnswer({ method: 'POST', path: 'cart', ...answer })
    }

    const parts = getParts(2)
    const chosenItems = parts.map((stockItemId) => ({ stockItemId }))
    const result = await changeLines((changes) => handleAddingCartProducts(id, changes, parts, chosenItems))
    const expected = JSON.stringify(getChoices(before)).replace(getParts(1)[0] ?? '', parts[0] ?? '')
    return { result, now: getChoices(await readLines()), before: getChoices(before), expected: JSON.parse(expected) }
  }

  it.each<{ keeps: string; settings: Settings }>([
    { keeps: 'its warranty and the code', settings: {} },
    { keeps: 'its warranty for points', settings: { choices: [chooseWarranty(true)] } },
    { keeps: 'all beside another set', settings: { hasOther: true } },
  ])('keeps $keeps when it gets another part', async ({ settings }) => {
    const { result, now, expected } = await change(settings)
    expect(result).toEqual({ status: 'SUCCESS' })
    expect(now).toEqual(expected)
    expect(getToasts()).toEqual([])
  })

  it.each([
    { when: 'refuses the new one', answers: [SERVED, REFUSED], error: 'Nedostatečné množství volných kusů produktu.' },
    { when: 'has too few of the new one', answers: [SERVED, SERVED, REFUSED], error: /^Nedostatečné/ },
    { when: 'takes it out, but the answer gets lost', answers: [LOST], error: 'Chyba připojení' },
    { when: 'takes the new one, but the answer gets lost', answers: [SERVED, LOST], error: 'Chyba připojení' },
  ])('stays as it was when the shop $when', async ({ answers, error }) => {
    const { result, now, before } = await change({ answers })
    expect(result).toEqual({ status: 'FAIL', error: expect.stringMatching(error) })
    expect(now).toEqual(before)
    expect(getToasts()).toEqual([])
  })

  it.each([
    { what: 'a refused service', answer: REFUSED, toasts: [LOST_WARRANTY] },
    { what: 'a service whose answer got lost', answer: LOST, toasts: [] },
  ])('gets another part all the same; $what is reported as $toasts', async ({ answer, toasts }) => {
    const { result } = await change({ answers: [{ path: 'cart/selling-option', ...answer }] })
    expect(result).toEqual({ status: 'SUCCESS' })
    expect(getToasts()).toEqual(toasts)
  })
})

it('goods put in anew are paid by points as before', async () => {
  const { phone, fill, readLines } = await open()
  const goods = await findGoods(phone, 'prislusenstvi')
  const productId = goods.find(({ priceInfo }) => priceInfo.priceWithPoints?.priceInPoints)?.id ?? ''
  const before = await fill([{ productId, count: 1 }], [payByPoints])
  await changeLines(async ({ remove, increment, inherit }) => {
    await remove(productId)
    await increment(productId, undefined, 1)
    await inherit(productId, before)
  })
  expect(getChoices(await readLines())).toEqual(getChoices(before))
})

it.each([
  { to: 'the product in its place', ownCount: 0, services: 1, toasts: [] },
  { to: 'no pieces that were there before', ownCount: 1, services: 0, toasts: [LOST_WARRANTY] },
])('an ended offer leaves its warranty to $to', async ({ ownCount, services, toasts }) => {
  const { doors, phone, findTestCase, fill, readLines } = await open()
  const [offerId = ''] = await findTestCase('casova-nabidka')
  const [replaced] = await fill([{ productId: offerId, count: 2 }], [chooseWarranty()])
  const productId = replaced?.product.linkedProductId ?? ''
  await phone.send('POST 1.0/cart', { body: [{ productId, count: ownCount }] })
  await doors.setClockOffset(7 * 86_400_000)
  await cartWriter.write(({ getRecord }) => getRecord({ isNew: true }))

  cartWriter.change({ productId, changer: CART_ITEM_CHANGER.NOOP, replaced })
  await cartWriter.settle()
  const lines = await readLines()
  expect(lines).toMatchObject([{ product: { id: productId }, count: 2 + ownCount }])
  expect(lines[0]?.hooks?.filter(({ sellingOption }) => sellingOption)).toHaveLength(services)
  expect(getToasts()).toEqual(toasts)
})
