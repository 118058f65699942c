import { randomUUID } from 'node:crypto'
import { z } from 'zod'
import type { FavoriteUpdate } from '@/api/records/favorite'
import type { UserProductListAddition, UserProductListBody } from '@/api/records/userList'
import type { AvailabilityWatchdogBody, PriceWatchdogBody, WatchdogPeriod } from '@/api/records/watchdog'
import type { CallContext, Endpoints } from '../Call.ts'
import { createComparison } from '../catalogue/comparison.ts'
import { findProduct, findProducts, toItem } from '../catalogue/listing.ts'
import type { Account } from '../Environment.ts'
import { getPage } from '../paging.ts'
import { notFound } from '../ShopFailure.ts'

const DAY = 86_400_000
const PERIODS: Record<WatchdogPeriod, number> = {
  ONE_TIME: 365 * DAY,
  DAYS_14: 14 * DAY,
  MONTHS_ONE: 30 * DAY,
  MONTHS_THREE: 91 * DAY,
  MONTHS_SIX: 182 * DAY,
}

const favoriteUpdate: z.ZodType<FavoriteUpdate[]> = z.array(z.object({ productId: z.string(), quantity: z.number() }))
const listAddition: z.ZodType<UserProductListAddition> = z.object({
  productId: z.string(),
  quantity: z.number().int().min(1),
})
const listBody: z.ZodType<UserProductListBody> = z.object({
  productList: z.object({
    title: z.string().min(1),
    commentary: z.string().optional(),
    visibility: z.enum(['PRIVATE', 'PUBLIC', 'HIDDEN']),
    type: z.literal('PRODUCT_LIST').optional(),
  }),
  products: z
    .array(z.object({ productId: z.string(), commentary: z.string().optional(), quantity: z.number().int().min(1) }))
    .optional(),
})
const availabilityWatchdog: z.ZodType<AvailabilityWatchdogBody> = z.object({ note: z.string() })
const priceWatchdog: z.ZodType<PriceWatchdogBody> = z.object({
  note: z.string(),
  watcherPeriod: z.enum(['ONE_TIME', 'DAYS_14', 'MONTHS_ONE', 'MONTHS_THREE', 'MONTHS_SIX']),
  priceComparison: z.number(),
  watcherType: z.enum(['PRICE_CHANGE', 'PRICE_RISE', 'PRICE_FALL']),
})

const findList = ({ customer, param }: CallContext) => {
  const list = customer.lists.find(({ id }) => id === param('listId'))
  if (!list) {
    throw notFound('Seznam neexistuje.')
  }
  return list
}

type Watched = Pick<Account['watchdogs'][number], 'type' | 'watcherPeriod' | 'note' | 'priceComparison'>

const addWatchdog = (call: CallContext, watched: Watched) => {
  const { id: productId } = findProduct(call, call.param('productId')).item
  const created = call.environment.now()
  call.customer.watchdogs.unshift({
    id: randomUUID(),
    productId,
    created,
    expired: created + PERIODS[watched.watcherPeriod],
    ...watched,
  })
}

export const collectionEndpoints = {
  'GET 1.0/user/favoriteProducts': ({ customer }) => ({
    products: customer.favoriteIds.map((id) => ({ product: { id } })),
    productsCount: customer.favoriteIds.length,
  }),
  'GET 1.0/user/favoriteProducts/list': (call) => {
    const page = getPage(findProducts(call, call.customer.favoriteIds), call.query)
    return { ...page, items: page.items.map((product) => ({ product: toItem(call, product) })) }
  },
  'POST 1.0/user/favoriteProducts': (call) => {
    const { customer, read } = call
    const added = read(favoriteUpdate).map(({ productId }) => findProduct(call, productId).item.id)
    customer.favoriteIds = [...new Set([...added, ...customer.favoriteIds])]
  },
  'DELETE 1.0/user/favoriteProducts/:productId': ({ customer, param }) => {
    customer.favoriteIds = customer.favoriteIds.filter((id) => id !== param('productId'))
  },

  'GET 1.0/user/comparison': (call) =>
    findProducts(call, call.customer.comparedIds).map(({ item }) => ({
      id: item.id,
      name: item.name,
      thumbUrl: item.thumbUrl,
      saleableFrom: item.saleableFrom,
      timeLimitedOffer: item.timeLimitedOffer,
      normalPrice: item.normalPrice,
      actionPrice: item.actionPrice,
      sellingState: item.sellingState,
    })),
  'GET 1.0/user/comparison/parameters': ({ environment, customer }) =>
    createComparison(environment.catalogue, customer.comparedIds),
  'POST 1.0/user/comparison/:productId': (call) => {
    const { item } = findProduct(call, call.param('productId'))
    call.customer.comparedIds = [...new Set([...call.customer.comparedIds, item.id])]
  },
  'DELETE 1.0/user/comparison/:productId': ({ customer, param }) => {
    customer.comparedIds = customer.comparedIds.filter((id) => id !== param('productId'))
  },

  'GET 1.0/user/list': (call) => ({
    items: call.customer.lists.map(({ entries, ...list }) => ({
      ...list,
      productsCount: entries.length,
      product: findProducts(
        call,
        entries.slice(0, 1).map(({ productId }) => productId),
      )[0]?.item,
    })),
  }),
  'POST 1.0/user/list': ({ customer, read }) => {
    const { productList, products: entries = [] } = read(listBody)
    const id = randomUUID()
    customer.lists = [...customer.lists, { ...productList, id, entries }]
    return { id }
  },
  'GET 1.1/user/list/:listId': (call) => ({
    items: findList(call).entries.flatMap(({ productId, ...entry }) =>
      findProducts(call, [productId]).map((product) => ({ ...entry, product: toItem(call, product) })),
    ),
  }),
  'PUT 1.0/user/list/:listId': (call) => {
    const { productList, products } = call.read(listBody)
    const list = findList(call)
    Object.assign(list, productList, { entries: products ?? list.entries })
  },
  'DELETE 1.0/user/list/:listId': (call) => {
    const removed = findList(call)
    call.customer.lists = call.customer.lists.filter((list) => list !== removed)
  },
  'POST 1.0/user/list/:listId/product': (call) => {
    const { productId, quantity } = call.read(listAddition)
    const list = findList(call)
    findProduct(call, productId)
    list.entries = [...list.entries.filter((entry) => entry.productId !== productId), { productId, quantity }]
  },

  'GET 1.0/watchdogs': (call) => ({
    items: call.customer.watchdogs.flatMap(({ productId, ...watchdog }) =>
      findProducts(call, [productId]).map((product) => ({
        ...watchdog,
        product: toItem(call, product),
        availability: product.item.sellingState === 'SALEABLE' ? 'STOCK' : 'NOSTOCK',
        lastPrice: product.filterNumbers.price ?? product.item.normalPrice,
      })),
    ),
  }),
  'POST 1.0/watchdogs/:productId/availability': (call) => {
    const { note } = call.read(availabilityWatchdog)
    addWatchdog(call, { type: 'AVAILABILITY_CHANGE', watcherPeriod: 'MONTHS_SIX', note })
  },
  'POST 1.0/watchdogs/:productId/price': (call) => {
    const { watcherType, ...watched } = call.read(priceWatchdog)
    addWatchdog(call, { type: watcherType, ...watched })
  },
  'DELETE 1.0/watchdogs/:productId': ({ customer, param }) => {
    customer.watchdogs = customer.watchdogs.filter(({ productId }) => productId !== param('productId'))
  },
} satisfies Endpoints
