import type {
  ComplainableProductRecord,
  DeliveryNoteRecord,
  InsuranceContractRecord,
  InvoiceRecord,
  VoucherRecord,
} from '@/api/records/afterSales'
import type { OrderRecord } from '@/api/records/order'
import type { Account, Environment } from '../Environment.ts'
import { isGoods } from './orderRows.ts'
import { isVoucherUsed, readOrders } from './orders.ts'

// Invoices, purchases and insurances follow from the orders, which change with time: all is worked out when it is read.

const DAY = 86_400_000
const YEAR = 365 * DAY
const DUE_TIME = 14 * DAY
/** Cheaper goods have no serial numbers. */
const PRICE_OF_NUMBERED = 500

type CustomerOf = { environment: Environment; customer: Account }

const isDispatched = ({ parcelTracking, orderType, canceled }: OrderRecord) =>
  !canceled && (orderType === 1 || parcelTracking?.icon === 'SHIPPED')

const getInvoiceCode = ({ orderNumber }: OrderRecord) => `1${orderNumber}`

const createInvoice = (order: OrderRecord, type: string, code: string): InvoiceRecord => {
  const { orderId, orderNumber, orderDate, price = 0, paid } = order
  return {
    code,
    date: Number(orderDate),
    type,
    amountWithVat: price,
    paidWithVat: paid ? price : 0,
    orderId,
    orderCode: orderNumber,
  }
}

/** What was paid ahead has a document for that payment too. */
const createInvoices = (order: OrderRecord): InvoiceRecord[] => [
  ...(isDispatched(order) ? [createInvoice(order, 'NORMAL_INVOICE', getInvoiceCode(order))] : []),
  ...(order.paid && order.paymentTypeCode === '18'
    ? [createInvoice(order, order.canceled ? 'CREDIT_NOTE' : 'ADVANCE_INVOICE', `3${order.orderNumber}`)]
    : []),
]

export const readInvoices = ({ environment, customer }: CustomerOf) =>
  readOrders(environment, customer).flatMap(createInvoices)

export const isUnpaid = ({ amountWithVat, paidWithVat }: InvoiceRecord) => paidWithVat < amountWithVat
export const isAfterDueDate = (invoice: InvoiceRecord, now: number) =>
  isUnpaid(invoice) && Number(invoice.date) + DUE_TIME < now

export const readDeliveryNotes = ({ environment, customer }: CustomerOf): DeliveryNoteRecord[] =>
  readOrders(environment, customer)
    .filter(isDispatched)
    .map((order) => ({
      code: `5${order.orderNumber}`,
      date: Number(order.orderDate),
      orderId: order.orderId,
      orderCode: order.orderNumber,
      invoiceCode: getInvoiceCode(order),
    }))

const listPurchases = ({ orderRows, orderId, orderNumber, orderDate }: OrderRecord): ComplainableProductRecord[] =>
  orderRows.flatMap((orderRow, row) => {
    const { product, quantity, stockItemAssemblyId, unitPriceWithVat } = orderRow
    const isOfAnother = stockItemAssemblyId && stockItemAssemblyId !== product.id
    if (!isGoods(orderRow) || isOfAnother) {
      return []
    }
    const pieces = (unitPriceWithVat ?? 0) < PRICE_OF_NUMBERED ? 0 : quantity
    return {
      product,
      bought: Number(orderDate),
      warrantyExpiration: Number(orderDate) + 2 * YEAR,
      orderId,
      orderNumber,
      serialNumbers: Array.from({ length: pieces }, (_, piece) => `35${orderNumber}${row}${piece + 1}`),
      deliveryRowId: `DELR.${orderNumber}${row}-AAAAAAAA`,
    }
  })

/** The products of all delivered orders. */
export const readPurchases = ({ environment, customer }: CustomerOf) =>
  readOrders(environment, customer)
    .filter(({ orderType }) => orderType === 1)
    .flatMap(listPurchases)

const INSURANCE = /pojištění|záruka/i

/** An insurance is bought with its product, and ends when the order is cancelled. */
const createContracts = ({ orderRows, orderId, orderNumber, orderDate, canceled }: OrderRecord) =>
  orderRows.flatMap(({ product: service, stockItemAssemblyId }, row): InsuranceContractRecord[] => {
    const insured = orderRows.find(({ product }) => product.id === stockItemAssemblyId && product.id !== service.id)
    return insured && INSURANCE.test(service.name)
      ? [
          {
            product: insured.product,
            active: !canceled,
            title: `${service.name}, smlouva č. 8${orderNumber}${row}`,
            expirationDate: String(Number(orderDate) + 3 * YEAR),
            orderId,
            orderCode: orderNumber,
          },
        ]
      : []
  })

export const readInsurances = ({ environment, customer }: CustomerOf) =>
  readOrders(environment, customer).flatMap(createContracts)

export const readVouchers = ({ environment, customer }: CustomerOf): VoucherRecord[] =>
  customer.receivedVouchers.map((voucher) =>
    isVoucherUsed(environment, customer, voucher.code) ? { ...voucher, state: 'USED' } : voucher,
  )
