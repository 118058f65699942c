import { assertUnreachable, isDefined } from '@/core/presence'
import type { SelectedDelivery } from '@/state/delivery/createDeliveriesSlice'

/** The row that stands for all pickup points among the ways of delivery. */
export const PICKUP_POINTS_FAKE_ID = 'pickupPoints'

type Choice = SelectedDelivery | null | undefined

/** A delivery can have the id 0, which must not count as missing. */
const toText = (id?: number | null) => (isDefined(id) ? String(id) : undefined)

/** Brings the three kinds of delivery, whose records have different fields, into one form. */
const describe = (delivery: Choice, action?: string) => {
  if (!delivery) return undefined
  const { kind, data } = delivery

  switch (kind) {
    case 'delivery': {
      const id = toText(data.id)
      return { id, rowId: id, name: data.name, price: data.price, time: data.time, titles: { title: data.name } }
    }
    case 'pickupPoint':
      return {
        id: toText(data.transportTypeGroupId),
        rowId: PICKUP_POINTS_FAKE_ID,
        name: data.title,
        price: data.price?.priceInclVat,
        time: data.availability,
        titles: { title: 'Osobní odběr', subTitle: data.title },
      }
    case 'postOffice':
      return {
        id: data.deliveryId,
        rowId: data.deliveryId,
        name: data.name,
        price: data.price,
        time: data.time,
        titles: { title: 'Česká pošta - Na poštu', subTitle: data.name },
      }
    default:
      return action
        ? assertUnreachable(kind, `Unknown delivery type ${JSON.stringify(delivery)} when ${action}`)
        : undefined
  }
}

export const getDeliveryName = (delivery: Choice) => describe(delivery)?.name

export const getDeliveryPrice = (delivery: Choice) => describe(delivery)?.price

export const getDeliveryTime = (delivery: Choice) => describe(delivery, 'getting delivery time estimate')?.time

/** For a place where the customer collects the order, the title is the kind of place and the subtitle its name. */
export const getDeliveryTitles = (delivery: Choice): { title: string; subTitle?: string } | undefined =>
  describe(delivery, 'getting delivery title')?.titles

/** The id by which the shop knows the delivery. */
export const getDeliveryId = (delivery: Choice) => describe(delivery, 'getting delivery ID')?.id

/** The row that is marked among the ways of delivery. */
export const getSelectedId = (delivery: Choice) => describe(delivery, 'getting delivery selected ID')?.rowId
