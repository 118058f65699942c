import type { RegistrationBody } from '@/api/records/session'

export type RegistrationForm = {
  username: string
  password: string
  email: string
  firstName: string
  lastName: string
  phone: string
  street: string
  city: string
  zipCode: string
  countryId: string
  isMarketingAgreed: boolean
}

export const prepareRegArgs = ({
  username,
  phone,
  isMarketingAgreed,
  ...rest
}: RegistrationForm): RegistrationBody => ({
  ...rest,
  loginName: username,
  telephone: phone,
  company: false,
  marketingAgreement: isMarketingAgreed,
})
