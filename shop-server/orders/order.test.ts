import { connectPhone } from '../connectPhone.ts'
import { fillCart, openTestShop, orderCart, signIn } from '../testShop.ts'

const shop = openTestShop()
const MINUTE = 60_000

it('an order for pickup is paid at the gateway, moves on with the clock and ends at the counter', async () => {
  const { doors, phone } = shop.open()
  await signIn(phone)
  await fillCart(phone)
  const { order, externalPaymentUrl, point } = await orderCart(phone)
  const params = { orderId: order.orderId }
  const read = async () => (await phone.send('GET 1.1/user/orders/:orderId', { params })).data

  expect(order).toMatchObject({ paid: false, shopId: point?.id, transportName: point?.title })
  expect((await phone.send('GET 1.2/cart')).data.items).toEqual([])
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

it('an order for a partner’s point knows the place, but not the counter of a store', async () => {
  const { doors, phone } = shop.open()
  await fillCart(phone)
  const { order, point } = await orderCart(phone, 'ZASILKOVNA')
  expect(order).toMatchObject({ transportTypeCode: '0', shopDto: { id: point?.id, type: 'ZASILKOVNA' } })
  await doors.setClockOffset(4 * MINUTE)
  const { data } = await phone.send('GET 1.1/user/orders/:orderId', { params: { orderId: order.orderId } })
  expect(data).toMatchObject({ parcelTracking: { icon: 'FOR_PICKUP' }, contactlessPickup: null })
})

it('an order that loses all its goods is cancelled, and gives the discount code back', async () => {
  const { phone } = shop.open()
  await signIn(phone)
  const applyCode = async () => (await phone.send('POST 1.0/cart/discount', { body: { code: 'RYX200' } })).status
  const readVoucher = async () =>
    (await phone.send('GET 1.0/voucher')).data.items.find(({ code }) => code === 'RYX200')?.state
  const { id: productId } = await fillCart(phone)
  expect(await applyCode()).toBe(200)
  const { order } = await orderCart(phone)
  await phone.send('POST 1.0/cart', { body: [{ productId, count: 1 }] })
  expect([await applyCode(), await readVoucher()]).toEqual([422, 'USED'])

  const change = (keptId?: string) =>
    phone.send('POST 1.0/order', {
      body: {
        orderId: order.orderId,
        items: order.orderRows.map(({ product: { id }, quantity }) => ({ id, count: id === keptId ? quantity : 0 })),
        note: '',
      },
    })
  const readState = async () =>
    (await phone.send('GET 1.1/user/orders/:orderId', { params: { orderId: order.orderId } })).data.canceled
  await change(productId)
  expect(await readState()).toBe(false)
  await change()
  expect([await readState(), await applyCode(), await readVoucher()]).toEqual([true, 200, 'ASSIGNED'])
})

it('a cancelled order changes its list, and nobody else can read it', async () => {
  const { doors, phone } = shop.open()
  await signIn(phone)
  await fillCart(phone)
  const { order } = await orderCart(phone)
  const params = { orderId: order.orderId }
  expect((await connectPhone(doors.apiUrl).send('GET 1.1/user/orders/:orderId', { params })).status).toBe(401)

  await phone.send('POST 1.0/order/cancel', { body: { ...params, reason: 'NO_REASONS' } })
  const { data } = await phone.send('GET 1.1/user/orders/cancelled')
  expect(data.items[0]).toMatchObject({ ...params, canceled: true, orderType: 2 })
})
