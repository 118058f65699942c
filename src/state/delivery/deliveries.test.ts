import '../../../tests/fakeShop'
import type { PickupPoint } from '@/api/records/delivery'
import { noop } from '@/core/presence'
import { finish, openFakeShop, pass } from '../../../tests/fakeShop'
import { useStore } from '../store/useStore'

const SECOND = 1000
const PPL = { id: 220, name: 'PPL', price: 99, time: 'zítra' }
const POST = { id: 17, name: 'Pošta', price: 79, time: 'pozítří' }
const BRNO = { id: 'b1', title: 'Brno', unavailable: false, temporarilyClosed: false } as PickupPoint
const PRAHA = { ...BRNO, id: 'p1', title: 'Praha' }
const OFFICE = { id: 'o1', name: 'Brno 2', street: 'Nádražní 1' }
const CASH = { id: 'PT.1', paymentCode: 'a', name: 'Hotově' }
const CASH_B = { ...CASH, paymentCode: 'b' }

const TYPES = 'POST 1.1/order/deliverytypes'
const getPoints = (page: number) => `POST 1.0/order/pickuppoints?page=${page}&pageSize=20&`
const getPayTypes = (deliveryTypeId: string) => `POST 1.0/order/deliverytypes/${deliveryTypeId}/paytypes`

const { getState } = useStore
const offer = (types: object[], regionCode = 'CR') => ({
  body: { subDeliveryGroups: [{ regionCode, subDeliveryTypes: types }] },
})
const page = (items: PickupPoint[], number = 1, pagesTotal = 3) => ({
  body: { items, pager: { page: number, pageSize: 20, pagesTotal, itemsTotal: 60 }, filter: [] },
})

beforeEach(async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await pass()
  useStore.setState(useStore.getInitialState(), true)
})
afterEach(() => jest.useRealTimers())

it.each([
  { when: 'still offers it', answer: offer([{ ...PPL, price: 49 }]), selected: { data: { price: 49 } } },
  { when: 'no longer offers it', answer: offer([POST]), selected: null },
  { when: 'offers nothing in the country', answer: offer([PPL], 'SK'), selected: null },
  { when: 'fails', answer: { status: 500 }, selected: { data: { price: 99 } } },
  { when: 'answers nonsense', answer: { body: {} }, selected: { data: { price: 99 } } },
])('a chosen delivery type when the shop $when', async ({ answer, selected }) => {
  useStore.setState({ selectedDelivery: { kind: 'delivery', data: PPL } })
  openFakeShop({ [TYPES]: answer })
  await finish(getState().deliveryTypes.refresh())

  const { selectedDelivery, deliveryTypes } = getState()
  expect({ selectedDelivery, deliveryTypes }).toMatchObject({
    selectedDelivery: selected,
    deliveryTypes: { isValidating: false },
  })
})

it.each([
  { offered: [PPL, POST], chosen: { price: 79, deliveryId: '17', time: 'pozítří' } },
  { offered: [PPL], chosen: { price: 0, deliveryId: '17', time: undefined } },
])('gives a chosen post office the price of the delivery to post offices', async ({ offered, chosen }) => {
  useStore.setState(({ deliveryTypes }) => ({ deliveryTypes: { ...deliveryTypes, data: offered } }))
  openFakeShop({ 'POST 1.0/order/postoffices': { body: { items: [OFFICE] } } })
  await finish(getState().postOffices.refresh('Brno'))

  getState().postOffices.select('unknown')
  expect(getState().selectedDelivery).toBeNull()
  getState().postOffices.select('o1')
  expect(getState().selectedDelivery).toEqual({ kind: 'postOffice', data: { ...OFFICE, ...chosen } })
})

it.each([
  { offered: [PPL, { ...POST, price: 95 }], chosen: { data: { id: 'o1', price: 95, time: 'pozítří' } } },
  { offered: [PPL], chosen: null },
])('renews the price of a chosen post office, or takes it back', async ({ offered, chosen }) => {
  const data = { ...OFFICE, price: 79, deliveryId: '17', time: 'zítra' }
  useStore.setState({ selectedDelivery: { kind: 'postOffice', data } })
  openFakeShop({ [TYPES]: offer(offered) })
  await finish(getState().deliveryTypes.refresh())
  expect({ selectedDelivery: getState().selectedDelivery }).toMatchObject({ selectedDelivery: chosen })
})

