import type { ComplaintRecord, StateCodeEnum, VoucherRecord } from '@/api/records/afterSales'
import type { Account, Environment } from '../Environment.ts'
import { readPurchases } from './afterSales.ts'
import { readOrders } from './orders.ts'

const DAY = 86_400_000

/** As the shop words them for its customers. */
export const COMPLAINT_STATES: Record<StateCodeEnum, string> = {
  NEW: 'Nová reklamace',
  ACCEPTED_FROM_CUSTOMER: 'Zboží jsme převzali',
  SENT_TO_SERVICE: 'Odesláno do servisu',
  RECEIVED_FROM_SERVICE: 'Vráceno ze servisu',
  FINISHED_ACCEPTED: 'Vyřízeno, reklamace uznána',
  FINISHED_NON_ACCEPTED: 'Vyřízeno, reklamace neuznána',
  FINISHED: 'Vyřízeno',
  CANCELLED: 'Reklamace zrušena',
}
const STATES = Object.entries(COMPLAINT_STATES) as [StateCodeEnum, string][]

/** One complaint in each state, or as many as two pages take. */
const createComplaints = (environment: Environment, customer: Account): ComplaintRecord[] => {
  const purchases = readPurchases({ environment, customer })
  const count = purchases.length > 100 ? 45 : STATES.length
  return purchases.slice(0, count).map(({ product, orderNumber }, index) => {
    const [statecode, disputeStateInfo] = STATES[index % STATES.length] ?? ['NEW', '']
    return {
      rmaId: `${orderNumber}${index}`,
      rmaCode: `RE${10_000_000 + index}`,
      statecode,
      stateDate: environment.opened - (index + 1) * 2 * DAY,
      disputeStateInfo,
      product,
    }
  })
}

type Offer = Pick<VoucherRecord, 'state' | 'title' | 'text' | 'code' | 'emissionType'> & { isPartners?: boolean }

const SUBSCRIPTION = { title: 'Dva měsíce filmů zdarma', text: 'Předplatné k vašemu nákupu', isPartners: true }
const DISCOUNT = { title: 'Sleva 500 Kč', text: 'Na další nákup nad 5 000 Kč' }

const OFFERS: Offer[] = [
  { ...SUBSCRIPTION, state: 'ASSIGNED', code: '482-115-907', emissionType: 'CUSTOM_CODE' },
  { ...DISCOUNT, state: 'WAITING', code: 'XXX-XXXX-XXX-XXXX', emissionType: 'DISCOUNT_CODE' },
  { ...DISCOUNT, state: 'FUTURE', code: 'NAPRISTE500', emissionType: 'DISCOUNT_CODE' },
  { ...DISCOUNT, state: 'EXPIRED', code: 'JARO500', emissionType: 'DISCOUNT_CODE' },
  { ...SUBSCRIPTION, state: 'USED', code: '377-020-641', emissionType: 'CUSTOM_CODE' },
  { ...SUBSCRIPTION, state: 'CANCELLED', code: '–', emissionType: 'WITHOUT_CODE' },
]

/** One voucher for each order. */
const createVouchers = (environment: Environment, customer: Account): VoucherRecord[] =>
  readOrders(environment, customer).map(({ orderId, orderNumber }, index) => {
    const { isPartners, ...offer } = OFFERS[index % OFFERS.length] ?? (OFFERS[0] as Offer)
    return {
      ...offer,
      date: environment.opened + (offer.state === 'EXPIRED' ? -20 : 40) * DAY,
      orderCode: orderNumber,
      orderId,
      emissionId: String(4000 + index),
      infoUrl: isPartners ? 'https://filmy.test/o-sluzbe' : null,
      activationUrl: isPartners ? 'https://filmy.test/uplatnit' : null,
    }
  })

/** What the sample customers have from their orders. */
export const addSampleAfterSales = (environment: Environment) => {
  for (const account of environment.accounts) {
    account.complaints = createComplaints(environment, account)
    account.receivedVouchers.push(...createVouchers(environment, account))
  }
}
