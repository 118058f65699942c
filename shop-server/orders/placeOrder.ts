import { randomInt, randomUUID } from 'node:crypto'
import type { CartItem, CartRecord } from '@/api/records/cart'
import type { PayType } from '@/api/records/delivery'
import type { OrderRecord, OrderRowRecord, SendOrderBody, SendOrderResponse } from '@/api/records/order'
import type { Shop } from '@/api/records/shop'
import type { CallContext } from '../Call.ts'
import { createEmptyCart } from '../Environment.ts'
import { getOwn } from '../getOwn.ts'
import { getPaymentUrl } from '../pages/paymentPages.ts'
import { ShopFailure } from '../ShopFailure.ts'
import { createCartRecord } from './cart.ts'
import { createFeeRow, createRow } from './orderRows.ts'
import { readOrder } from './orders.ts'

const DAY = 86_400_000
const PERSONAL_PICKUP = '0'
const CARD_PAYMENTS = ['PT.18-', 'PT.15-']
/** Crowns spent for one point gained. */
const CROWNS_PER_POINT = 100

type Transport = { name: string; price: number; typeCode: string; shop?: Shop }

const findTransport = ({ environment, session }: CallContext, order: SendOrderBody): Transport => {
  const { deliveryTypes, pickupPoints, postOffices, shops } = environment.catalogue.sample
  const typeCode = order.deliveryTypeId ?? ''
  const deliveryType = deliveryTypes.find(({ id }) => String(id) === typeCode)
  const postOffice = postOffices.find(({ id }) => id === order.postOfficeId)
  if (deliveryType) {
    const name = postOffice ? `${deliveryType.name}, ${postOffice.name}` : deliveryType.name
    return { name, price: deliveryType.price, typeCode }
  }

  const network = pickupPoints.filter(({ transportTypeGroupId }) => String(transportTypeGroupId) === typeCode)
  const point = network.find(({ id }) => id === session.shopId) ?? network[0]
  if (!point) {
    throw new ShopFailure(409, 1026, 'Kombinace dopravy a platby není možná.')
  }
  return {
    name: point.title,
    price: point.price.priceInclVat,
    typeCode: PERSONAL_PICKUP,
    shop: shops.find(({ id }) => id === point.id),
  }
}

const findPayType = ({ environment }: CallContext, { deliveryTypeId = '', payTypeId, paymentCode }: SendOrderBody) => {
  const payType = getOwn(environment.catalogue.sample.payTypes, deliveryTypeId)?.find(
    (offered) => offered.id === payTypeId && offered.paymentCode === paymentCode,
  )
  if (!payType) {
    throw new ShopFailure(409, 1026, 'Kombinace dopravy a platby není možná.')
  }
  return payType
}

const checkCart = ({ items = [], blockedUntil }: CartRecord, now: number) => {
  if (items.length === 0) {
    throw new ShopFailure(409, 1028, 'Košík je prázdný.')
  }
  if (
    items.some(
      ({ salableWithinMobileApp, timeLimitedOfferInvalid }) => !salableWithinMobileApp || timeLimitedOfferInvalid,
    )
  ) {
    throw new ShopFailure(409, 1041, 'Neprodejný produkt.')
  }
  if (blockedUntil && blockedUntil < now) {
    throw new ShopFailure(409, 1047, 'Vaše rezervace košíku právě vypršela.')
  }
}

/** A product's parts and services follow it and carry its id. They have no page of their own, but the order shows them. */
const createRows = ({ product, count, prices, hooks = [] }: CartItem): OrderRowRecord[] => [
  createRow({ product, count, prices, assemblyId: product.id }),
  ...hooks.flatMap((hook) => {
    const { unitPrice, totalPrice, reducedPriceMode } = hook.prices
    return hook.product && unitPrice && totalPrice
      ? [
          createRow({
            product: { ...hook.product, sellingState: 'NOT_SALEABLE' },
            count: hook.count,
            prices: { unitPrice, totalPrice, reducedPriceMode },
            assemblyId: product.id,
          }),
        ]
      : []
  }),
]

const getPaymentCode = ({ id }: PayType) => id.match(/^PT\.(\d+)-/)?.[1]

const isPaidByCard = ({ id }: PayType) => CARD_PAYMENTS.some((prefix) => id.startsWith(prefix))