it('renews a chosen pickup point around its own place, and leaves the list where it is', async () => {
  const coordinates = { latitude: 49.2, longitude: 16.6 }
  const chosen = { ...BRNO, type: 'RYX' as const, coordinates }
  const fresh = { ...chosen, availability: 'dnes' }
  useStore.setState(({ pickupPoints }) => ({
    selectedDelivery: { kind: 'pickupPoint', data: chosen },
    pickupPoints: { ...pickupPoints, data: [PRAHA], selectedFilters: ['ULOZENKA'] },
  }))
  const answers = [page([fresh]), page([PRAHA])]
  const shop = openFakeShop({ [getPoints(1)]: () => answers.shift() ?? 'OFFLINE' })
  const before = getState().pickupPoints
  for (const ok of [true, true, false]) {
    expect(await finish(before.refreshSelected())).toMatchObject({ ok })
    expect(getState()).toMatchObject({ selectedDelivery: { data: fresh }, pickupPoints: before })
  }
  expect(shop.calls[0]?.body).toEqual({ selectedFilters: ['RYX'], coordinates })
})

it('keeps a chosen pickup point that is on no loaded page and renews one that is', async () => {
  useStore.setState({ selectedDelivery: { kind: 'pickupPoint', data: BRNO } })
  const closed = { ...BRNO, temporarilyClosed: true }
  const shop = openFakeShop({ [getPoints(1)]: page([PRAHA], 1, 2), [getPoints(2)]: page([closed], 2, 2) })
  const coordinates = { latitude: 50, longitude: 14 }

  await finish(getState().pickupPoints.refresh(coordinates))
  expect(shop.calls).toEqual([{ name: getPoints(1), body: { coordinates } }])
  expect(getState().selectedDelivery).toEqual({ kind: 'pickupPoint', data: BRNO })

  await finish(getState().pickupPoints.loadMore())
  expect(getState().pickupPoints.data).toEqual([PRAHA, closed])
  expect(getState().selectedDelivery).toEqual({ kind: 'pickupPoint', data: closed })

  expect(await getState().pickupPoints.loadMore()).toMatchObject({ ok: false })
  getState().pickupPoints.select('p1')
  getState().pickupPoints.select('b1')
  expect(getState().selectedDelivery?.data).toMatchObject({ id: 'p1' })
})

it('begins the list anew when its last refresh has failed', async () => {
  const answers = [page([PRAHA]), { status: 500 }, page([BRNO])]
  const shop = openFakeShop({ [getPoints(1)]: () => answers.shift() ?? 'OFFLINE' })
  await finish(getState().pickupPoints.refresh())
  await finish(getState().pickupPoints.refresh({ latitude: 49.2, longitude: 16.6 }))
  expect(getState().pickupPoints.data).toEqual([PRAHA])

  await finish(getState().pickupPoints.loadMore())
  expect(getState().pickupPoints.data).toEqual([BRNO])
  expect(shop.calls).toHaveLength(3)
})

it.each([
  { shop: 'is open', answer: { body: { isActive: true } }, isKept: true },
  { shop: 'was closed for good', answer: { body: { isActive: false } }, isKept: false },
  { shop: 'does not say that it is open', answer: { body: {} }, isKept: false },
  { shop: 'is no longer known', answer: { status: 404 }, isKept: false },
  { shop: 'cannot be asked', answer: 'OFFLINE' as const, isKept: true },
])('checks a chosen pickup point whose store $shop', async ({ answer, isKept }) => {
  useStore.setState({ selectedDelivery: { kind: 'pickupPoint', data: BRNO } })
  openFakeShop({ 'GET 1.0/shops/b1': answer })
  await finish(getState().validateSelectedDelivery().catch(noop))
  expect(getState().selectedDelivery !== null).toBe(isKept)
})

