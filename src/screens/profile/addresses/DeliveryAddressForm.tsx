import { type AddressFields, AddressForm } from '@/shop/address/AddressForm'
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

const defaultDeliveryAddressValues: DeliveryAddressValues = {
  addressee: '',
  complementaryNote: '',
  countryId: '0',
  street: '',
  city: '',
  zipCode: '',
  telephone: '',
}

type DeliveryAddressFormProps = {
  subject?: string
  initialValues?: DeliveryAddressValues
  onSubmit: (values: DeliveryAddressValues) => Promise<unknown>
}

export const DeliveryAddressForm = ({
  subject = 'new address',
  initialValues = defaultDeliveryAddressValues,
  onSubmit,
}: DeliveryAddressFormProps) => (
  <AddressForm
    subject={subject}
    title="Doručovací adresa"
    fields={DELIVERY_ADDRESS_FIELDS}
    schema={deliveryAddressValidationSchema}
    initialValues={initialValues}
    buttonText="Uložit změny"
    onSubmit={onSubmit}
  />
)