/** The goods go to the chosen address, or to where they wait for the customer. */
const getPlace = ({ session }: CallContext, order: SendOrderBody, { shop }: Transport) => {
  const saved = session.account?.addresses.find(({ id }) => id === order.deliveryAddressId)
  const { street, city } = shop ?? saved ?? order.billingAddress
  return { street, city, zipCode: shop?.zip ?? saved?.zipCode ?? order.billingAddress.zipCode }
}

/** Partners hand out parcels; only the shop's own stores bring goods to a counter. */
const hasCounter = ({ shop }: Transport) => shop?.type === 'RYX_STORE' || shop?.type === 'FRANCHISE'

type Parts = { order: SendOrderBody; cart: CartRecord; transport: Transport; payType: PayType }

const createRecord = (call: CallContext, { order, cart, transport, payType }: Parts): OrderRecord => {
  const now = call.environment.now()
  const { priceInMoney, priceInPoints } = cart.summaryPriceIncludingDiscount
  const price = priceInMoney.priceInclVat + transport.price + (payType.price ?? 0)
  const orderNumber = String(randomInt(3_000_000_000, 4_000_000_000))

  return {
    ...getPlace(call, order, transport),
    orderId: `ORD.${orderNumber}-${'A'.repeat(14)}`,
    orderNumber,
    orderDate: now,
    orderType: 0,
    canceled: false,
    cancellable: 'YES',
    editable: true,
    price,
    currencySymbol: 'Kč',
    currencyCode: 'CZK',
    country: 'Česká republika',
    paid: false,
    paymentUrl: isPaidByCard(payType) ? getPaymentUrl(call.environment, orderNumber) : null,
    paymentTypeCode: getPaymentCode(payType),
    payName: payType.name,
    transportName: transport.name,
    transportTypeCode: transport.typeCode,
    expectedDate: now + DAY,
    shopId: transport.shop?.id,
    shopDto: transport.shop,
    firstName: order.firstName,
    lastName: order.lastName,
    telephone: order.telephone ?? '',
    email: order.email,
    note: order.note,
    customerCode: order.customerCode,
    ...(hasCounter(transport) && { pin: String(randomInt(1000, 10_000)), pickupHash: randomUUID() }),
    orderRows: [
      ...(cart.items ?? []).flatMap(createRows),
      createFeeRow(`TRANSPORT.${transport.typeCode}`, transport.name, transport.price),
      ...(payType.price ? [createFeeRow(payType.id, payType.name, payType.price)] : []),
    ],
    priceInPoints,
    rewardInPoints: Math.floor(price / CROWNS_PER_POINT),
  }
}

/** Notifies the customer of the order, and takes the points that he has paid with. */
const noteInAccount = (
  { session, environment }: CallContext,
  { orderId, orderNumber, priceInPoints = 0 }: OrderRecord,
) => {
  const { account } = session
  if (!account) {
    return
  }
  account.notifications.unshift({
    id: randomUUID(),
    group: 'ORDER',
    documentId: orderId,
    content: `Objednávku <b>${orderNumber}</b> jsme přijali.`,
    sent: environment.now(),
    read: false,
  })
  if (priceInPoints > 0) {
    account.data.bonusPoints -= priceInPoints
    const note = `Platba za objednávku ${orderNumber}`
    account.pointMovements.unshift({ executed: environment.now(), amount: -priceInPoints, note })
  }
}

export const placeOrder = (call: CallContext, order: SendOrderBody): SendOrderResponse => {
  const { environment, belongings } = call
  const now = environment.now()
  const cart = createCartRecord(environment.catalogue, belongings, now)
  checkCart(cart, now)
  const record = createRecord(call, {
    order,
    cart,
    transport: findTransport(call, order),
    payType: findPayType(call, order),
  })
  const placed = { record, owner: belongings, placed: now, pickupAsked: null }

  environment.orders.unshift(placed)
  Object.assign(belongings, createEmptyCart())
  noteInAccount(call, record)

  return {
    externalPaymentUrl: record.paymentUrl ?? null,
    order: readOrder(placed, now),
    nextSteps: [
      `Potvrzení objednávky <b>${record.orderNumber}</b> jsme poslali na váš e-mail.`,
      record.shopId
        ? 'Až bude zboží připravené, pošleme vám SMS.'
        : 'O předání zásilky dopravci vás budeme informovat.',
    ],
  }
}
