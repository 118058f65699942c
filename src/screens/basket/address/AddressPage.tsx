import { Template } from '@/components/page/Template'
import { useAddressAction } from '@/data/AddressProvider'
import type { ScreenProps } from '@/navigation/routes'
import { useAddressSaving } from '@/shop/address/useAddressSaving'
import { NextAddressForm } from './NextAddressForm'
import { TemporaryAddressForm } from './TemporaryAddressForm'

const defaultAddress = {
  id: null,
  complementaryNote: null,
  countryId: '0',
  email: '',
  fax: '',
  isBillingAddress: false,
}

/** A new address for the order: a signed-in customer adds one more, a guest enters his name and contacts with it. */
export const AddressPage = ({ route }: ScreenProps<'RootBasketAddress'>) => {
  const { addDelAddress } = useAddressAction()
  const save = useAddressSaving()

  return (
    <Template fullscreen>
      {route.params?.variant === 'NEXT' ? (
        <NextAddressForm onSubmit={(values) => save(() => addDelAddress({ ...defaultAddress, ...values }))} />
      ) : (
        <TemporaryAddressForm
          onSubmit={({ firstName, lastName, ...values }) =>
            save(() =>
              addDelAddress({
                ...defaultAddress,
                ...values,
                addressee: `${firstName} ${lastName}`,
              }),
            )
          }
        />
      )}
    </Template>
  )
}
