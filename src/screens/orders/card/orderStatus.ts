import type { ComponentType } from 'react'
import type { ContactlessPickupState, OrderRecord, ParcelTrackingIcon } from '@/api/records/order'
import {
  IconAssembly,
  IconCancel,
  IconCheckFull,
  IconCircleCheck,
  IconClock,
  IconCross,
  IconHelp,
  IconPackage,
  type IconProps,
  IconRyxCategory,
  IconToPick,
  IconTruck,
} from '@/components/icons/icons'
import { log } from '@/core/log'
import { getDeliverySvg } from '@/shop/delivery/icons'
import type { ColorToken } from '@/theme/colorTokens'

type Icon = ComponentType<IconProps>
type OrderTypeRow = { title: string; color: ColorToken; icon: Icon }

const BLACK: ColorToken = 'text-timeline-black'

const ORDER_TYPES: Partial<Record<number, OrderTypeRow>> = {
  0: { title: 'Přijato', color: BLACK, icon: IconCircleCheck },
  1: { title: 'Vyzvednuto', color: 'text-timeline-green', icon: IconToPick },
  2: { title: 'Zrušeno', color: 'text-timeline-red', icon: IconCross },
}

const TRACKING_COLORS: Partial<Record<string, ColorToken>> = {
  BLUE: 'text-timeline-blue',
  GREEN: 'text-timeline-green',
  RED: 'text-timeline-red',
}

const TRACKING_ICONS: Partial<Record<ParcelTrackingIcon, Icon>> = {
  CANCELLED: IconCancel,
  CANCELLING: IconCancel,
  NEW: IconClock,
  FINISHED: IconCheckFull,
  SHIPPED: IconTruck,
  PREPARATION: IconPackage,
  ASSEMBLY: IconAssembly,
}

export const getOrderTypeTitle = (type?: number) => {
  const title = ORDER_TYPES[type ?? -1]?.title
  if (title === undefined) {
    void log.error(`Unexpected order type "${type}" encountered. Using empty title`)
  }
  return title ?? ''
}

export const getOrderTypeColor = (type?: number) => {
  const color = ORDER_TYPES[type ?? -1]?.color
  if (!color) {
    void log.error(`Unexpected order type "${type}" encountered. Using default black color`)
  }
  return color ?? BLACK
}

export const getParcelTrackingColor = ({ color }: { color: string }) => {
  const token = TRACKING_COLORS[color]
  if (!token) {
    void log.error(`Unexpected parcel tracking color "${color}" encountered. Using default black`)
  }
  return token ?? BLACK
}

/** The icon of an order: that of contactless pickup, else of its tracking, else of its type. */
export const getOrderSvg = (
  trackingIcon?: ParcelTrackingIcon,
  transportName?: string,
  orderType?: number,
  contactlessState?: ContactlessPickupState | null,
): Icon | undefined => {
  if (contactlessState) {
    return IconRyxCategory
  }
  if (!trackingIcon) {
    return ORDER_TYPES[orderType ?? -1]?.icon
  }
  return trackingIcon === 'FOR_PICKUP'
    ? getDeliverySvg(null, transportName)
    : (TRACKING_ICONS[trackingIcon] ?? IconHelp)
}

type StatusFields = Pick<OrderRecord, 'canceled' | 'orderType' | 'parcelTracking'>

export const getTitleColor = ({ canceled, orderType, parcelTracking }: StatusFields) =>
  canceled || !parcelTracking?.color ? getOrderTypeColor(orderType) : getParcelTrackingColor(parcelTracking)

export const getStatusTitle = ({ canceled, orderType, parcelTracking }: StatusFields) =>
  (!canceled && parcelTracking?.title) || getOrderTypeTitle(orderType)
