import type { BillingAddressRecord, DeliveryAddressRecord } from '@/api/records/address'
import type { BillingData, UserData } from '@/api/records/user'

/** The one shape of an address in the order flow. Temporary ones have a local id. */
export type OrderAddress = DeliveryAddressRecord
export type BillingAddress = BillingAddressRecord & { addressee: string }
export type BillingChanges = Partial<Omit<BillingData, 'countryId' | 'companyDTO'>>

const ORDER_COUNTRY_ID = '0'
const REQUIRED_FIELDS = ['id', 'addressee', 'street', 'city', 'zipCode', 'countryId']
const OPTIONAL_TEXTS = ['complementaryNote', 'email', 'fax', 'telephone']

export const generateFullName = (user?: Pick<UserData, 'firstName' | 'lastName'>) =>
  [user?.firstName, user?.lastName].filter(Boolean).join(' ')

/** The server keeps billing addresses that lack what an order needs. */
export const isTypeAddress = (address: object): address is OrderAddress => {
  const fields = new Map<string, unknown>(Object.entries(address))
  return (
    REQUIRED_FIELDS.every((name) => fields.has(name)) &&
    OPTIONAL_TEXTS.every((name) => fields.get(name) === null || typeof fields.get(name) === 'string') &&
    typeof fields.get('isBillingAddress') === 'boolean'
  )
}

export const formatBillingAddressToOrderAddress = (address: BillingAddress): OrderAddress => ({
  id: address.id,
  addressee: address.addressee ?? '',
  street: address.street ?? '',
  city: address.city ?? '',
  zipCode: address.zipCode ?? '',
  countryId: ORDER_COUNTRY_ID,
  telephone: address.telephone ?? '',
  email: address.email ?? null,
  fax: address.fax ?? null,
  complementaryNote: address.complementaryNote || null,
  isBillingAddress: true,
})

export const formatDeliveryAddressToOrderAddress = (address: DeliveryAddressRecord): OrderAddress => ({
  ...address,
  countryId: ORDER_COUNTRY_ID,
  isBillingAddress: false,
})

export const generateBillingAddress = (user?: UserData): BillingAddress | undefined =>
  user?.deliveryAddress && { ...user.deliveryAddress, addressee: generateFullName(user) }

/** Billing address first. It can come without an id, and then gets the given one. */
export const generateOrderAddresses = (
  billingAddress: BillingAddress | undefined,
  billingId: string,
  deliveryAddresses: DeliveryAddressRecord[] = [],
  temporaryAddresses: OrderAddress[] = [],
): OrderAddress[] => {
  const billing = billingAddress && { ...billingAddress, id: billingAddress.id || billingId }
  return [
    ...(billing && isTypeAddress(billing) ? [formatBillingAddressToOrderAddress(billing)] : []),
    ...deliveryAddresses.map(formatDeliveryAddressToOrderAddress),
    ...temporaryAddresses,
  ]
}

/** An address without a telephone borrows that of the billing address. */
export const generateActiveOrderAddress = (addresses: OrderAddress[], activeId: string | null): OrderAddress | null => {
  const active = addresses.find(({ id }) => id === activeId)
  const billing = addresses.find(({ isBillingAddress }) => isBillingAddress)
  return active ? { ...active, telephone: active.telephone || (billing?.telephone ?? null) } : null
}

/** Missing and empty fields keep what the server has. */
export const generateBillingData = (form: BillingChanges, user: UserData): BillingData => ({
  email: form.email || user.email,
  firstName: form.firstName || user.firstName,
  lastName: form.lastName || user.lastName,
  telephone: form.telephone || user.telephone,
  street: form.street || user.street,
  city: form.city || user.city,
  zipCode: form.zipCode || user.zipCode,
  countryId: user.countryId,
  password: form.password ?? '',
  companyDTO:
    user.isCompany && user.company ? { companyName: user.company.companyName, vatPayer: user.company.vatPayer } : null,
})

/** The customer's record once the shop has accepted these data. */
export const applyBillingData = (
  user: UserData,
  { email, firstName, lastName, telephone, street, city, zipCode }: BillingData,
): UserData => {
  const contact = { email, telephone, street, city, zipCode }
  const { deliveryAddress } = user
  return {
    ...user,
    ...contact,
    firstName,
    lastName,
    deliveryAddress: deliveryAddress && { ...deliveryAddress, ...contact },
  }
}

/** The server answers an added address with a list that begins with its id. */
export const getCurrentAddressId = (answer: unknown) => {
  const id: unknown = Array.isArray(answer) ? answer[0] : null
  return typeof id === 'string' ? id : null
}
