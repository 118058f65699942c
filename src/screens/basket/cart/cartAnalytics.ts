import type { CartRecord } from '@/api/records/cart'
import { type AnalyticsPurchaseInfo, toAnalyticsItem } from '@/core/analyticsEvents'

/** The basket for analytics events. Each line, also a voucher, counts as one piece. */
export const getCartPurchaseInfo = ({
  items = [],
  summaryPriceIncludingDiscount,
}: CartRecord): AnalyticsPurchaseInfo => ({
  value: summaryPriceIncludingDiscount?.priceInMoney?.priceInclVat ?? 0,
  currency: summaryPriceIncludingDiscount?.priceInMoney?.currency?.code ?? 'CZK',
  items: items.map(({ product }) => toAnalyticsItem(product)),
})
