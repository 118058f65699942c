import { Template } from '@/components/page/Template'
import { POPUP } from '@/core/Popup'
import { useAddressAction } from '@/data/AddressProvider'
import { DeliveryAddressForm } from '@/shop/address/DeliveryAddressForm'
import { useAddressSaving } from '@/shop/address/useAddressSaving'

export const AddDeliveryAddressPage = () => {
  const { addDelAddress } = useAddressAction()
  const save = useAddressSaving(POPUP.addDeliveryAddress)

  return (
    <Template fullscreen>
      <DeliveryAddressForm
        onSubmit={(values) =>
          save(() => addDelAddress({ ...values, id: null, fax: null, email: null, isBillingAddress: false }))
        }
      />
    </Template>
  )
}
