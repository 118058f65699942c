import { RESPONSE_STATUS, type StatusResult } from '@/core/results'

export const MISSING_GATEWAY = 'Chybí platební brána.'

const missingPaymentGateway: StatusResult = { status: RESPONSE_STATUS.FAIL, error: MISSING_GATEWAY }
const accepted: StatusResult = { status: RESPONSE_STATUS.SUCCESS }
const missedPayment: StatusResult = { status: RESPONSE_STATUS.FAIL, error: 'Platba nebyla zaplacena' }

/**
 * Hands the customer over to the payment page. Success says only that it was shown (on Android not even that the
 * customer is back): whether the order is paid, only the order itself knows.
 */
export const handleCreditCardPay = async (
  openLink: (url: string) => Promise<unknown>,
  paymentUrl: string | null | undefined,
): Promise<StatusResult> => {
  if (!paymentUrl) {
    return missingPaymentGateway
  }
  return openLink(paymentUrl).then(
    () => accepted,
    () => missedPayment,
  )
}
