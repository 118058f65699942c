import type { ProductListItem } from './product'

export type StateCodeEnum =
  | 'CANCELLED'
  | 'NEW'
  | 'ACCEPTED_FROM_CUSTOMER'
  | 'SENT_TO_SERVICE'
  | 'RECEIVED_FROM_SERVICE'
  | 'FINISHED'
  | 'FINISHED_ACCEPTED'
  | 'FINISHED_NON_ACCEPTED'

export type ComplaintRecord = {
  rmaId: string
  rmaCode: string
  statecode: StateCodeEnum
  stateDate?: number | string
  /** The shop's wording of the state. */
  disputeStateInfo: string
  product: ProductListItem
  enterDate?: number | string
  type?: string
  disputeStateMessage?: string
  expectedDate?: number | string
  isWarranty?: boolean
}

/** One purchase that can be claimed; the order and the order row identify it. */
export type ComplainableProductRecord = {
  product: ProductListItem
  bought: number | string
  warrantyExpiration: number | string
  orderId: string
  orderNumber: number | string
  serialNumbers: (number | string)[]
  deliveryRowId: string
}

export type DocumentPdfRecord = {
  /** The whole file in Base64. */
  pdf: string
  code: string
}

export type InvoiceRecord = {
  code: string
  date: number | string
  /** "ADVANCE_INVOICE", "CREDIT_NOTE", "PENALTY" or "NORMAL_INVOICE". */
  type?: string
  amountWithVat: number
  paidWithVat: number
  orderId: string
  orderCode: string
}

export type DeliveryNoteRecord = {
  code: string
  date: number
  orderId: string
  orderCode: string
  invoiceCode: string
}

export type InsuranceContractRecord = {
  product: ProductListItem
  active: boolean
  title: string
  expirationDate: number | string
  orderId: string
  orderCode: string
}

export type VoucherState = 'ASSIGNED' | 'WAITING' | 'FUTURE' | 'EXPIRED' | 'USED' | 'CANCELLED'

export type EmissionType = 'CUSTOM_CODE' | 'DISCOUNT_CODE' | 'WITHOUT_CODE'

export type VoucherRecord = {
  title: string
  text: string
  /** "XXX-XXXX-XXX-XXXX" or a single en dash: there is no code to use. */
  code: string
  date?: number
  state: VoucherState
  orderCode?: string
  orderId?: string
  emissionId: string
  infoUrl: string | null
  activationUrl: string | null
  emissionType: EmissionType
}
