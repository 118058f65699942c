import { connectPhone } from '../connectPhone.ts'
import { findGoods, openTestShop, type Phone, signIn } from '../testShop.ts'

const shop = openTestShop()
const VOUCHER = 'RYX200'

const readCart = async (phone: Phone) => (await phone.send('GET 1.2/cart')).data
const readTotal = async (phone: Phone) => (await readCart(phone)).summaryPriceIncludingDiscount

const add = (phone: Phone, productId: string, count: number) =>
  phone.send('POST 1.0/cart', { body: [{ productId, count }] })

it('totals follow counts, services and vouchers', async () => {
  const { phone } = shop.open()
  const [goods] = await findGoods(phone)
  const { id = '', normalPrice = 0, actionPrice = normalPrice } = goods ?? {}
  await add(phone, id, 2)
  expect((await readTotal(phone)).priceInMoney.priceInclVat).toBeCloseTo(2 * actionPrice, 1)

  const [line] = (await readCart(phone)).items ?? []
  const service = line?.sellingOptionGroups?.flatMap(({ options }) => options).find(({ price }) => price)
  const servicePrice = service?.price?.fullPriceInclVat ?? 0
  expect(servicePrice).toBeGreaterThan(0)
  await phone.send('POST 1.0/cart/selling-option', { body: { sellingOptionId: service?.id ?? '', stockItemId: id } })
  expect((await readTotal(phone)).priceInMoney.priceInclVat).toBeCloseTo(2 * (actionPrice + servicePrice), 1)

  expect((await phone.send('POST 1.0/cart/discount', { body: { code: 'NEPLATNÝ' } })).status).toBe(422)
  await phone.send('POST 1.0/cart/discount', { body: { code: VOUCHER } })
  const voucher = (await readCart(phone)).items?.find(({ discount }) => discount)
  const saved = voucher?.discount?.nominalValue ?? 0
  expect((await readTotal(phone)).priceInMoney.priceInclVat).toBeCloseTo(2 * (actionPrice + servicePrice) - saved, 1)

  await add(phone, voucher?.product.id ?? '', 0)
  expect((await readCart(phone)).items?.map(({ product }) => product.id)).toEqual([id])
})

it('signing in adds the guest’s goods to those that wait in the account', async () => {
  const { doors, phone } = shop.open()
  const [one, other] = await findGoods(phone)
  await signIn(phone)
  await add(phone, one?.id ?? '', 1)

  const second = connectPhone(doors.apiUrl)
  await add(second, one?.id ?? '', 2)
  await add(second, other?.id ?? '', 1)
  await signIn(second)
  for (const device of [phone, second]) {
    const { items = [] } = await readCart(device)
    expect(items.map(({ product, count }) => [product.id, count])).toEqual([
      [one?.id, 3],
      [other?.id, 1],
    ])
  }
})

it('a part of the price is paid with points as far as the customer has them', async () => {
  const { phone } = shop.open()
  const byPoints = (await findGoods(phone)).flatMap(({ id, priceInfo: { priceWithPoints } }) =>
    priceWithPoints?.priceInPoints ? [{ id, points: priceWithPoints.priceInPoints }] : [],
  )
  const [cheapest] = byPoints.toSorted((one, other) => one.points - other.points)
  const { id = '', points = 0 } = cheapest ?? {}
  const body = [{ stockItemId: id, reducedPrice: true }]
  await add(phone, id, 1)
  expect(await phone.send('POST 1.0/cart/price-mode', { body })).toMatchObject({ status: 403, data: { code: 1035 } })

  await signIn(phone)
  const { data: customer } = await phone.send('GET 1.0/user/data')
  const affordable = Math.floor(customer.bonusPoints / points)
  expect(affordable).toBeGreaterThan(0)
  await phone.send('POST 1.0/cart/price-mode', { body })
  await add(phone, id, affordable)
  expect((await add(phone, id, affordable + 1)).status).toBe(409)
  expect((await readTotal(phone)).priceInPoints).toBe(affordable * points)
})

it.each([
  { why: 'too many pieces', count: 51, status: 409, code: 1031 },
  { why: 'half a piece', count: 0.5, status: 400, code: 1030 },
  { why: 'less than nothing', count: -1, status: 400, code: 1030 },
])('refuses $why and leaves the cart as it was', async ({ count, status, code }) => {
  const { phone } = shop.open()
  const [one, other] = await findGoods(phone)
  await add(phone, one?.id ?? '', 1)
  const body = [
    { productId: other?.id ?? '', count: 1 },
    { productId: one?.id ?? '', count },
  ]
  expect(await phone.send('POST 1.0/cart', { body })).toMatchObject({ status, data: { code } })
  expect((await readCart(phone)).items).toHaveLength(1)
})

it('goods of a time-limited offer are held for a while, and any update holds them anew', async () => {
  const { doors, phone } = shop.open()
  const { data: offers } = await phone.send('GET 1.0/timeLimitedOffers/banners')
  const goods = offers.find(({ type }) => type === 'WEEKLY')?.limitedOfferItems ?? []
  const isGone = goods.find(({ sellingState }) => sellingState === 'SOLD_OUT')
  const isOffered = goods.find(({ sellingState }) => sellingState === 'SALEABLE')
  expect(await add(phone, isGone?.id ?? '', 1)).toMatchObject({ status: 409, data: { code: 1041 } })

  await add(phone, isOffered?.id ?? '', 1)
  const first = (await readCart(phone)).blockedUntil ?? 0
  expect(first).toBeGreaterThan(Date.now())
  await doors.setClockOffset(3_600_000)
  await phone.send('POST 1.0/cart', { body: [] })
  expect((await readCart(phone)).blockedUntil).toBeGreaterThan(first + 3_500_000)

  await doors.setClockOffset(7 * 86_400_000)
  expect((await readCart(phone)).items).toMatchObject([{ timeLimitedOfferInvalid: true }])
})
