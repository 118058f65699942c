import type { BillingAddressRecord } from './address'

export type UserMenuItemType =
  | 'ORDERS'
  | 'PRODUCT_LISTS'
  | 'FAVORITE_PRODUCTS'
  | 'PRICES_AND_NEWS_MONITORING'
  | 'REVIEWS'
  | 'COMMENTS'
  | 'DELIVERY_ADDRESSES'

export type UserMenuItemCount = {
  type: UserMenuItemType
  allCount: number
  activeCount: number
}

export type UserCompany = {
  companyName: string
  vatPayer: boolean
}

export type UserData = {
  firstName: string
  lastName: string
  email: string
  telephone: string
  street: string
  city: string
  zipCode: string
  countryId: string
  isCompany: boolean
  company?: UserCompany
  deliveryAddress?: BillingAddressRecord
  /** The public nickname: it marks the customer's own reviews and posts. */
  alias: string
  avatar?: string
  bonusPoints: number
  canSpendPoints: boolean
  privileges: string[]
  menuItems: UserMenuItemCount[]
  isEmployee: boolean
}

export type BillingData = {
  email: string
  firstName: string
  lastName: string
  telephone: string
  street: string
  city: string
  zipCode: string
  countryId: string
  /** Asked for when the e-mail changes, otherwise empty. */
  password: string
  companyDTO: UserCompany | null
}
