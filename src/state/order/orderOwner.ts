import { getFingerprint } from '@/core/fingerprint'
import type { StoreState } from '../store/SliceBuilder'

/** Whose order it is. */
export type OrderOwner = {
  /** The address of the shop: another one knows nothing of the order. */
  shopUrl: string
  /** The number of the signed-in person, null for a guest. */
  customer: number | null
}

type Whereabouts = Pick<StoreState, 'auth' | 'environment'>

export const getOrderOwner = ({ auth, environment }: Whereabouts): OrderOwner => ({
  shopUrl: environment.url,
  customer: auth.isLoggedIn ? auth.personNumber : null,
})

/** Whether the one who ordered is still the one who holds the phone, as far as anybody can tell. */
export const isOrderOwner = (state: Whereabouts, { shopUrl, customer }: OrderOwner) => {
  const present = getOrderOwner(state)
  return present.shopUrl === shopUrl && present.customer === customer
}

/** Tells one session from another. The cookie itself must not reach the plain store. */
export const getOrderSession = ({ auth }: Pick<Whereabouts, 'auth'>) => getFingerprint(auth.cookies.JSESSIONID)
