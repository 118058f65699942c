import { z } from 'zod'
import type { OrderCancelBody, OrderRecord, OrderUpdateBody } from '@/api/records/order'
import type { CallContext, Endpoints } from '../Call.ts'
import { changeRows, hasGoods } from '../orders/orderRows.ts'
import { isCancelled, isClosed, isOpen, readOrder, readOrders } from '../orders/orders.ts'
import { getPage } from '../paging.ts'
import { badRequest, notFound, ShopFailure, signedOut } from '../ShopFailure.ts'

const cancelBody: z.ZodType<OrderCancelBody> = z.object({ orderId: z.string(), reason: z.string() })
const updateBody: z.ZodType<OrderUpdateBody> = z.object({
  orderId: z.string(),
  items: z.array(z.object({ id: z.string(), count: z.number().int().min(0) })),
  note: z.string().default(''),
})

const listOrders =
  (isListed: (order: OrderRecord) => boolean) =>
  ({ environment, customer, query }: CallContext) =>
    getPage(readOrders(environment, customer).filter(isListed), query)

const findOrder = ({ environment, belongings, session }: CallContext, orderId: string) => {
  const order = environment.orders.find(({ record, owner }) => record.orderId === orderId && owner === belongings)
  if (!order) {
    throw session.account ? notFound('Objednávka neexistuje.') : signedOut()
  }
  return order
}

export const orderEndpoints = {
  'GET 1.1/user/orders': listOrders(() => true),
  'GET 1.1/user/orders/open': listOrders(isOpen),
  'GET 1.1/user/orders/closed': listOrders(isClosed),
  'GET 1.1/user/orders/cancelled': listOrders(isCancelled),
  'GET 1.0/user/orders/contactless': listOrders(
    ({ contactlessPickup }) => contactlessPickup !== null && contactlessPickup !== 'DONE',
  ),
  /** A guest may read what was ordered in the same session. */
  'GET 1.1/user/orders/:orderId': (call) => readOrder(findOrder(call, call.param('orderId')), call.environment.now()),
  'POST 1.0/order': (call) => {
    const { orderId, items, note } = call.read(updateBody)
    const order = findOrder(call, orderId)
    if (!readOrder(order, call.environment.now()).editable) {
      throw new ShopFailure(409, 1012, 'Nepodařilo se provést změnu objednávky.')
    }
    if (items.length !== order.record.orderRows.length) {
      throw badRequest('Chybí řádky objednávky.')
    }
    Object.assign(order.record, changeRows(order.record, items), { note })
    if (!hasGoods(order.record)) {
      order.cancelled = call.environment.now()
    }
  },
  'POST 1.0/order/cancel': (call) => {
    const order = findOrder(call, call.read(cancelBody).orderId)
    if (readOrder(order, call.environment.now()).cancellable === 'NO') {
      throw new ShopFailure(409, 1012, 'Nepodařilo se provést změnu objednávky.')
    }
    order.cancelled = call.environment.now()
  },
  'POST 1.0/order/contactless-pickup': (call) => {
    const { customer, environment, read } = call
    const { pickupHash } = read(z.object({ pickupHash: z.string() }))
    const order = environment.orders.find(({ record, owner }) => record.pickupHash === pickupHash && owner === customer)
    if (!order || readOrder(order, environment.now()).contactlessPickup !== 'FOR_PICKUP') {
      throw new ShopFailure(409, 1019, 'Objednávku zatím nelze připravit k bezkontaktnímu vydání.')
    }
    order.pickupAsked = environment.now()
  },
} satisfies Endpoints
