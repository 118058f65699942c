import { z } from 'zod'
import type { CartUpdateItem, PriceModeUpdate } from '@/api/records/cart'
import type { SellingOptionUpdate } from '@/api/records/sellingOption'
import type { CallContext, Endpoints } from '../Call.ts'
import { findProduct } from '../catalogue/listing.ts'
import { type Belongings, type CartLine, createEmptyCart } from '../Environment.ts'
import { createCartRecord, getVoucherProductId } from '../orders/cart.ts'
import { isVoucherUsed } from '../orders/orders.ts'
import { ShopFailure } from '../ShopFailure.ts'

const MAX_COUNT = 50
const RESERVATION = 15 * 60_000

const cartUpdate: z.ZodType<CartUpdateItem[]> = z.array(
  z.object({
    count: z.number().int().min(0),
    productId: z.string(),
    dependentStockItemIds: z.array(z.string()).optional(),
  }),
)
const priceModeUpdate: z.ZodType<PriceModeUpdate[]> = z.array(
  z.object({ stockItemId: z.string(), reducedPrice: z.boolean() }),
)
const optionUpdate: z.ZodType<SellingOptionUpdate> = z.object({
  sellingOptionId: z.string(),
  stockItemId: z.string(),
  reducedMode: z.boolean().optional(),
})

const readCart = ({ environment, belongings }: CallContext) =>
  createCartRecord(environment.catalogue, belongings, environment.now())

/** What a configured product consists of when nobody chose its parts. */
const getPreselectedParts = ({ environment }: CallContext, productId: string) =>
  (environment.catalogue.getDetail(productId)?.product.vanillaData?.vanillaGroup ?? []).flatMap(({ items }) =>
    items.filter(({ preselectedItem, stockItemId }) => preselectedItem && stockItemId).map((item) => item.stockItemId),
  )

const checkAddition = (call: CallContext, { productId, count }: CartUpdateItem) => {
  const { sellingState, timeLimitedOffer, saleableTo } = findProduct(call, productId).item
  const isOver = timeLimitedOffer && saleableTo !== undefined && saleableTo < call.environment.now()
  if ((sellingState !== 'SALEABLE' && sellingState !== 'PREORDER_KNOWN_PRICE') || isOver) {
    throw new ShopFailure(409, 1041, 'Neprodejný produkt.')
  }
  if (count > MAX_COUNT) {
    throw new ShopFailure(409, 1031, 'Překročen maximální povolený počet kusů na objednávku.')
  }
}

const updateLine = (call: CallContext, cart: CartLine[], update: CartUpdateItem): CartLine[] => {
  const { productId, count, dependentStockItemIds } = update
  const known = cart.find((line) => line.productId === productId)

  if (count === 0) {
    return cart.filter((line) => line !== known)
  }
  if (count > (known?.count ?? 0)) {
    checkAddition(call, update)
  }
  const partIds = dependentStockItemIds ?? known?.partIds ?? getPreselectedParts(call, productId)
  return known
    ? cart.map((line) => (line === known ? { ...line, count, partIds } : line))
    : [...cart, { productId, count, partIds, services: {}, reducedMode: false }]
}

/** Refuses a cart that costs more points than the customer has, and otherwise puts it in place of the old one. */
const replaceCart = (call: CallContext, cart: CartLine[]) => {
  const { environment, belongings, session } = call
  const changed: Belongings = { ...belongings, cart }
  const { priceInPoints } = createCartRecord(environment.catalogue, changed, environment.now()).summaryPrice

  if (priceInPoints > (session.account?.data.bonusPoints ?? 0)) {
    throw new ShopFailure(409, 1036, 'Nedostatek bodů.')
  }
  belongings.cart = cart
  if (cart.length === 0) {
    belongings.vouchers = []
  }
}

/** Only goods of a time-limited offer are held for the customer, anew with each change. */
const renewReservation = ({ environment, belongings }: CallContext) => {
  const hasOffer = belongings.cart.some(
    ({ productId }) => environment.catalogue.products.get(productId)?.item.timeLimitedOffer,
  )
  belongings.blockedUntil = hasOffer ? environment.now() + RESERVATION : null
}

