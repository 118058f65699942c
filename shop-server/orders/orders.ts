import type {
  ContactlessPickupState,
  OrderRecord,
  ParcelTrackingIcon,
  ParcelTrackingRecord,
  TrackingHistoryItem,
} from '@/api/records/order'
import type { Belongings, Environment, PlacedOrder } from '../Environment.ts'
import { getVoucherProductId } from './cart.ts'

const MINUTE = 60_000
const HOUR = 60 * MINUTE

type Stage = { icon: ParcelTrackingIcon; title: string; history: string; after: number }

/** The stages of a delivery, each with the time after placing the order. */
const DELIVERY_STAGES: Stage[] = [
  { icon: 'NEW', title: 'Přijata', history: 'Objednávku jsme <b>přijali</b>.', after: 0 },
  { icon: 'PREPARATION', title: 'Připravujeme', history: 'Zboží <b>balíme</b>.', after: 5 * MINUTE },
  { icon: 'SHIPPED', title: 'Na cestě', history: 'Zásilku jsme <b>předali dopravci</b>.', after: 4 * HOUR },
  { icon: 'FINISHED', title: 'Doručena', history: 'Zásilka byla <b>doručena</b>.', after: 28 * HOUR },
]
const PICKUP_STAGES: Stage[] = [
  { icon: 'NEW', title: 'Přijata', history: 'Objednávku jsme <b>přijali</b>.', after: 0 },
  { icon: 'PREPARATION', title: 'Připravujeme', history: 'Zboží <b>chystáme</b> na pobočce.', after: MINUTE },
  { icon: 'FOR_PICKUP', title: 'K vyzvednutí', history: 'Zboží je <b>připraveno k vyzvednutí</b>.', after: 3 * MINUTE },
  { icon: 'FINISHED', title: 'Vyzvednuta', history: 'Zboží bylo <b>vyzvednuto</b>.', after: 7 * 24 * HOUR },
]
/** Counted from the customer's request to have the goods brought to the counter. */
const COUNTER_READY = 4 * MINUTE
const COUNTER_DONE = 34 * MINUTE

const CANCELLATION: Omit<Stage, 'after'>[] = [
  { icon: 'CANCELLING', title: 'Rušíme', history: 'Požádali jste o <b>zrušení</b>.' },
  { icon: 'CANCELLED', title: 'Zrušena', history: 'Objednávku jsme <b>zrušili</b>.' },
]

const getStages = ({ record, placed, pickupAsked, cancelled }: PlacedOrder): Stage[] => {
  const stages = record.shopId ? PICKUP_STAGES : DELIVERY_STAGES
  if (cancelled) {
    return [
      ...stages.slice(0, 1),
      ...CANCELLATION.map((stage, step) => ({ ...stage, after: cancelled - placed + step - 1 })),
    ]
  }
  return pickupAsked === null
    ? stages
    : stages.map((stage) =>
        stage.icon === 'FINISHED' ? { ...stage, after: pickupAsked + COUNTER_DONE - placed } : stage,
      )
}

/** A sample order stands still until its customer does something with it. */
const getAge = ({ placed, pickupAsked, cancelled, age }: PlacedOrder, now: number) =>
  age === undefined || pickupAsked !== null || cancelled ? now - placed : age

const getPickupState = ({ record, pickupAsked }: PlacedOrder, icon: ParcelTrackingIcon, now: number) => {
  if (!record.pickupHash) {
    return null
  }
  const asked = pickupAsked === null ? 'FOR_PICKUP' : now < pickupAsked + COUNTER_READY ? 'PREPARING' : 'READY'
  const states: Partial<Record<ParcelTrackingIcon, ContactlessPickupState>> = {
    FOR_PICKUP: record.contactlessPickup ?? asked,
    FINISHED: 'DONE',
  }
  return states[icon] ?? null
}

const CANCELLED = {
  canceled: true,
  orderType: 2,
  cancellable: 'NO',
  editable: false,
  open: false,
  paymentUrl: null,
  contactlessPickup: null,
} satisfies Partial<OrderRecord>

const CANCELLABLE: Partial<Record<ParcelTrackingIcon, string>> = {
  NEW: 'YES',
  PREPARATION: 'YES',
  FOR_PICKUP: 'YES',
  SHIPPED: 'DO_NOT_TAKE_OVER',
}

const COLORS: Partial<Record<ParcelTrackingIcon, ParcelTrackingRecord['color']>> = {
  FINISHED: 'GREEN',
  FOR_PICKUP: 'GREEN',
  CANCELLED: 'RED',
}

const createTracking = (stages: Stage[], current: Stage, placed: number): ParcelTrackingRecord => {
  const reached = stages.slice(0, stages.indexOf(current) + 1)
  const trackingHistory: TrackingHistoryItem[] = reached
    .map(({ history, after }) => ({ statusChanged: placed + after, title: history }))
    .reverse()

  return {
    color: COLORS[current.icon] ?? 'BLUE',
    icon: current.icon,
    title: current.title,
    parcelTrackingLines: [
      {
        title: 'Zásilka',
        itemList: stages.map((stage) => ({
          title: stage.title,
          icon: stage.icon,
          current: stage === current,
          highlight: reached.includes(stage),
          originatesInAxis: true,
        })),
        trackingHistory,
      },
    ],
  }
}

/** An order moves on with the environment's clock, so its state is worked out when it is read. */
export const readOrder = (order: PlacedOrder, now: number): OrderRecord => {
  const { record, placed, cancelled, paidFrom = Number.POSITIVE_INFINITY } = order
  const stages = getStages(order)
  const age = getAge(order, now)
  const current = stages.findLast(({ after }) => age >= after) ?? stages[0]
  if (!current) {
    return record
  }
  const tracking = createTracking(stages, current, placed)
  if (cancelled) {
    return { ...record, ...CANCELLED, parcelTracking: tracking }
  }
  const isFinished = current.icon === 'FINISHED'
  const isPaid = now >= paidFrom || isFinished

  return {
    ...record,
    parcelTracking: record.parcelTracking === undefined ? tracking : record.parcelTracking,
    contactlessPickup: getPickupState(order, current.icon, now),
    cancellable: CANCELLABLE[current.icon] ?? 'NO',
    editable: current.icon === 'NEW' && !isPaid,
    open: !isFinished,
    orderType: isFinished ? 1 : 0,
    paid: isPaid,
    paymentUrl: isFinished ? null : record.paymentUrl,
  }
}

export const readOrders = ({ orders, now }: Environment, owner: Belongings) =>
  orders.filter((order) => order.owner === owner).map((order) => readOrder(order, now()))

/** What the customer has bought, the newest first. */
export const listBoughtIds = ({ orders }: Environment, owner: Belongings) => [
  ...new Set(
    orders
      .filter((order) => order.owner === owner && !order.cancelled)
      .flatMap(({ record }) => record.orderRows.map(({ product }) => product.id)),
  ),
]

/** A cancelled order gives its vouchers back. */
export const isVoucherUsed = (environment: Environment, owner: Belongings, code: string) =>
  listBoughtIds(environment, owner).includes(getVoucherProductId(code))

export const isOpen = ({ open, canceled }: OrderRecord) => !canceled && open === true
export const isClosed = ({ open, canceled }: OrderRecord) => !canceled && open === false
export const isCancelled = ({ canceled }: OrderRecord) => canceled
