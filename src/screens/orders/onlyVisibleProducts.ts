import type { OrderRowRecord } from '@/api/records/order'

/** The goods of an order: neither the delivery nor what the shop adds for itself. */
export const onlyVisibleProducts = ({ product, transport }: OrderRowRecord) =>
  !!product && !transport && product.sellingState !== 'NOT_VISIBLE'
