/** Ids of delivery types as texts. */
export const SHIPPING = {
  PPL: { id: '220' },
  /** Delivery to a post office that the customer chooses. */
  POST: { id: '17', altId: '18' },
  COURIER: { id: '3' },
  WE_DO: { id: '501' },
  COURIER_EXPRESS: { id: '13' },
  PERSONAL: { id: '1' },
  TOP_TRANS: { id: '23' },
} as const

/** Ids of payment types. */
export const PAY = {
  cashDelivery: { id: 'PT.1-AAAAAAAAAAAAAAAAAAAAA' },
  creditCard: { id: 'PT.18-AAAAAAAAAAAAAAAAAAAA' },
  payU: { id: 'PT.15-AAAAAAAAAAAAAAAAAAAA' },
  byTransfer: { id: 'PT.7-AAAAAAAAAAAAAAAAAAAAA' },
  whenPickedUp: { id: 'PT.2-AAAAAAAAAAAAAAAAAAAAA' },
} as const

export enum ShippingVariant {
  /** Picked up in one of the shop's stores. */
  PERSONAL = 'PERSONAL',
  NOT_PERSONAL = 'NOT_PERSONAL',
}