it('applies only the answer to the newest question', async () => {
  const answers = [
    { ...page([PRAHA]), delay: 2 * SECOND },
    { ...page([BRNO]), delay: SECOND },
  ]
  openFakeShop({
    [getPayTypes('0')]: 'OFFLINE',
    [getPayTypes('1')]: { body: [CASH_B], delay: SECOND },
    [getPayTypes('2')]: { body: [CASH] },
    [getPoints(1)]: () => answers.shift() ?? { status: 500 },
  })
  const { payTypes, pickupPoints } = getState()
  const outcomes = Promise.all(['0', '1', '2'].map(payTypes.refresh))
  void pickupPoints.loadData(1)
  pickupPoints.selectFilters(['RYX'])
  void pickupPoints.loadData(1)
  await pass()
  // More points cannot follow a page that is still on its way.
  expect(await pickupPoints.loadMore()).toMatchObject({ ok: false })

  await pass(3 * SECOND)
  expect(await outcomes).toEqual(Array(3).fill({ ok: true }))
  expect(getState().payTypes).toMatchObject({ data: [CASH], isValidating: false })
  expect(getState().pickupPoints).toMatchObject({ data: [BRNO], isValidating: false })
})

it.each([
  { offered: [CASH, CASH_B], selected: CASH_B },
  { offered: [CASH], selected: CASH },
  { offered: [{ ...CASH, id: 'PT.2' }], selected: null },
  { offered: [{ ...CASH, name: 'Google Pay' }], selected: null },
  { offered: {}, selected: CASH_B, ok: false },
])(
  'chooses the payment again by id and code, else by id and name, from $offered',
  async ({ offered, selected, ok = true }) => {
    useStore.setState(({ payTypes }) => ({ payTypes: { ...payTypes, selectedPayType: CASH_B } }))
    openFakeShop({ [getPayTypes('220')]: { body: offered } })
    expect(await finish(getState().payTypes.refresh('220'))).toMatchObject({ ok })
    expect(getState().payTypes.selectedPayType).toEqual(selected)
  },
)

it('asks for the coordinates again only when they have changed', async () => {
  const { refresh, clean } = getState().pickupPointsCoords
  const ask = async (answer: object) => {
    let since: string | undefined
    openFakeShop({
      'GET 1.0/shops/coordinates': ({ headers }) => {
        since = headers['if-modified-since']
        return answer
      },
    })
    return { result: await finish(refresh()), since }
  }
  const lastUpdatedAt = 'Wed, 21 Oct 2015 07:28:00 GMT'
  const [own, other, franchise] = ['1', '2', '3'].map((id) => ({ id, latitude: 50, longitude: 14 }))
  const body = { RYX_STORE: [own], ULOZENKA: [other], FRANCHISE: [franchise] }

  expect(await ask({ body, headers: { 'last-modified': lastUpdatedAt } })).toMatchObject({ since: undefined })
  expect(await ask({ status: 304 })).toEqual({ result: { ok: true }, since: lastUpdatedAt })
  expect(getState().pickupPointsCoords).toMatchObject({
    data: { RYX: [own, franchise], ULOZENKA: [other] },
    lastUpdatedAt,
  })

  clean()
  expect(await ask({ status: 500 })).toMatchObject({ result: { ok: false }, since: undefined })
})

it('leaves out what it cannot use of an odd answer, because the store would bring it back after a restart', async () => {
  openFakeShop({
    [TYPES]: { body: { subDeliveryGroups: [null, { regionCode: 'CR', subDeliveryTypes: [null, PPL] }] } },
    [getPayTypes('220')]: { body: [null, CASH] },
    [getPoints(1)]: { body: { items: [null, BRNO] } },
    'POST 1.0/order/postoffices': { body: { items: [null, OFFICE] } },
    'GET 1.0/shops/coordinates': { body: { RYX_STORE: null } },
  })
  const { deliveryTypes, payTypes, pickupPoints, postOffices, pickupPointsCoords } = getState()
  await finish(deliveryTypes.refresh())
  await finish(payTypes.refresh('220'))
  await finish(pickupPoints.refresh())
  await finish(postOffices.refresh('Brno'))
  await finish(pickupPointsCoords.refresh())

  expect(getState()).toMatchObject({
    deliveryTypes: { data: [PPL] },
    payTypes: { data: [CASH] },
    pickupPoints: { data: [BRNO], filtersData: [] },
    postOffices: { data: [OFFICE] },
    pickupPointsCoords: { data: { RYX: [] } },
  })
})
