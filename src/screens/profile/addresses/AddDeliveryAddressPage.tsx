import { Template } from '@/components/page/Template'
import { POPUP } from '@/core/Popup'
import { useAddressAction } from '@/data/AddressProvider'
import { useAddressSaving } from '@/shop/address/useAddressSaving'
import { DeliveryAddressForm, defaultDeliveryAddressValues } from './DeliveryAddressForm'

export const AddDeliveryAddressPage = () => {
  const { addDelAddress } = useAddressAction()
  const save = useAddressSaving(POPUP.addDeliveryAddress)

  return (
    <Template fullscreen>
      <DeliveryAddressForm
        subject="new address"
        start={{ empty: defaultDeliveryAddressValues }}
        onSubmit={(values) =>
          save(() => addDelAddress({ ...values, id: null, fax: null, email: null, isBillingAddress: false }))
        }
      />
    </Template>
  )
}
