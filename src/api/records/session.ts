export type ExternalServiceCode = 'G' | 'GM' | 'F' | 'AI' | 'AA' | 'MID'

export type LoginBody = {
  login: string
  password: string
}

/** The names come from some of the outside services only. */
export type ExternalLoginBody = {
  token: string
  firstName?: string
  lastName?: string
  externalLoginService: ExternalServiceCode
}

export type RegistrationBody = {
  loginName: string
  password: string
  email: string
  firstName: string
  lastName: string
  telephone: string
  street: string
  city: string
  zipCode: string
  countryId: string
  company: false
  marketingAgreement: boolean
}

export type RegistrationEmailCheck = {
  emailRegistered: boolean
}
