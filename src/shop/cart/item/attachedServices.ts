import type { CartItemHook } from '@/api/records/cart'
import type { SellingOptionGroup } from '@/api/records/sellingOption'
import { getPriceAdvanced, type PriceOptions } from '@/shop/product/price'
import { hasProductPage } from '@/shop/product/useOpenProduct'

const getName = ({ product, virtualHook }: CartItemHook) => product?.name || virtualHook?.title

export const getBasketHookNameWithCount = (hook: CartItemHook) => {
  const name = getName(hook)
  return name && hook.count > 1 ? `${hook.count}× ${name}` : name
}

export const getBasketHookPriceText = ({ prices }: CartItemHook, zeroResult: PriceOptions['zeroResult'] = 'FOR_FREE') =>
  getPriceAdvanced({ price: prices?.totalPrice?.priceInMoneyInclVat, zeroResult })

/** The shop gives the points of one piece only. */
export const getBasketHookPoints = ({ product, prices, count }: CartItemHook) =>
  prices?.reducedPriceMode ? (product?.priceInfo?.priceWithPoints?.priceInPoints ?? 0) * Math.max(1, count) : 0

/** A service knows nothing of its group: only the label of the chosen option leads back to the article. */
export const getBasketHookArticleTitleAndHTML = (hook: CartItemHook, groups: readonly SellingOptionGroup[] = []) => {
  const name = getName(hook)
  const group = groups.find(({ options }) => options.some(({ label }) => label === name))
  return { articleTitle: group?.articleTitle, articleHtml: group?.articleHtml }
}

export const isBasketHookPressable = ({ product, sellingOption, salableWithinMobileApp }: CartItemHook) =>
  !!product?.id && hasProductPage(product) && sellingOption === false && salableWithinMobileApp === true

/** @public Unused so far. Leaves out services that have no name. */
export const getNormalizedBasketHooks = (hooks: readonly CartItemHook[]) =>
  hooks.flatMap((hook) => {
    const name = getBasketHookNameWithCount(hook)
    return name ? [{ count: hook.count, name, price: getBasketHookPriceText(hook) }] : []
  })
