import '../../../../tests/phone'
import { getOrdersCount, ordersCountHandler } from './ordersList'

const user = { menuItems: [{ type: 'ORDERS' as const, allCount: 12, activeCount: 3 }] }
const page = { items: [{}, {}], itemsTotal: 1 }

it.each([
  ['ALL', user, '12 objednávek'],
  ['ACTIVE', user, '3 objednávky'],
  ['CANCELLED', user, '1 objednávka'],
  ['ALL', { menuItems: [] }, '2 objednávky'],
  ['FINISHED', undefined, '1 objednávka'],
] as const)('%s orders of %j are counted as "%s"', (filter, customer, text) => {
  expect(ordersCountHandler(getOrdersCount(filter, customer as typeof user, page))).toBe(text)
})
