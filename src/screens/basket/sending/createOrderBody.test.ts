import '../../../../tests/phone'
import type { PickupPoint } from '@/api/records/delivery'
import type { OrderAddress } from '@/data/orderAddresses'
import { createOrderBody, getFirstAndLastNameFromAddress, type OrderChoices } from './createOrderBody'

const ADDRESS: OrderAddress = {
  id: 'adr1',
  addressee: 'Jana  Marie, Nová ',
  street: 'Dlouhá 1',
  city: 'Praha',
  zipCode: '11000',
  countryId: '0',
  telephone: '+420601000000',
  email: null,
  fax: null,
  complementaryNote: null,
  isBillingAddress: false,
}
const CHOICES: OrderChoices = {
  delivery: { kind: 'delivery', data: { id: 0, name: 'Kurýr', price: 99, time: 'zítra' } },
  payType: { id: 'PT.15', paymentCode: 'm', name: 'Online převodem' },
  address: ADDRESS,
  note: { customerCode: 'A1', note: 'Zvoňte', cardPaidOrders: [{ date: 1, orderNumber: '7' }] },
  isLoggedIn: false,
  hasHeurekaConsent: true,
  hasMarketingConsent: true,
}
const NAME = { firstName: 'Jana Marie', lastName: 'Nová' }
const create = (changes: Partial<OrderChoices> = {}) => createOrderBody({ ...CHOICES, ...changes })
const toPoint = (transportTypeGroupId?: number) => ({
  kind: 'pickupPoint' as const,
  data: { id: 'brno', title: 'Brno', transportTypeGroupId } as PickupPoint,
})

it('tells the shop everything that was chosen', () => {
  expect(create()).toEqual({
    error: null,
    data: {
      isCompany: false,
      ...NAME,
      telephone: '+420601000000',
      email: null,
      payTypeId: 'PT.15',
      paymentCode: 'm',
      billingAddress: { ...NAME, city: 'Praha', street: 'Dlouhá 1', zipCode: '11000', countryId: 0 },
      deliveryAddressId: 'adr1',
      deliveryTypeId: '0',
      heurekaDisapproval: false,
      customerCode: 'A1',
      note: 'Zvoňte',
      cardPaidOrders: [{ date: 1, orderNumber: '7' }],
      marketingAgreement: true,
    },
  })
  expect(create({ isLoggedIn: true, hasHeurekaConsent: false }).data).toMatchObject({
    marketingAgreement: null,
    heurekaDisapproval: true,
  })
})

it('names the place by the ids that the shop knows', () => {
  const office = { id: '60200', name: 'Brno 2', street: 'Nádražní 1', price: 89, deliveryId: '17' }
  expect(create({ delivery: { kind: 'postOffice', data: office } }).data).toMatchObject({
    deliveryTypeId: '17',
    postOfficeId: '60200',
    postOfficeContactInfo: { addresse: 'Jana Marie Nová', telephone: '+420601000000' },
  })
  expect(create({ delivery: toPoint(0) }).data).toMatchObject({ deliveryTypeId: '0' })
  expect(JSON.stringify(create({ delivery: toPoint() }).data)).not.toContain('deliveryTypeId')
})

it.each([
  { missing: { delivery: null, payType: null }, error: 'Chybí způsob dodání' },
  { missing: { payType: null, address: null }, error: 'Chybí způsob platby' },
  { missing: { address: null }, error: 'Chybí adresa' },
  { missing: { delivery: { kind: 'drone' } as never }, error: 'Problém se způsobem doručení.' },
])('says "$error"', ({ missing, error }) => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  expect(create(missing)).toEqual({ data: null, error })
})

it.each([
  ['  Jana  Marie,  Nová, ', 'Jana Marie', 'Nová'],
  ['Nová', '', 'Nová'],
  [' ', '', ''],
])('takes the name "%s" apart', (addressee, firstName, lastName) => {
  expect(getFirstAndLastNameFromAddress({ addressee })).toEqual({ firstName, lastName })
})
