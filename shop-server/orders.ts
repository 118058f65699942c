import type {
  ContactlessPickupState,
  OrderRecord,
  ParcelTrackingIcon,
  ParcelTrackingRecord,
  TrackingHistoryItem,
} from '@/api/records/order'
import type { Belongings, Environment, PlacedOrder } from './Environment.ts'

const MINUTE = 60_000
const HOUR = 60 * MINUTE

type Stage = { icon: ParcelTrackingIcon; title: string; history: string; after: number }

/** When an order gets where, counted from its placing. */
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

const getStages = ({ record, placed, pickupAsked }: PlacedOrder) => {
  if (!record.shopId) {
    return DELIVERY_STAGES
  }
  return PICKUP_STAGES.map((stage) =>
    stage.icon === 'FINISHED' && pickupAsked !== null
      ? { ...stage, after: pickupAsked + COUNTER_DONE - placed }
      : stage,
  )
}

const getPickupState = ({ pickupAsked }: PlacedOrder, icon: ParcelTrackingIcon, now: number) => {
  const states: Partial<Record<ParcelTrackingIcon, ContactlessPickupState>> = {
    FOR_PICKUP: pickupAsked === null ? 'FOR_PICKUP' : now < pickupAsked + COUNTER_READY ? 'PREPARING' : 'READY',
    FINISHED: 'DONE',
  }
  return states[icon] ?? null
}

const CANCELLED: Pick<OrderRecord, 'parcelTracking' | 'cancellable' | 'editable' | 'open' | 'orderType'> = {
  parcelTracking: { color: 'RED', icon: 'CANCELLED', title: 'Zrušena', parcelTrackingLines: [] },
  cancellable: 'NO',
  editable: false,
  open: false,
  orderType: 2,
}

const CANCELLABLE: Partial<Record<ParcelTrackingIcon, string>> = {
  NEW: 'YES',
  PREPARATION: 'YES',
  FOR_PICKUP: 'YES',
  SHIPPED: 'DO_NOT_TAKE_OVER',
}

const createTracking = (stages: Stage[], current: Stage, placed: number): ParcelTrackingRecord => {
  const reached = stages.slice(0, stages.indexOf(current) + 1)
  const trackingHistory: TrackingHistoryItem[] = reached
    .map(({ history, after }) => ({ statusChanged: placed + after, title: history }))
    .reverse()

  return {
    color: current.icon === 'FINISHED' || current.icon === 'FOR_PICKUP' ? 'GREEN' : 'BLUE',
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
  const { record, placed } = order
  if (record.canceled) {
    return { ...record, ...CANCELLED }
  }
  const stages = getStages(order)
  const current = stages.findLast(({ after }) => now - placed >= after) ?? stages[0]
  if (!current) {
    return record
  }
  const isFinished = current.icon === 'FINISHED'

  return {
    ...record,
    parcelTracking: createTracking(stages, current, placed),
    contactlessPickup: record.pickupHash ? getPickupState(order, current.icon, now) : null,
    cancellable: CANCELLABLE[current.icon] ?? 'NO',
    editable: current.icon === 'NEW' && !record.paid,
    open: !isFinished,
    orderType: isFinished ? 1 : 0,
    paid: record.paid || isFinished,
    paymentUrl: isFinished ? null : record.paymentUrl,
  }
}

export const readOrders = ({ orders, now }: Environment, owner: Belongings) =>
  orders.filter((order) => order.owner === owner).map((order) => readOrder(order, now()))

export const isOpen = ({ open, canceled }: OrderRecord) => !canceled && open === true
export const isClosed = ({ open, canceled }: OrderRecord) => !canceled && open === false
export const isCancelled = ({ canceled }: OrderRecord) => canceled
