import type {
  CartItem,
  CartItemHook,
  CartItemPrices,
  CartProduct,
  CartRecord,
  CartSummaryPrice,
} from '@/api/records/cart'
import type { ProductListItem } from '@/api/records/product'
import type { ItemPrice, SellingOption, SellingOptionGroup } from '@/api/records/sellingOption'
import { createAmount, createPriceInfo, withoutVat } from '../../fixtures/catalogue/prices.ts'
import type { Catalogue } from '../catalogue/Catalogue.ts'
import type { Belongings, CartLine } from '../Environment.ts'

const round = (price: number) => Math.round(price * 100) / 100
const sum = (numbers: number[]) => round(numbers.reduce((total, number) => total + number, 0))

const toItemPrice = (money: number, points = 0, full = money): ItemPrice => ({
  priceInMoneyInclVat: round(money),
  priceInMoneyExclVat: withoutVat(money),
  priceInPoints: points,
  fullPriceInclVat: round(full),
  fullPriceExclVat: withoutVat(full),
})

const toPrices = (unit: ItemPrice, count: number, reducedPriceMode: boolean): CartItemPrices => ({
  reducedPriceMode,
  unitPrice: unit,
  totalPrice: toItemPrice(unit.priceInMoneyInclVat * count, unit.priceInPoints * count, unit.fullPriceInclVat * count),
})

export const createPrices = (price: number) => toPrices(toItemPrice(price), 1, false)

const getUnitPrice = ({ normalPrice, actionPrice = normalPrice, priceInfo }: ProductListItem, reducedMode: boolean) => {
  const reduced = reducedMode ? priceInfo.priceWithPoints : undefined
  return reduced
    ? toItemPrice(reduced.priceInMoneyInclVat, reduced.priceInPoints ?? 0, actionPrice)
    : toItemPrice(actionPrice)
}

/** Services and vouchers stand in the cart as products that no list shows. */
export const createCartProduct = (id: string, name: string, price: number): CartProduct => ({
  id,
  name,
  thumbUrl: '',
  normalPrice: price,
  actionTypes: [],
  availability: 'skladem',
  ratingsCount: 0,
  averageRatingInPercent: 0,
  sellingState: 'NOT_VISIBLE',
  timeLimitedOffer: false,
  priceInfo: createPriceInfo(price, price),
})

const getDetail = (catalogue: Catalogue, { productId }: CartLine) => catalogue.getDetail(productId)

/** A part costs only the difference to the one that is built in. */
const createPartHooks = (catalogue: Catalogue, line: CartLine): CartItemHook[] =>
  (getDetail(catalogue, line)?.product.vanillaData?.vanillaGroup ?? []).flatMap(({ items }) => {
    const preselected = items.find(({ preselectedItem }) => preselectedItem)?.price ?? 0
    return items
      .filter(({ stockItemId }) => line.partIds.includes(stockItemId))
      .map(({ stockItemId, title, price }) => ({
        product: catalogue.products.get(stockItemId)?.item ?? createCartProduct(stockItemId, title, price),
        count: line.count,
        prices: toPrices(toItemPrice(price - preselected), line.count, false),
        sellingOption: false,
        salableWithinMobileApp: true,
      }))
  })

const createGiftHooks = (catalogue: Catalogue, line: CartLine): CartItemHook[] => {
  const product = getDetail(catalogue, line)?.product
  if (!product || product.vanillaData) {
    return []
  }
  const common = { count: line.count, sellingOption: false, salableWithinMobileApp: true }
  const prices = toPrices(toItemPrice(0), line.count, false)

  return [
    ...(product.relatedProducts ?? []).flatMap(({ id }) => {
      const gift = catalogue.products.get(id)
      return gift ? [{ ...common, product: gift.item, prices }] : []
    }),
    ...(product.virtualHooks ?? []).map(({ title, link }) => ({ ...common, virtualHook: { title, link }, prices })),
  ]
}

const getServicePrice = ({ price }: SellingOption, reducedMode: boolean) =>
  price && reducedMode ? price : toItemPrice(price?.fullPriceInclVat ?? 0)

const createServiceProduct = ({ id, label, price, product }: SellingOption): CartProduct => {
  const service = createCartProduct(id, label, price?.fullPriceInclVat ?? 0)
  return { ...service, priceInfo: { ...service.priceInfo, priceWithPoints: price }, ...product }
}

const createServiceHooks = (line: CartLine, groups: SellingOptionGroup[]): CartItemHook[] =>
  groups.flatMap(({ options }) =>
    options
      .filter(({ chosen, price }) => chosen && price)
      .map((option) => ({
        product: createServiceProduct(option),
        count: line.count,
        prices: toPrices(getServicePrice(option, option.chosenReducedMode), line.count, option.chosenReducedMode),
        sellingOption: true,
        salableWithinMobileApp: true,
      })),
  )

