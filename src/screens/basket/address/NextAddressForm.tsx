import { type AddressFields, AddressForm } from '@/shop/address/AddressForm'
import { type NextAddressValues, nextAddressValidationSchema } from '@/shop/address/addressSchemas'
import { PLACE_FIELDS, TELEPHONE_FIELD } from '@/shop/address/placeFields'

const NEXT_ADDRESS_FIELDS: AddressFields<NextAddressValues> = {
  addressee: {
    label: 'Adresát *',
    helpText: 'Pro snazší identifikaci vyplňte název firmy nebo jméno osoby, která převezme zboží',
  },
  complementaryNote: { label: 'Doplnění', helpText: 'Firma, byt, patro, ...' },
  ...PLACE_FIELDS,
  telephone: TELEPHONE_FIELD,
}

const initialNextAddressValues: NextAddressValues = {
  addressee: '',
  complementaryNote: '',
  street: '',
  city: '',
  zipCode: '',
  telephone: '',
}

/** A further delivery address, added on the way through the checkout. */
export const NextAddressForm = ({ onSubmit }: { onSubmit: (values: NextAddressValues) => Promise<unknown> }) => (
  <AddressForm
    subject="new address"
    title="Dodací adresa"
    fields={NEXT_ADDRESS_FIELDS}
    schema={nextAddressValidationSchema}
    start={{ empty: initialNextAddressValues }}
    buttonText="Uložit adresu"
    isNew
    isChained={false}
    onSubmit={onSubmit}
  />
)
