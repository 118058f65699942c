import { createHash, randomUUID } from 'node:crypto'
import { z } from 'zod'
import type { ExternalLoginBody, LoginBody, RegistrationBody } from '@/api/records/session'
import type { CallContext, Endpoints } from '../Call.ts'
import { type Account, createAccount, createBelongings, type Environment } from '../Environment.ts'
import { joinCarts } from '../orders/cart.ts'
import { ShopFailure } from '../ShopFailure.ts'
import { endSession, startSession } from '../sessions.ts'
import { personFields } from './accountEndpoints.ts'

const loginBody: z.ZodType<LoginBody> = z.object({ login: z.string(), password: z.string() })
const externalLoginBody: z.ZodType<ExternalLoginBody> = z.object({
  token: z.string(),
  firstName: z.string().optional(),
  lastName: z.string().optional(),
  externalLoginService: z.enum(['G', 'GM', 'F', 'AI', 'AA', 'MID']),
})
const registrationBody: z.ZodType<RegistrationBody> = z.object({
  loginName: z.string().min(1),
  password: z.string().min(1),
  ...personFields,
  company: z.literal(false),
  marketingAgreement: z.boolean(),
})

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase()

const findByEmail = ({ accounts }: Environment, email: string) => accounts.find(({ data }) => isSame(data.email, email))

/** The guest's emptied session stays open: else a late call of the guest would bring a new one and sign him out. */
const signIn = (call: CallContext, account: Account) => {
  joinCarts(call.session.guest, account)
  call.session.guest = createBelongings()
  if (call.environment.keepsSessions) {
    call.session.account = account
  } else {
    call.session = startSession(call.environment, account)
  }
}

type Person = Omit<RegistrationBody, 'company' | 'marketingAgreement'>

const openAccount = ({ accounts }: Environment, { loginName, password, ...person }: Person) => {
  const { email, telephone, street, city, zipCode, countryId } = person
  const account = createAccount({
    login: loginName,
    password,
    data: {
      ...person,
      isCompany: false,
      deliveryAddress: {
        id: randomUUID(),
        street,
        city,
        zipCode,
        countryId,
        telephone,
        email,
        fax: null,
        complementaryNote: null,
        isBillingAddress: true,
      },
      alias: loginName,
      bonusPoints: 0,
      canSpendPoints: true,
      privileges: [],
      isEmployee: false,
    },
  })
  accounts.push(account)
  return account
}

/** Only some of the outside services tell a name. */
const openExternalAccount = (
  environment: Environment,
  login: string,
  { firstName = 'Jana', lastName = 'Nováková' }: ExternalLoginBody,
) =>
  openAccount(environment, {
    loginName: login,
    password: randomUUID(),
    email: `${login}@example.com`,
    firstName,
    lastName,
    telephone: '+420601000000',
    street: 'Dlouhá 1',
    city: 'Praha',
    zipCode: '11000',
    countryId: '0',
  })

export const sessionEndpoints = {
  'POST 1.0/user/login': (call) => {
    const { login, password } = call.read(loginBody)
    const account = call.environment.accounts.find(
      (known) => isSame(known.login, login) || isSame(known.data.email, login),
    )
    if (account?.password !== password) {
      throw new ShopFailure(401, 1005, 'Nesprávný login nebo heslo.')
    }
    signIn(call, account)
  },
  'POST 1.0/user/login/external': (call) => {
    const body = call.read(externalLoginBody)
    if (body.token === '') {
      throw new ShopFailure(401, 1001, 'Externí služba neposkytla všechna potřebná data.')
    }
    const identity = createHash('sha256')
      .update(body.externalLoginService + body.token)
      .digest('hex')
    const login = `host${identity.slice(0, 8)}`
    const known = call.environment.accounts.find((account) => account.login === login)
    signIn(call, known ?? openExternalAccount(call.environment, login, body))
  },
  'POST 1.0/user/logout': (call) => {
    endSession(call.environment, call.session)
    call.session = startSession(call.environment)
  },
  'POST 1.0/user/registration': ({ environment, read }) => {
    const { marketingAgreement, company, ...person } = read(registrationBody)
    if (environment.accounts.some(({ login }) => isSame(login, person.loginName))) {
      throw new ShopFailure(409, 1002, 'Login již existuje.')
    }
    const account = openAccount(environment, person)
    account.marketing.email = marketingAgreement
  },
  'POST 1.0/user/check-registration-email': ({ environment, query }) => ({
    emailRegistered: findByEmail(environment, query.get('email') ?? '') !== undefined,
  }),
  'POST 1.0/user/cancellation': (call) => {
    const { customer, environment } = call
    environment.accounts = environment.accounts.filter((account) => account !== customer)
    for (const session of [...environment.sessions.values()].filter(({ account }) => account === customer)) {
      endSession(environment, session)
    }
    call.session = startSession(environment)
  },
} satisfies Endpoints
