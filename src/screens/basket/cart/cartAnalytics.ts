import type { CartRecord } from '@/api/records/cart'
import { type AnalyticsPurchaseInfo, toAnalyticsItem } from '@/core/analyticsEvents'

/** The basket as the analytics events tell of it: every line, vouchers too, as one piece. */
export const getCartPurchaseInfo = ({
  items = [],
  summaryPriceIncludingDiscount,
}: CartRecord): AnalyticsPurchaseInfo => ({
  value: summaryPriceIncludingDiscount?.priceInMoney?.priceInclVat ?? 0,
  currency: summaryPriceIncludingDiscount?.priceInMoney?.currency?.code ?? 'CZK',
  items: items.map(({ product }) => toAnalyticsItem(product)),
})
