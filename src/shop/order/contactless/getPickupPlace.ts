import type { OrderRecord } from '@/api/records/order'

/** The store of a pickup order with its street. */
export const getPickupPlace = ({ transportName, street }: Pick<OrderRecord, 'transportName' | 'street'>) =>
  transportName && street ? `${transportName} - ${street}` : undefined
