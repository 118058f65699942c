import { getRecords } from '@/api/getRecords'
import type { DeliveryAddressRecord } from '@/api/records/address'
import { Page } from '@/components/page/PageContainerMultipleSwr'
import { POPUP } from '@/core/Popup'
import { useAddressAction, useAddressData } from '@/data/AddressProvider'
import { getAddressSubject } from '@/data/addresses'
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
  const opened = route.params?.address
  // The address may have been changed elsewhere since the page below passed it on.
  const known = getRecords(useAddressData().data?.items).find(({ id }) => id === opened?.id)
  const address = opened?.id ? getInitialAddressFromDeliveryAddress(known ?? opened) : null

  return (
    <Page fullscreen showErrors errors={[{ is: !address, text: 'Chybí doručovací adresa.' }]}>
      {address && (
        <DeliveryAddressForm
          subject={getAddressSubject(address.id)}
          start={{ saved: address }}
          onSubmit={(_, changes) =>
            save(() =>
              updateDelAddress(address.id, (present) => ({
                ...getInitialAddressFromDeliveryAddress(present),
                ...changes,
              })),
            )
          }
        />
      )}
    </Page>
  )
}
