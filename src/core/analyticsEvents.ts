import { analytics } from '@/platform/services/analytics'
import { isString } from './texts'

/** One product in an event. */
export type AnalyticsItem = {
  item_id: string
  item_name: string
  item_brand?: string
  item_category?: string
  item_category2?: string
  item_category3?: string
  item_category4?: string
  item_category5?: string
  price: number
  quantity: 1
}

export type AnalyticsPurchaseInfo = { currency: string; value: number; items: AnalyticsItem[] }

type Banner = { id: string; name?: string | null }

type AnalysedProduct = {
  id: string
  name: string
  manufacturerName?: string
  defaultCategory?: { path: { name: string }[] }
  normalPrice: number
  actionPrice?: number
}

const CURRENCY = 'CZK'

export const toAnalyticsItem = (product: AnalysedProduct): AnalyticsItem => {
  const [first, second, third, fourth, fifth] = product.defaultCategory?.path ?? []
  return {
    item_id: product.id,
    item_name: product.name,
    item_brand: product.manufacturerName,
    item_category: first?.name,
    item_category2: second?.name,
    item_category3: third?.name,
    item_category4: fourth?.name,
    item_category5: fifth?.name,
    price: product.actionPrice || product.normalPrice,
    quantity: 1,
  }
}

export const getBannerParams = ({ id, name }: Banner) => ({ promotion_id: id, promotion_name: name ?? '' })

/** The service drops texts of more than 100 letters. */
const shortenTexts = (params: object): object =>
  JSON.parse(JSON.stringify(params, (_, value) => (isString(value) ? value.slice(0, 100) : value)))

/** Nobody waits for an event, and a lost one is no failure of the application. */
const send = async (name: string, params: object) => {
  try {
    await analytics.logEvent(name, shortenTexts(params))
  } catch {}
}

export const logItemView = async (info?: AnalyticsPurchaseInfo) => {
  if (info) {
    await send('view_item', info)
  }
}

export const logAddToCartEvent = (value: number, currency = CURRENCY) => send('add_to_cart', { currency, value })

export const logViewCartInfo = (info: AnalyticsPurchaseInfo) => send('view_cart', info)

export const logRemoveFromBasketInfo = (info: AnalyticsPurchaseInfo) => send('remove_from_cart', info)

export const beginCheckout = (info: AnalyticsPurchaseInfo) => send('begin_checkout', info)

export const logShippingInfo = (info: AnalyticsPurchaseInfo & { shipping_tier: string }) =>
  send('add_shipping_info', info)

export const logPaymantInfo = ({ paymentType, ...info }: AnalyticsPurchaseInfo & { paymentType: string }) =>
  send('add_payment_info', { ...info, payment_type: paymentType })

export const logPurchaseEvent = (orderNumber: string | undefined, value: number, currency = CURRENCY) =>
  send('purchase', { transaction_id: orderNumber || 'order-no-orderNumber', currency, value })

export const logBannerView = async (banner?: Banner) => {
  if (banner) {
    await send('view_promotion', getBannerParams(banner))
  }
}

export const logBannerClick = async (banner?: Banner, slot: 'hp' | 'category' = 'hp') => {
  if (banner) {
    await send('select_promotion', {
      ...getBannerParams(banner),
      creative_name: 'banner',
      creative_slot: slot,
      location_id: 'mobile',
    })
  }
}

export const logScreenView = (routeName: string) =>
  send('screen_view', { screen_name: routeName, screen_class: routeName })
