import type { UserData } from '@/api/records/user'
import { PageContainer } from '@/components/page/PageContainer'
import { POPUP } from '@/core/Popup'
import { useAddressAction } from '@/data/AddressProvider'
import { useUserData } from '@/data/userData'
import type { BillingAddressValues } from '@/shop/address/addressSchemas'
import { useAddressSaving } from '@/shop/address/useAddressSaving'
import { BillingAddressForm } from './BillingAddressForm'
import { PasswordModal, usePasswordModal } from './PasswordModal'

const getBillingAddressFromUserData = (user: Partial<UserData>): BillingAddressValues => ({
  email: user.email ?? '',
  telephone: user.telephone ?? '',
  firstName: user.firstName ?? '',
  lastName: user.lastName ?? '',
  street: user.street ?? '',
  city: user.city ?? '',
  zipCode: user.zipCode ?? '',
})

export const BillingAddressPage = () => {
  const user = useUserData()
  const { updateBillAddress } = useAddressAction()
  const save = useAddressSaving(POPUP.updateBillingAddress)
  const { passwordText, openModal, clearPasswordText, ...modal } = usePasswordModal()
  const values = user.data && getBillingAddressFromUserData(user.data)

  const submit = async ({ email }: BillingAddressValues, changes: Partial<BillingAddressValues>) => {
    if (email !== values?.email && !passwordText) {
      openModal()
      return
    }
    const isSaved = await save(() => updateBillAddress({ ...changes, password: passwordText }))
    if (!isSaved) {
      clearPasswordText()
    }
  }

  return (
    <PageContainer
      swr={user}
      isForCustomers
      fullscreen
      onRefresh={false}
      errors={[{ is: user.data === null, text: 'Nemáte žádnou fakturační adresu.' }]}
    >
      <PasswordModal {...modal} />
      {values && <BillingAddressForm initialValues={values} onSubmit={submit} />}
    </PageContainer>
  )
}
