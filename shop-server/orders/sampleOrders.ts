import type { OrderRecord, ParcelTrackingIcon, ParcelTrackingRecord } from '@/api/records/order'
import type { ProductListItem } from '@/api/records/product'
import type { Account, Environment, PlacedOrder } from '../Environment.ts'
import { getPaymentUrl } from '../pages/paymentPages.ts'
import { createCartProduct, createPrices } from './cart.ts'
import { createFeeRow, createRow, withCount } from './orderRows.ts'

const HOUR = 3_600_000
const DAY = 24 * HOUR

/** How long after its placing an order is at a stage. */
const AGES = { NEW: 0, PREPARATION: HOUR, FOR_PICKUP: HOUR, SHIPPED: 5 * HOUR, FINISHED: 10 * DAY }

type Sample = {
  at: keyof typeof AGES
  isForPickup?: boolean
  isPaidByCard?: boolean
  /** The bank has the money, the shop does not. */
  isPaymentOnItsWay?: boolean
  isCancelled?: boolean
  hasCounter?: boolean
  record?: Partial<OrderRecord>
}

const createStep = (icon: ParcelTrackingIcon, title: string, highlight: boolean, current = false) => ({
  icon,
  title,
  highlight,
  current,
  originatesInAxis: true,
})

const track = (
  icon: ParcelTrackingIcon,
  color: ParcelTrackingRecord['color'],
  title: string,
  parcelTrackingLines = [
    {
      title: 'Zásilka',
      itemList: [
        createStep('NEW', 'Přijata', true),
        createStep(icon, title, true, true),
        createStep('SHIPPED', 'Předána dopravci', false),
        createStep('FINISHED', 'Doručena', false),
      ],
      trackingHistory: null as ParcelTrackingRecord['parcelTrackingLines'][number]['trackingHistory'],
    },
  ],
): ParcelTrackingRecord => ({ icon, color, title, parcelTrackingLines })

const TWO_PARCELS = ['První zásilka', 'Druhá zásilka'].map((title, index) => ({
  title,
  itemList: [
    createStep('NEW', 'Přijata', true),
    createStep('PREPARATION', 'Připravujeme', true, index === 1),
    createStep('SHIPPED', 'Předána dopravci', index === 0, index === 0),
    createStep('FINISHED', 'Doručena', false),
  ],
  trackingHistory: null,
}))

const WAITING_IN_STORE: Sample = { at: 'FOR_PICKUP', isForPickup: true, hasCounter: true }

/** One order for each look that an order can have, the newest first. */
const ALL_LOOKS: Sample[] = [
  {
    at: 'NEW',
    isPaidByCard: true,
    record: { note: 'Prosím o doručení po šestnácté hodině.', customerCode: 'Kancelář 2026/7' },
  },
  WAITING_IN_STORE,
  { at: 'NEW', isPaidByCard: true, isPaymentOnItsWay: true },
  { at: 'NEW', record: { parcelTracking: null } },
  { at: 'PREPARATION' },
  { at: 'PREPARATION', record: { parcelTracking: track('ASSEMBLY', 'BLUE', 'Skládáme počítač') } },
  { at: 'SHIPPED' },
  { at: 'SHIPPED', record: { parcelTracking: track('SHIPPED', 'BLUE', 'Předána dopravci', TWO_PARCELS) } },
  { at: 'FOR_PICKUP', isForPickup: true },
  { at: 'PREPARATION', record: { parcelTracking: track('CANCELLING', 'RED', 'Rušíme') } },
  { at: 'PREPARATION', record: { parcelTracking: track('UNKNOWN', 'BLUE', 'Ověřujeme') } },
  { at: 'NEW', isCancelled: true },
  { at: 'FINISHED' },
  { at: 'FINISHED', isForPickup: true, hasCounter: true },
  { at: 'FINISHED', record: { parcelTracking: null } },
  { at: 'FINISHED' },
  { at: 'NEW', isCancelled: true, isForPickup: true },
  { at: 'FINISHED', isPaidByCard: true },
]

const AT_THE_COUNTER = ([undefined, 'PREPARING', 'READY'] as const).map(
  (contactlessPickup): Sample => ({ ...WAITING_IN_STORE, record: { contactlessPickup } }),
)

const MANY = Array.from({ length: 40 }, (_, index): Sample => ({ at: index < 3 ? 'SHIPPED' : 'FINISHED' }))

/** By customer, with the number of the newest order; each order has so many products. */
const PURCHASES: Record<string, { samples: Sample[]; size: number; newest: number }> = {
  jana: { samples: ALL_LOOKS, size: 2, newest: 2_910_420_117 },
  petr: { samples: AT_THE_COUNTER, size: 1, newest: 2_940_318_254 },
  firma: { samples: MANY, size: 14, newest: 2_970_655_803 },
}