/** The groups with this line's choices; the option without a price stands for no choice. */
const createServiceGroups = (catalogue: Catalogue, line: CartLine): SellingOptionGroup[] =>
  (getDetail(catalogue, line)?.sellingOptionGroups ?? []).map((group) => {
    const choice = line.services[group.id]
    return {
      ...group,
      options: group.options.map((option) => ({
        ...option,
        chosen: choice ? option.id === choice.optionId : !option.price,
        chosenReducedMode: option.id === choice?.optionId && choice.reducedMode,
      })),
    }
  })

const createItem = (catalogue: Catalogue, line: CartLine, now: number): CartItem[] => {
  const product = catalogue.products.get(line.productId)
  if (!product) {
    return []
  }
  const { item } = product
  const detail = getDetail(catalogue, line)?.product
  const sellingOptionGroups = createServiceGroups(catalogue, line)

  return [
    {
      product: {
        ...item,
        linkedProductId: detail?.linkedProductId,
        vanillaData: detail?.vanillaData,
        manufacturerName: detail?.manufacturerName,
        defaultCategory: detail?.defaultCategory,
      },
      count: line.count,
      prices: toPrices(getUnitPrice(item, line.reducedMode), line.count, line.reducedMode),
      hooks: [
        ...createPartHooks(catalogue, line),
        ...createServiceHooks(line, sellingOptionGroups),
        ...createGiftHooks(catalogue, line),
      ],
      sellingOptionGroups,
      salableWithinMobileApp: item.category !== 'Bundle',
      timeLimitedOfferInvalid: item.timeLimitedOffer && (item.saleableTo ?? now) < now,
    },
  ]
}

export const getVoucherProductId = (code: string) => `VOUCHER.${code}`

const createVoucherItem = (discount: Belongings['vouchers'][number]): CartItem => ({
  product: createCartProduct(getVoucherProductId(discount.code), discount.title, -discount.nominalValue),
  count: 1,
  prices: createPrices(-discount.nominalValue),
  discount,
  hooks: [],
  salableWithinMobileApp: true,
  timeLimitedOfferInvalid: false,
})

const createSummary = (money: number, points: number, full: number): CartSummaryPrice => ({
  priceInMoney: createAmount(money),
  priceInPoints: points,
  fullPrice: createAmount(full),
  withReducedMode: points > 0,
  zero: money === 0,
  fullPriceOrPriceInMoneyAndPoinsIsZero: money === 0 && points === 0,
})

const getTotals = (items: CartItem[]) => {
  const totals = items
    .flatMap((item) => [item.prices, ...(item.hooks ?? []).map(({ prices }) => prices)])
    .flatMap(({ totalPrice }) => totalPrice ?? [])

  return {
    money: sum(totals.map(({ priceInMoneyInclVat }) => priceInMoneyInclVat)),
    points: sum(totals.map(({ priceInPoints }) => priceInPoints)),
    full: sum(totals.map(({ fullPriceInclVat }) => fullPriceInclVat)),
  }
}

export const createCartRecord = (catalogue: Catalogue, belongings: Belongings, now: number): CartRecord => {
  const goods = belongings.cart.flatMap((line) => createItem(catalogue, line, now))
  const { money, points, full } = getTotals(goods)
  const saved = sum(belongings.vouchers.map(({ nominalValue }) => nominalValue))
  const toPay = createSummary(round(money - saved), points, full)

  return {
    items: [...goods, ...belongings.vouchers.map(createVoucherItem)],
    assemblies: [],
    assemblyServiceCount: 0,
    vanillaAssemblyCount: 0,
    blockedUntil: belongings.blockedUntil,
    summaryPriceIncludingDiscount: toPay,
    summaryPrice: createSummary(money, points, full),
    summaryPriceIncludingTransportAndDiscount: toPay,
  }
}

/** A guest's goods are added to what the customer left in the cart earlier. */
export const joinCarts = (guest: Belongings, customer: Belongings) => {
  for (const line of guest.cart) {
    const known = customer.cart.find(({ productId }) => productId === line.productId)
    if (known) {
      known.count += line.count
    } else {
      customer.cart.push(line)
    }
  }
  const newVouchers = guest.vouchers.filter((voucher) => !customer.vouchers.includes(voucher))
  customer.vouchers = [...customer.vouchers, ...newVouchers]
  customer.blockedUntil = guest.blockedUntil ?? customer.blockedUntil
  customer.visitedIds = [...new Set([...guest.visitedIds, ...customer.visitedIds])]
}
