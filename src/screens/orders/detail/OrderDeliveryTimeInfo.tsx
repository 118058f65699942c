import type { ReactNode } from 'react'
import { getRecords } from '@/api/getRecords'
import type { OrderRecord } from '@/api/records/order'
import { Typography } from '@/components/texts/Typography'
import { isPaymentAwaited } from '@/shop/order/orderData'
import { TimelineSection } from '@/shop/order/timeline/TimelineSection'
import { gap } from '@/theme/tokens'
import { StatusLine } from '../card/OrdersHeader'
import { filterOnlyEdgesAndMaxOneInMiddle } from './steps'

/** The state of an order: a timeline for each of its parcels. The children stand above them. */
export const OrderDeliveryTimeInfo = ({ order, children }: { order: OrderRecord; children?: ReactNode }) => {
  const { parcelTracking, shopId, orderType } = order
  // An order that was picked up or cancelled no longer has the usual steps to show.
  const isOver = orderType > 0
  const shared = { isPaid: !isPaymentAwaited(order), shippingVariant: shopId ? 'PERSONAL' : 'NOT_PERSONAL' } as const

  return (
    <>
      <Typography header bold role="heading" marginBottom={gap.gap12}>
        Stav objednávky
      </Typography>
      {children}
      {parcelTracking ? (
        getRecords(parcelTracking.parcelTrackingLines).map(({ title, itemList }, index) => (
          <TimelineSection
            // biome-ignore lint/suspicious/noArrayIndexKey: two parcels can have the same title
            key={`${title} ${index}`}
            {...shared}
            shippingList={filterOnlyEdgesAndMaxOneInMiddle(getRecords(itemList))}
          />
        ))
      ) : isOver ? (
        <StatusLine order={order} withIcons />
      ) : (
        <TimelineSection {...shared} />
      )}
    </>
  )
}
