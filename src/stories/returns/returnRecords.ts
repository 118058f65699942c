import type { ProductListItem } from '@/api/records/product'

/** One purchase that can still be returned. */
export type ReturnableProductRecord = {
  product: ProductListItem
  latestReturnDate: number | string
  orderId: string
  orderNumber: number
}

export const ReturnProductStateCodeEnum = {
  CANCELLED: 'CANCELLED',
  NEW: 'NEW',
  IN_PROGRESS: 'ACCEPTED_FROM_CUSTOMER',
  FINISHED: 'FINISHED',
} as const

export type ReturnProductStateCode = (typeof ReturnProductStateCodeEnum)[keyof typeof ReturnProductStateCodeEnum]

export type ReturnProductRecord = {
  product: ProductListItem
  orderId: string
  orderNumber: number
  createDate?: number | string
  /** The shop's wording of the state. */
  disputeStateInfo: string
  stateCode: ReturnProductStateCode
  reasonId: string
  rmaReturnFormId: string
  rmaReturnId: string
  serialNumber?: number | string
}
