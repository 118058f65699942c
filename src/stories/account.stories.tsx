import { Popup } from '@/core/Popup'
import { BenefitsRyxClub } from '@/screens/profile/account/club/BenefitsRyxClub'
import { HeaderRyxClub } from '@/screens/profile/account/club/HeaderRyxClub'
import type { Stories } from './registry'

const tell = (text: string) => () => Popup.show(text)

export const stories: Stories = {
  BenefitsRyxClub: () => (
    <BenefitsRyxClub
      onSalePress={tell('Sale pressed.')}
      onDeliveryPress={tell('Delivery pressed.')}
      onVouchersPress={tell('Vouchers pressed.')}
      onConditionsPress={tell('Conditions pressed.')}
    />
  ),
  'HeaderRyxClub of a guest': () => (
    <HeaderRyxClub numberOfPoints={100} isLoggedIn={false} onRegistrationPress={tell('Registration pressed.')} />
  ),
  'HeaderRyxClub of a member': () => (
    <HeaderRyxClub numberOfPoints={100} isLoggedIn onRegistrationPress={tell('Registration pressed.')} />
  ),
}
