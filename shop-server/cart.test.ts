import type { SendOrderBody } from '@/api/records/order'
import { connectPhone } from './connectPhone.ts'
import { openTestShop, type Phone, signIn } from './testShop.ts'

const shop = openTestShop()
const MINUTE = 60_000
const VOUCHER = 'RYX200'

const readCart = async (phone: Phone) => (await phone.send('GET 1.2/cart')).data
const readTotal = async (phone: Phone) => (await readCart(phone)).summaryPriceIncludingDiscount

const findGoods = async (phone: Phone) => {
  const { data } = await phone.send('POST 1.2/categories/:categoryId/products', {
    params: { categoryId: 'notebooky' },
    query: '?page=1&pageSize=200',
    body: { selectedFilters: [] },
  })
  return data.items.filter(({ sellingState, timeLimitedOffer }) => sellingState === 'SALEABLE' && !timeLimitedOffer)
}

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

const ORDER: SendOrderBody = {
  isCompany: false,
  note: '',
  telephone: '+420601000000',
  email: 'jana@example.com',
  firstName: 'Jana',
  lastName: 'Nová',
  payTypeId: '',
  paymentCode: '',
  billingAddress: {
    city: 'Praha',
    street: 'Dlouhá 1',
    zipCode: '11000',
    countryId: 0,
    firstName: 'Jana',
    lastName: 'Nová',
  },
  deliveryAddressId: 'x',
  heurekaDisapproval: false,
  customerCode: '',
  cardPaidOrders: [],
  marketingAgreement: null,
}

/** Orders one thing for pickup in a store of the shop, paid by card. */
const orderForPickup = async (phone: Phone) => {
  const [goods] = await findGoods(phone)
  await add(phone, goods?.id ?? '', 1)
  const { data: points } = await phone.send('POST 1.0/order/pickuppoints', { body: { selectedFilters: ['RYX'] } })
  const point = points.items[1]
  const deliveryTypeId = String(point?.transportTypeGroupId)
  await phone.send('GET 1.0/shops/:shopId', { params: { shopId: point?.id ?? '' } })
  const payTypes = await phone.send('POST 1.0/order/deliverytypes/:deliveryTypeId/paytypes', {
    params: { deliveryTypeId },
  })
  const card = payTypes.data.find(({ id }) => id.startsWith('PT.18-'))
  const body = { ...ORDER, deliveryTypeId, payTypeId: card?.id ?? '', paymentCode: card?.paymentCode ?? '' }
  const { data } = await phone.send('POST 1.1/order/send', { body })
  return { ...data, point }
}

it('an order for pickup is paid at the gateway, moves on with the clock and ends at the counter', async () => {
  const { doors, phone } = shop.open()
  await signIn(phone)
  const { order, externalPaymentUrl, point } = await orderForPickup(phone)
  const params = { orderId: order.orderId }
  const read = async () => (await phone.send('GET 1.1/user/orders/:orderId', { params })).data

  expect(order).toMatchObject({ paid: false, shopId: point?.id, transportName: point?.title })
  expect((await readCart(phone)).items).toEqual([])
  expect(await (await fetch(externalPaymentUrl ?? '', { method: 'POST' })).text()).toContain('Zaplaceno')
  expect(await read()).toMatchObject({ paid: true, open: true, contactlessPickup: null })

  const states: unknown[] = []
  const pickup = { pickupHash: order.pickupHash ?? '' }
  for (const minutes of [4, 5, 9, 60]) {
    await doors.setClockOffset(minutes * MINUTE)
    if (minutes === 5) {
      await phone.send('POST 1.0/order/contactless-pickup', { body: pickup })
    }
    states.push((await read()).contactlessPickup)
  }
  expect(states).toEqual(['FOR_PICKUP', 'PREPARING', 'READY', 'DONE'])
  const closed = await phone.send('GET 1.1/user/orders/closed')
  expect(closed.data.items.map(({ orderId }) => orderId)).toContain(order.orderId)
})

it('a cancelled order changes its list, and nobody else can read it', async () => {
  const { doors, phone } = shop.open()
  await signIn(phone)
  const { order } = await orderForPickup(phone)
  const params = { orderId: order.orderId }
  expect((await connectPhone(doors.apiUrl).send('GET 1.1/user/orders/:orderId', { params })).status).toBe(401)

  await phone.send('POST 1.0/order/cancel', { body: { ...params, reason: 'NO_REASONS' } })
  const { data } = await phone.send('GET 1.1/user/orders/cancelled')
  expect(data.items[0]).toMatchObject({ ...params, canceled: true, orderType: 2 })
})
