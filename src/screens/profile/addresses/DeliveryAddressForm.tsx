import { type AddressFields, AddressForm, type AddressFormProps } from '@/shop/address/AddressForm'
import { type DeliveryAddressValues, deliveryAddressValidationSchema } from '@/shop/address/addressSchemas'
import { PLACE_FIELDS, TELEPHONE_FIELD } from '@/shop/address/placeFields'
import { COUNTRIES } from './countries'

const DELIVERY_ADDRESS_FIELDS: AddressFields<DeliveryAddressValues> = {
  addressee: { label: 'Adresát *' },
  complementaryNote: { label: 'Doplnění (Firma, patro...)' },
  countryId: { label: 'Stát *', items: COUNTRIES },
  ...PLACE_FIELDS,
  telephone: { ...TELEPHONE_FIELD, label: 'Telefon' },
}

export const defaultDeliveryAddressValues: DeliveryAddressValues = {
  addressee: '',
  complementaryNote: '',
  countryId: '0',
  street: '',
  city: '',
  zipCode: '',
  telephone: '',
}

type DeliveryAddressFormProps = Pick<AddressFormProps<DeliveryAddressValues>, 'subject' | 'start' | 'onSubmit'>

export const DeliveryAddressForm = (props: DeliveryAddressFormProps) => (
  <AddressForm
    {...props}
    title="Doručovací adresa"
    fields={DELIVERY_ADDRESS_FIELDS}
    schema={deliveryAddressValidationSchema}
    buttonText="Uložit změny"
  />
)