const TRANSPORT = { name: 'PPL', typeCode: '220', price: 109 }
const CARD = { payName: 'Platební kartou', paymentTypeCode: '18' }
const CASH = { payName: 'Dobírkou při převzetí', paymentTypeCode: '1' }
const AT_PICKUP = { payName: 'Při vyzvednutí', paymentTypeCode: '2' }

const createGoodsRow = (product: ProductListItem, count: number, assemblyId = product.id) => {
  const prices = createPrices(product.actionPrice ?? product.normalPrice)
  return withCount(createRow({ product, count, prices, assemblyId }), count)
}

/** Every other product has a service with it. */
const createGoodsRows = (products: ProductListItem[]) =>
  products.flatMap((product, index) => {
    const service: ProductListItem = {
      ...createCartProduct('SL.PRODLOUZENA-ZARUKA', 'Prodloužená záruka o rok', 490),
      sellingState: 'NOT_SALEABLE',
    }
    return [
      createGoodsRow(product, 1 + (index % 3)),
      ...(index % 2 === 0 ? [createGoodsRow(service, 1 + (index % 3), product.id)] : []),
    ]
  })

const createOrder = (
  environment: Environment,
  owner: Account,
  { at, isForPickup, isPaidByCard, isPaymentOnItsWay, isCancelled, hasCounter, record }: Sample,
  products: ProductListItem[],
  placed: number,
  orderNumber: string,
): PlacedOrder => {
  const shop = isForPickup ? environment.catalogue.sample.shops[hasCounter ? 0 : 1] : undefined
  const { firstName, lastName, street, city, zipCode, telephone, email } = owner.data
  const orderRows = [...createGoodsRows(products), createFeeRow('TRANSPORT.220', TRANSPORT.name, TRANSPORT.price)]

  return {
    owner,
    placed,
    age: AGES[at],
    pickupAsked: null,
    ...(isCancelled && { cancelled: placed + HOUR }),
    ...(isPaidByCard && at === 'FINISHED' && { paidFrom: placed }),
    record: {
      orderId: `ORD.${orderNumber}-${'A'.repeat(14)}`,
      orderNumber,
      orderDate: placed,
      orderType: 0,
      canceled: false,
      cancellable: 'YES',
      editable: true,
      price: orderRows.reduce((total, { totalPriceWithVat }) => total + (totalPriceWithVat ?? 0), 0),
      currencySymbol: 'Kč',
      currencyCode: 'CZK',
      country: 'Česká republika',
      paid: false,
      paymentUrl: isPaidByCard && !isPaymentOnItsWay ? getPaymentUrl(environment, orderNumber) : null,
      ...(isPaidByCard ? CARD : shop ? AT_PICKUP : CASH),
      transportName: shop?.name ?? TRANSPORT.name,
      transportTypeCode: shop ? '0' : TRANSPORT.typeCode,
      shopId: shop?.id,
      shopDto: shop,
      firstName,
      lastName,
      street: shop?.street ?? street,
      city: shop?.city ?? city,
      zipCode: shop?.zip ?? zipCode,
      telephone,
      email,
      ...(hasCounter && { pin: '4711', pickupHash: `pickup-${orderNumber}` }),
      orderRows,
      ...record,
    },
  }
}

/** What the sample customers ordered before the shop was opened. */
export const createSampleOrders = (environment: Environment): PlacedOrder[] => {
  // The goods that the shop shows first are left for new orders and their reviews.
  const goods = environment.catalogue.sample.products
    .slice(-1000)
    .map(({ item }) => item)
    .filter(
      ({ sellingState, thumbUrl, timeLimitedOffer }) => sellingState === 'SALEABLE' && thumbUrl && !timeLimitedOffer,
    )

  const placedOrders = environment.accounts.flatMap((owner) => {
    const { samples = [], size = 0, newest = 0 } = PURCHASES[owner.login] ?? {}
    return samples.map((sample, index) => {
      const products = goods.slice(index * size, (index + 1) * size)
      const placed = environment.opened - (index + 1) * 3 * DAY
      return createOrder(environment, owner, sample, products, placed, String(newest - 7919 * index))
    })
  })
  const oldOrders = environment.accounts.slice(0, 1).flatMap((owner) =>
    environment.catalogue.sample.orders.map((record) => ({
      owner,
      placed: Number(record.orderDate),
      age: AGES.FOR_PICKUP,
      pickupAsked: null,
      record: { ...record },
    })),
  )
  return [...placedOrders, ...oldOrders]
}