const findLine = ({ belongings }: CallContext, productId: string) => {
  const line = belongings.cart.find((candidate) => candidate.productId === productId)
  if (!line) {
    throw new ShopFailure(409, 1029, 'Košík neobsahuje prodávatelnou položku.')
  }
  return line
}

const checkPointsPrice = ({ environment, session, belongings }: CallContext, productId: string) => {
  if (!session.account?.data.canSpendPoints) {
    throw new ShopFailure(403, 1035, 'Uživatel nemá povoleno utrácet body.')
  }
  if (belongings.vouchers.length > 0) {
    throw new ShopFailure(409, 1033, 'Nelze snížit cenu za body a zároveň aplikovat slevový kód.')
  }
  if (!environment.catalogue.products.get(productId)?.item.priceInfo.priceWithPoints?.priceInPoints) {
    throw new ShopFailure(409, 1045, 'Produkt nelze zakoupit v režimu zvýhodněné ceny.')
  }
}

export const cartEndpoints = {
  'GET 1.2/cart': readCart,
  'POST 1.0/cart': (call) => {
    const { belongings } = call
    const updates = call.read(cartUpdate)
    const vouchers = belongings.vouchers.filter(
      ({ code }) => !updates.some(({ productId, count }) => count === 0 && productId === getVoucherProductId(code)),
    )
    const goods = updates.filter(
      ({ productId }) => !belongings.vouchers.some(({ code }) => productId === getVoucherProductId(code)),
    )
    replaceCart(
      call,
      goods.reduce((cart, update) => updateLine(call, cart, update), belongings.cart),
    )
    belongings.vouchers = belongings.cart.length === 0 ? [] : vouchers
    renewReservation(call)
  },
  'POST 1.0/cart/price-mode': (call) => {
    for (const { stockItemId, reducedPrice } of call.read(priceModeUpdate)) {
      const line = findLine(call, stockItemId)
      if (reducedPrice) {
        checkPointsPrice(call, stockItemId)
      }
      replaceCart(
        call,
        call.belongings.cart.map((other) => (other === line ? { ...line, reducedMode: reducedPrice } : other)),
      )
    }
  },
  'POST 1.0/cart/discount': ({ environment, belongings, read }) => {
    const { code } = read(z.object({ code: z.string() }))
    const voucher = environment.catalogue.sample.vouchers.find(
      (known) => known.code.toLowerCase() === code.trim().toLowerCase(),
    )
    if (!voucher || belongings.vouchers.includes(voucher) || isVoucherUsed(environment, belongings, voucher.code)) {
      throw new ShopFailure(422, 1030, 'Chybný nebo neaktivní kód.')
    }
    if (belongings.cart.length === 0) {
      throw new ShopFailure(422, 1028, 'Košík je prázdný.')
    }
    if (belongings.cart.some(({ reducedMode }) => reducedMode)) {
      throw new ShopFailure(422, 1033, 'Nelze snížit cenu za body a zároveň aplikovat slevový kód.')
    }
    belongings.vouchers = [...belongings.vouchers, voucher]
  },
  'POST 1.0/cart/clear': ({ belongings }) => {
    Object.assign(belongings, createEmptyCart())
  },
  'POST 1.0/cart/selling-option': (call) => {
    const { sellingOptionId, stockItemId, reducedMode = false } = call.read(optionUpdate)
    const line = findLine(call, stockItemId)
    const groups = call.environment.catalogue.getDetail(stockItemId)?.sellingOptionGroups ?? []
    const group = groups.find(({ options }) => options.some(({ id }) => id === sellingOptionId))
    if (!group) {
      throw new ShopFailure(422, 1030, 'Tuto službu k produktu nenabízíme.')
    }
    const services = { ...line.services, [group.id]: { optionId: sellingOptionId, reducedMode } }
    replaceCart(
      call,
      call.belongings.cart.map((other) => (other === line ? { ...line, services } : other)),
    )
  },
} satisfies Endpoints
