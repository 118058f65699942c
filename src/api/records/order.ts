import type { ProductListItem } from './product'
import type { Shop } from './shop'

export type ParcelTrackingIcon =
  'NEW' | 'PREPARATION' | 'SHIPPED' | 'FOR_PICKUP' | 'FINISHED' | 'CANCELLING' | 'CANCELLED' | 'UNKNOWN' | 'ASSEMBLY'

export type ContactlessPickupState = 'FOR_PICKUP' | 'PREPARING' | 'READY' | 'DONE'

export type OrderRowRecord = {
  product: ProductListItem
  /** 0 marks a row removed from the order. */
  quantity: number
  /** Pieces held for the order. */
  blocked: number
  /** The row's own product, or another id for parts of a set, whose rows follow one another. */
  stockItemAssemblyId: string
  unitPriceWithVat: number | null
  totalPriceWithVat: number | null
  unitPriceInPoints: number
  totalPriceInPoints: number
  /** The row is the delivery charge. */
  transport: boolean
}

export type ParcelTrackingStep = {
  /** Unique within the line. */
  title: string
  icon: ParcelTrackingIcon
  current: boolean
  highlight: boolean
  originatesInAxis: boolean
}

export type TrackingHistoryItem = {
  /** Epoch milliseconds, unique within the line. */
  statusChanged: number
  /** HTML. */
  title: string
}

export type ParcelTrackingLine = {
  title: string
  itemList: ParcelTrackingStep[]
  trackingHistory: TrackingHistoryItem[] | null
}

export type ParcelTrackingRecord = {
  color: 'BLUE' | 'GREEN' | 'RED'
  icon: ParcelTrackingIcon
  title: string
  parcelTrackingLines: ParcelTrackingLine[]
}

export type OrderRecord = {
  orderId: string
  orderNumber: string
  /** Epoch milliseconds, from some servers as digits in a text. */
  orderDate: number | string
  /** 0 received, 1 picked up, 2 cancelled. */
  orderType: number
  canceled: boolean
  /** "YES" and "DO_NOT_TAKE_OVER" (already with the carrier) can be cancelled in the application. */
  cancellable: string
  editable: boolean
  price?: number
  currencySymbol: string
  paid: boolean
  /** The payment page of an unpaid order. */
  paymentUrl?: string | null
  paymentTypeCode?: string
  payName: string
  /** For a pickup order the name of the pickup place. */
  transportName: string
  /** "0" is personal pickup. */
  transportTypeCode?: string
  expectedDate?: number | null
  shopId?: string | null
  shopDto?: Shop | null
  firstName: string
  lastName: string
  street: string
  city: string
  zipCode: string
  telephone: string
  email?: string | null
  note?: string | null
  customerCode?: string | null
  contactlessPickup?: ContactlessPickupState | null
  pin?: string | null
  pickupHash?: string | null
  parcelTracking?: ParcelTrackingRecord | null
  orderRows: OrderRowRecord[]
  open?: boolean
  currencyCode?: string
  country?: string
  priceInPoints?: number
  rewardInPoints?: number
}

export type CardPaidOrder = {
  date: number
  orderNumber: string
}

export type SendOrderBody = {
  isCompany: false
  deliveryTypeId?: string
  note: string
  telephone: string | null
  email?: string | null
  firstName: string
  lastName: string
  payTypeId: string
  paymentCode: string
  billingAddress: {
    city: string
    street: string
    zipCode: string
    countryId: 0
    firstName: string
    lastName: string
  }
  deliveryAddressId: string
  postOfficeId?: string
  postOfficeContactInfo?: { addresse: string; telephone: string | null }
  heurekaDisapproval: boolean
  customerCode: string
  cardPaidOrders: CardPaidOrder[]
  /** Null for a signed-in customer. */
  marketingAgreement: boolean | null
}

export type SendOrderResponse = {
  externalPaymentUrl: string | null
  order: OrderRecord
  /** HTML texts. */
  nextSteps?: string[]
}

export type OrderCancelBody = {
  orderId: string
  reason: string
}

export type OrderUpdateBody = {
  orderId: string
  /** One entry per row of the order before editing, 0 for removed rows. */
  items: { id: string; count: number }[]
  note?: string
}

/** An order as it was when its editing began. */
export type OrderEditParams = { id: string } & Pick<OrderRecord, 'note' | 'orderRows' | 'currencySymbol'>
