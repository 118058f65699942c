import type { PayType } from '@/api/records/delivery'
import type { SendOrderBody } from '@/api/records/order'
import type { DataResult } from '@/core/results'
import type { OrderAddress } from '@/data/orderAddresses'
import type { SelectedDelivery } from '@/state/delivery/createDeliveriesSlice'
import type { OrderNoteData } from '@/state/order/createOrderNoteSlice'
import { getDeliveryId } from '../delivery/delivery'

export type OrderChoices = {
  delivery: SelectedDelivery | null
  payType: PayType | null
  address: OrderAddress | null
  note: OrderNoteData
  isLoggedIn: boolean
  hasHeurekaConsent: boolean
  hasMarketingConsent: boolean
}

/** The last word is the last name. */
export const getFirstAndLastNameFromAddress = ({ addressee }: Pick<OrderAddress, 'addressee'>) => {
  const words = addressee.split(/[\s,]+/).filter(Boolean)
  return { firstName: words.slice(0, -1).join(' '), lastName: words.at(-1) ?? '' }
}

const formatDelivery = (
  delivery: SelectedDelivery,
  { firstName, lastName, telephone }: Pick<SendOrderBody, 'firstName' | 'lastName' | 'telephone'>,
): Pick<SendOrderBody, 'deliveryTypeId' | 'postOfficeId' | 'postOfficeContactInfo'> => ({
  deliveryTypeId: getDeliveryId(delivery),
  ...(delivery.kind === 'postOffice' && {
    postOfficeId: delivery.data.id,
    postOfficeContactInfo: { addresse: `${firstName} ${lastName}`, telephone },
  }),
})

const fail = (error: string) => ({ data: null, error })

/** The order in the form that the shop takes, or an error that names the first missing choice. */
export const createOrderBody = ({
  delivery,
  payType,
  address,
  note: { customerCode, note, cardPaidOrders },
  isLoggedIn,
  hasHeurekaConsent,
  hasMarketingConsent,
}: OrderChoices): DataResult<SendOrderBody> => {
  if (!delivery) return fail('Chybí způsob dodání')
  if (!payType) return fail('Chybí způsob platby')
  if (!address) return fail('Chybí adresa')

  const { city, street, zipCode, telephone, email } = address
  const name = getFirstAndLastNameFromAddress(address)
  let deliveryFields: ReturnType<typeof formatDelivery>
  try {
    deliveryFields = formatDelivery(delivery, { ...name, telephone })
  } catch {
    return fail('Problém se způsobem doručení.')
  }

  return {
    data: {
      isCompany: false,
      ...name,
      telephone,
      email,
      payTypeId: payType.id,
      paymentCode: payType.paymentCode,
      billingAddress: { city, street, zipCode, countryId: 0, ...name },
      deliveryAddressId: address.id,
      ...deliveryFields,
      heurekaDisapproval: !hasHeurekaConsent,
      customerCode,
      note,
      cardPaidOrders,
      marketingAgreement: isLoggedIn ? null : hasMarketingConsent,
    },
    error: null,
  }
}
