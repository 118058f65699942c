import type { CartRecord } from '@/api/records/cart'
import type { PriceWithPoints, SellingState } from '@/api/records/product'
import { isDefined, isNotDefined } from '@/core/presence'
import { writeCzechNumber } from '@/core/texts'
import { onlyDiscountFilter, onlyProductsFilter } from '@/shop/cart/cartLines'
import { isProductSaleAble } from './isProductSaleAble'

export type PriceOptions = {
  price?: number | null
  /** "Kč" unless given. */
  symbol?: string | null
  /** Writes the number with the groups and the comma of Czech texts. */
  withSpaces?: boolean
  withCurrency?: boolean
  /** Puts "+" or "-" before a price that is a difference. */
  withPlusMinus?: boolean
  /** What a zero or absent price gives: "Zdarma", nothing or the number. */
  zeroResult?: 'FOR_FREE' | 'EMPTY' | 'NUMBER'
  withRoundedResponse?: boolean
  /** An absent price gives nothing, whatever a zero gives. */
  withDefinedPriceOnly?: boolean
  forcedEmptyZeroResult?: boolean
}

const NO_BREAK_SPACE = '\u00a0'

/** A screen reader does not say that a price is struck through. */
export const sayOldPrice = (oldPrice: string) => `původně ${oldPrice}`

/** The system's own formatter loads for longer than a whole listing takes to draw. */
const writeNumber = (amount: number) => writeCzechNumber(String(Math.round(amount * 1000) / 1000))

const writeAmount = (
  price: number,
  {
    withRoundedResponse,
    withPlusMinus,
    withSpaces,
  }: Pick<PriceOptions, 'withRoundedResponse' | 'withPlusMinus' | 'withSpaces'>,
) => {
  const amount = withRoundedResponse ? Math.round(price) : price
  // A price that rounds to zero is not free: it is written as it came.
  if (!amount) {
    return String(price)
  }
  if (withPlusMinus) {
    return `${amount > 0 ? '+' : '-'} ${writeNumber(Math.abs(amount))}`
  }
  return withSpaces ? writeNumber(amount) : String(price)
}

/** The text of a price, or nothing when it is not to be shown. Every price of the application is written by it. */
export const getPriceAdvanced = ({
  price,
  symbol,
  withSpaces = true,
  withCurrency = true,
  withPlusMinus = false,
  zeroResult = 'FOR_FREE',
  withRoundedResponse = true,
  withDefinedPriceOnly = false,
  forcedEmptyZeroResult = false,
}: PriceOptions) => {
  if (forcedEmptyZeroResult || (withDefinedPriceOnly && isNotDefined(price))) {
    return null
  }
  if (!price && zeroResult !== 'NUMBER') {
    return zeroResult === 'FOR_FREE' ? 'Zdarma' : null
  }
  const text = writeAmount(price || 0, { withRoundedResponse, withPlusMinus, withSpaces })
  return withCurrency ? text + NO_BREAK_SPACE + (symbol ?? 'Kč') : text
}

type ProductPrices = {
  normalPrice?: number
  actionPrice?: number
  /** Not every record tells it. */
  sellingState?: SellingState
  /** What is paid, where it is neither of the two: a price with points, or with the cost of a configuration. */
  price?: number
}

type ShownPrices = {
  price?: string | null
  /** Struck through beside the price. */
  oldPrice?: string | null
  /** In whole percents. */
  discount?: number
}

/**
 * What a customer reads of a product's price. The shop also sends regular prices that are no higher than the one to pay,
 * and 0 for a price that it does not know: only what is on sale can be free.
 */
export const getShownPrices = ({
  normalPrice,
  actionPrice,
  sellingState,
  price = actionPrice || normalPrice,
}: ProductPrices): ShownPrices => {
  const canBeFree = !sellingState || isProductSaleAble(sellingState)
  if (!price && !(price === 0 && canBeFree)) {
    return {}
  }
  const shown = { price: getPriceAdvanced({ price }) }
  // A customer compares what is written, and that is rounded.
  if (isNotDefined(normalPrice) || Math.round(normalPrice) <= Math.round(price)) {
    return shown
  }
  const discount = 100 - Math.round((price / normalPrice) * 100)
  return { ...shown, oldPrice: getPriceAdvanced({ price: normalPrice }), discount: discount > 0 ? discount : undefined }
}

/** The shop also sends prices with points that have no points: these are none. */
export const hasPoints = (price?: PriceWithPoints | null): price is PriceWithPoints & { priceInPoints: number } =>
  !!price?.priceInPoints && isDefined(price.priceInMoneyInclVat)

const sum = (amounts: (number | undefined)[] = []) =>
  amounts.reduce<number>((total, amount) => total + (amount ?? 0), 0)

/** Rounds a sum as it is shown. Far decimal places, in which equal sums can differ, must not decide. */
export const roundToCrowns = (amount: number) => Math.round(Number(amount.toFixed(2)))

/** The money price with VAT of all goods, with the services and accessories attached to them. */
export const getCartPriceOnlyProducts = (cart?: CartRecord | null, isRounded = false) => {
  const prices = cart?.items
    ?.filter(onlyProductsFilter)
    .flatMap((line) => [
      ...(line.hooks ?? []).map((hook) => hook.prices?.totalPrice?.priceInMoneyInclVat),
      line.prices?.totalPrice?.priceInMoneyInclVat,
    ])
  return isRounded ? roundToCrowns(sum(prices)) : sum(prices)
}

/** The price with VAT of the assembly services that the customer has chosen. */
export const getCartPriceOnlyAssembly = (cart?: CartRecord | null) =>
  sum(cart?.assemblies?.filter(({ selected }) => selected).map(({ priceVat }) => priceVat))

/** What the vouchers save. */
export const getCartPriceOnlyDiscount = (cart?: CartRecord | null) =>
  sum(cart?.items?.filter(onlyDiscountFilter).map(({ discount }) => discount?.nominalValue))
