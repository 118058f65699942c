import { type AddressFields, AddressForm, type AddressFormProps } from '@/shop/address/AddressForm'
import { type BillingAddressValues, billingAddressValidationSchema } from '@/shop/address/addressSchemas'

const BILLING_ADDRESS_FIELDS: AddressFields<BillingAddressValues> = {
  email: { label: 'E-mail *', keyboardType: 'email-address' },
  telephone: { label: 'Telefon *' },
  firstName: { label: 'Jméno *' },
  lastName: { label: 'Příjmení *' },
  street: { label: 'Ulice a č.p. *' },
  city: { label: 'Obec *' },
  zipCode: { label: 'PSČ *' },
}

type BillingAddressFormProps = Pick<AddressFormProps<BillingAddressValues>, 'onSubmit'> & {
  initialValues: BillingAddressValues
}

export const BillingAddressForm = ({ initialValues, onSubmit }: BillingAddressFormProps) => (
  <AddressForm
    subject="billing address"
    title="Registrační údaje"
    fields={BILLING_ADDRESS_FIELDS}
    schema={billingAddressValidationSchema}
    start={{ saved: initialValues }}
    buttonText="Aktualizovat údaje"
    onSubmit={onSubmit}
  />
)
