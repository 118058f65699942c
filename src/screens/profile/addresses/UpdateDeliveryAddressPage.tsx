import type { DeliveryAddressRecord } from '@/api/records/address'
import { Page } from '@/components/page/PageContainerMultipleSwr'
import { POPUP } from '@/core/Popup'
import { useAddressAction } from '@/data/AddressProvider'
import type { ScreenProps } from '@/navigation/routes'
import { useAddressSaving } from '@/shop/address/useAddressSaving'
import { isCountryType } from './countries'
import { DeliveryAddressForm } from './DeliveryAddressForm'

/** The shop keeps addresses that lack a field, but a form needs each as a text. */
const getInitialAddressFromDeliveryAddress = (address: DeliveryAddressRecord) => ({
  id: address.id,
  addressee: address.addressee ?? '',
  complementaryNote: address.complementaryNote ?? '',
  countryId: isCountryType(address.countryId) ? address.countryId : '0',
  street: address.street ?? '',
  city: address.city ?? '',
  zipCode: address.zipCode ?? '',
  telephone: address.telephone ?? '',
  fax: address.fax ?? '',
  email: address.email ?? null,
  isBillingAddress: address.isBillingAddress ?? false,
})

export const UpdateDeliveryAddressPage = ({ route }: ScreenProps<'UpdateDeliveryAddress'>) => {
  const { updateDelAddress } = useAddressAction()
  const save = useAddressSaving(POPUP.updateDeliveryAddress)
  const address = route.params?.address?.id ? getInitialAddressFromDeliveryAddress(route.params.address) : null

  return (
    <Page fullscreen showErrors errors={[{ is: !address, text: 'Chybí doručovací adresa.' }]}>
      {address && (
        <DeliveryAddressForm
          subject={`address ${address.id}`}
          initialValues={address}
          onSubmit={(values) => save(() => updateDelAddress([{ ...address, ...values }]))}
        />
      )}
    </Page>
  )
}
