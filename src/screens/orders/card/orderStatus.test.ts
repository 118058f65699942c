import '../../../../tests/phone'
import type { OrderRecord } from '@/api/records/order'
import { IconCheckFull, IconHelp, IconPost, IconRyxCategory, IconToPick } from '@/components/icons/icons'
import { getOrderSvg, getStatusTitle, getTitleColor } from './orderStatus'

type Tracking = NonNullable<OrderRecord['parcelTracking']>
const track = (color: string, title: string) => ({ color, title, icon: 'SHIPPED', parcelTrackingLines: [] }) as Tracking

beforeEach(() => jest.spyOn(console, 'error').mockImplementation(() => {}))

it.each([
  [{ canceled: true, orderType: 2, parcelTracking: track('GREEN', 'K vyzvednutí') }, 'Zrušeno', 'text-timeline-red'],
  [{ canceled: false, orderType: 0, parcelTracking: track('GREEN', '') }, 'Přijato', 'text-timeline-green'],
  [{ canceled: false, orderType: 0, parcelTracking: track('PINK', 'Na cestě') }, 'Na cestě', 'text-timeline-black'],
  [{ canceled: false, orderType: 7 }, '', 'text-timeline-black'],
])('the status of %j is "%s"', (order, title, color) => {
  expect([getStatusTitle(order), getTitleColor(order)]).toEqual([title, color])
})

it('the icon of an order shows contactless pickup first, then the tracking, then the type', () => {
  expect([
    getOrderSvg('FINISHED', '', 1, 'DONE'),
    getOrderSvg('FINISHED', '', 1),
    getOrderSvg('FOR_PICKUP', 'Česká pošta', 0),
    getOrderSvg('LOST' as never, '', 0),
    getOrderSvg(undefined, '', 1),
    getOrderSvg(),
  ]).toEqual([IconRyxCategory, IconCheckFull, IconPost, IconHelp, IconToPick, undefined])
})
