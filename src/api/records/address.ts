/** A delivery address as the server keeps it. */
export type DeliveryAddressRecord = {
  id: string
  addressee: string
  street: string
  city: string
  zipCode: string
  /** "0" is the Czech Republic, "35" Slovakia. */
  countryId: string
  telephone: string | null
  email: string | null
  fax: string | null
  complementaryNote: string | null
  isBillingAddress: boolean
}

export type NewDeliveryAddress = Omit<DeliveryAddressRecord, 'id'> & { id?: null }

/** The billing address in the customer's data: the recipient is the customer. */
export type BillingAddressRecord = Omit<DeliveryAddressRecord, 'addressee'>

export type DeliveryAddressList = {
  items: DeliveryAddressRecord[]
}
