import type { Shop } from '@/api/records/shop'
import type { ShippingVariant } from '@/state/delivery/shipping'
import type { MoneyInfo, ProductInfoItem } from './moneyInfo'

/** What the confirmation of a placed order shows. Whatever the shop did not send is absent. */
export type ThankYouParams = {
  order?: { id?: string; number?: string }
  address?: { name?: string; street?: string; zipCode?: string; city?: string; telephone?: string; email?: string }
  payment?: { name?: string; isByCard?: boolean }
  shipping?: { name?: string; variant?: `${ShippingVariant}`; street?: string }
  /** The expected date as it is shown. */
  deliveryData?: { name?: string }
  shopDto?: Shop
  /** HTML. */
  nextSteps?: string[]
  cart?: (ProductInfoItem & { moneyInfo?: MoneyInfo })[]
  /** Prices as texts. */
  price?: { products?: string | null; transport?: string | null; final?: string | null }
  isPaid?: boolean
  currencySymbol?: string
  /** The customer who has ordered: the thank-you page closes when somebody else signs in. */
  personNumber?: number
}
