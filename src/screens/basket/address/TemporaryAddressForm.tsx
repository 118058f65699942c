import { type AddressFields, AddressForm } from '@/shop/address/AddressForm'
import { type TemporaryAddressValues, temporaryAddressValidationSchema } from '@/shop/address/addressSchemas'
import { PLACE_FIELDS, TELEPHONE_FIELD } from '@/shop/address/placeFields'

const TEMPORARY_ADDRESS_FIELDS: AddressFields<TemporaryAddressValues> = {
  email: { label: 'E-mail *', keyboardType: 'email-address', autoComplete: 'email' },
  telephone: TELEPHONE_FIELD,
  firstName: { label: 'Jméno *', textContentType: 'givenName' },
  lastName: { label: 'Příjmení *', textContentType: 'familyName' },
  ...PLACE_FIELDS,
}

const initialTemporaryAddressValues: TemporaryAddressValues = {
  email: '',
  telephone: '',
  firstName: '',
  lastName: '',
  street: '',
  city: '',
  zipCode: '',
}

/** The name, contacts and address of a guest. */
export const TemporaryAddressForm = ({
  onSubmit,
}: {
  onSubmit: (values: TemporaryAddressValues) => Promise<unknown>
}) => (
  <AddressForm
    subject="new address"
    title="Dodací adresa"
    fields={TEMPORARY_ADDRESS_FIELDS}
    schema={temporaryAddressValidationSchema}
    start={{ empty: initialTemporaryAddressValues }}
    buttonText="Uložit adresu"
    isNew
    onSubmit={onSubmit}
  />
)
