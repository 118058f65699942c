import '../../../../tests/phone'
import { getPriceAdvanced } from '@/shop/product/price'
import type { SelectedDelivery } from '@/state/delivery/createDeliveriesSlice'
import { findGoods, openTestShop, type Phone, signIn } from '../../../../shop-server/testShop'
import { getAppCartPrice } from '../checkout/useAppCartPrice'
import { getDeliveryId, getDeliveryName } from '../delivery/delivery'
import { createOrderBody } from './createOrderBody'
import { createParams } from './createParams'

const shop = openTestShop()
const NOTE = { customerCode: '', note: '', cardPaidOrders: [] }

const findAffordable = async (phone: Phone) => {
  const { bonusPoints } = (await phone.send('GET 1.0/user/data')).data
  const goods = await findGoods(phone)
  return goods.find(({ priceInfo: { priceWithPoints } }) => {
    const points = priceWithPoints?.priceInPoints ?? 0
    return points > 0 && points <= bonusPoints
  })
}

const chooseService = async (phone: Phone, stockItemId: string) => {
  const { items = [] } = (await phone.send('GET 1.2/cart')).data
  const options = items.flatMap(({ sellingOptionGroups = [] }) => sellingOptionGroups.flatMap((group) => group.options))
  const sellingOptionId = options.find(({ price }) => price)?.id ?? ''
  await phone.send('POST 1.0/cart/selling-option', { body: { sellingOptionId, stockItemId } })
}

const chooseDelivery = async (phone: Phone, kind: string): Promise<SelectedDelivery> => {
  const { subDeliveryGroups } = (await phone.send('POST 1.1/order/deliverytypes')).data
  const types = subDeliveryGroups.flatMap(({ subDeliveryTypes }) => subDeliveryTypes)
  const { data: offices } = await phone.send('POST 1.0/order/postoffices', { body: { search: 'Brno' } })
  const { data: points } = await phone.send('POST 1.0/order/pickuppoints', { body: { selectedFilters: [kind] } })
  const [office] = offices.items
  const point = points.items[3]
  const post = types.find(({ id }) => id === 17)
  const type = types.find(({ name }) => name === kind)
  if (type) return { kind: 'delivery', data: type }
  if (point) {
    // An order does not name its pickup point. The shop takes the one that the checkout last asked about.
    await phone.send('GET 1.0/shops/:shopId', { params: { shopId: point.id } })
    return { kind: 'pickupPoint', data: point }
  }
  if (office && post) return { kind: 'postOffice', data: { ...office, price: post.price, deliveryId: '17' } }
  throw new Error(`Nothing is delivered by ${kind}`)
}

it.each([
  { count: 1, delivery: 'PPL', payment: 'Převodem předem' },
  { count: 3, delivery: 'Kurýr na adresu', payment: 'Dobírkou při převzetí', hasVoucher: true },
  { count: 2, delivery: 'Na poštu', payment: 'Dobírkou při převzetí', hasService: true },
  { count: 1, delivery: 'RYX', payment: 'Při vyzvednutí', hasPoints: true },
  {
    count: 1,
    delivery: 'ZASILKOVNA',
    payment: 'Dobírkou při převzetí',
    hasPoints: true,
    hasService: true,
    hasVoucher: true,
  },
])('charges what the checkout shows: $count pieces, $delivery, $payment', async (order) => {
  const { phone } = shop.open()
  await signIn(phone)
  const { id: productId = '' } = (await findAffordable(phone)) ?? {}
  await phone.send('POST 1.0/cart', { body: [{ productId, count: order.count }] })
  if (order.hasService) await chooseService(phone, productId)
  if (order.hasPoints) {
    await phone.send('POST 1.0/cart/price-mode', { body: [{ stockItemId: productId, reducedPrice: true }] })
  }
  if (order.hasVoucher) await phone.send('POST 1.0/cart/discount', { body: { code: 'RYX200' } })

  const delivery = await chooseDelivery(phone, order.delivery)
  const { data: payTypes } = await phone.send('POST 1.0/order/deliverytypes/:deliveryTypeId/paytypes', {
    params: { deliveryTypeId: getDeliveryId(delivery) ?? '' },
  })
  const payType = payTypes.find(({ name }) => name === order.payment) ?? null
  const { data: cart } = await phone.send('GET 1.2/cart')
  const shown = getAppCartPrice(cart, delivery, payType)
  const [address = null] = (await phone.send('GET 1.0/user/deliveryAddresses')).data.items
  const choices = { isLoggedIn: true, hasHeurekaConsent: true, hasMarketingConsent: false }
  const { data: body } = createOrderBody({ delivery, payType, address, note: NOTE, ...choices })
  if (!body) throw new Error('Something was not chosen')

  const { data: answer } = await phone.send('POST 1.1/order/send', { body })
  expect(createParams(answer).price?.final).toBe(getPriceAdvanced({ price: shown }))
  expect(answer.order.priceInPoints).toBe(cart.summaryPriceIncludingDiscount.priceInPoints)
  expect(answer.order.transportName).toContain(getDeliveryName(delivery))
})
