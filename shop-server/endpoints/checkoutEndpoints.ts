import { z } from 'zod'
import type {
  Coordinates,
  PickupPoint,
  PickupPointsBody,
  PickupPointsCoordinates,
  PickupPointsFilter,
} from '@/api/records/delivery'
import type { SendOrderBody } from '@/api/records/order'
import { getDistance, PRAGUE } from '../../fixtures/places.ts'
import type { SampleShop } from '../../fixtures/SampleShop.ts'
import type { Endpoints } from '../Call.ts'
import { simplify } from '../catalogue/searching.ts'
import { getOwn } from '../getOwn.ts'
import { placeOrder } from '../orders/placeOrder.ts'
import { getPage } from '../paging.ts'
import { notFound } from '../ShopFailure.ts'
import { searchBody } from './catalogueEndpoints.ts'

const SUGGESTIONS = 10
const POST_OFFICES = 30

const pickupPointsBody: z.ZodType<PickupPointsBody> = z.object({
  selectedFilters: z.array(z.string()).optional(),
  coordinates: z.object({ latitude: z.number(), longitude: z.number() }).optional(),
})
const person = { firstName: z.string(), lastName: z.string() }
const sendOrderBody: z.ZodType<SendOrderBody> = z.object({
  ...person,
  isCompany: z.literal(false),
  deliveryTypeId: z.string().optional(),
  note: z.string(),
  telephone: z.string().nullable(),
  email: z.string().nullable().optional(),
  payTypeId: z.string(),
  paymentCode: z.string(),
  billingAddress: z.object({
    ...person,
    city: z.string(),
    street: z.string(),
    zipCode: z.string(),
    countryId: z.literal(0),
  }),
  deliveryAddressId: z.string(),
  postOfficeId: z.string().optional(),
  postOfficeContactInfo: z.object({ addresse: z.string(), telephone: z.string().nullable() }).optional(),
  heurekaDisapproval: z.boolean(),
  customerCode: z.string(),
  cardPaidOrders: z.array(z.object({ date: z.number(), orderNumber: z.string() })),
  marketingAgreement: z.boolean().nullable(),
})

const sortByDistance = (points: PickupPoint[], from: Coordinates): PickupPoint[] =>
  points
    .map((point) => ({ point, distance: getDistance(from, point.coordinates) }))
    .sort((one, other) => one.distance - other.distance)
    .map(({ point, distance }) => ({ ...point, distance: distance.toFixed(1).replace('.', ',') }))

const NETWORKS: Pick<PickupPointsFilter, 'type' | 'title' | 'icon'>[] = [
  { type: 'RYX', title: 'Prodejny RYX', icon: 'ico-circle-ryx' },
  { type: 'ZASILKOVNA', title: 'Zásilkovna', icon: 'ico-circle-zasilkovna' },
  { type: 'ULOZENKA', title: 'Uloženka', icon: 'ico-circle-ulozenka' },
  { type: 'WEDOBOX', title: 'WE|DO BOX', icon: 'ico-circle-wedobox' },
]

const createNetworkFilter = (points: PickupPoint[], selected: string[] = []): PickupPointsFilter[] =>
  NETWORKS.flatMap((network) => {
    const members = points.filter(({ type }) => type === network.type)
    const [first] = members
    return first
      ? [
          {
            ...network,
            selected: selected.includes(network.type),
            count: members.length,
            enabled: true,
            disabledMessage: '',
            availability: first.availability,
          },
        ]
      : []
  })

/** Franchise stores have a key of their own here, though they are points of the same network. */
const groupCoordinates = ({ pickupPoints, shops }: SampleShop) => {
  const shopTypes = new Map(shops.map(({ id, type }) => [id, type]))
  const groups: PickupPointsCoordinates = {}
  for (const { id, type, coordinates } of pickupPoints) {
    const key = type === 'RYX' ? (shopTypes.get(id) ?? 'RYX_STORE') : type
    const group = groups[key] ?? []
    group.push({ id, ...coordinates })
    groups[key] = group
  }
  return groups
}

const includesWords = (text: string, query: string) => simplify(text).includes(simplify(query.trim()))

export const checkoutEndpoints = {
  'POST 1.1/order/deliverytypes': ({ environment }) => ({
    subDeliveryGroups: [{ regionCode: 'CR', subDeliveryTypes: environment.catalogue.sample.deliveryTypes }],
  }),
  'POST 1.0/order/deliverytypes/:deliveryTypeId/paytypes': ({ environment, param }) => {
    const payTypes = getOwn(environment.catalogue.sample.payTypes, param('deliveryTypeId'))
    if (!payTypes) {
      throw notFound('Způsob dopravy neexistuje.')
    }
    return payTypes
  },
  'POST 1.0/order/postoffices': ({ environment, read }) => {
    const { search } = read(z.object({ search: z.string() }))
    const found = environment.catalogue.sample.postOffices.filter(({ id, name, street }) =>
      includesWords(`${id} ${name} ${street}`, search),
    )
    return { items: found.slice(0, POST_OFFICES) }
  },
  'POST 1.0/order/pickuppoints': ({ environment, query, read }) => {
    const { selectedFilters = [], coordinates = PRAGUE } = read(pickupPointsBody)
    const { pickupPoints } = environment.catalogue.sample
    const chosen = pickupPoints.filter(({ type }) => selectedFilters.length === 0 || selectedFilters.includes(type))
    return {
      ...getPage(sortByDistance(chosen, coordinates), query),
      filter: createNetworkFilter(pickupPoints, selectedFilters),
    }
  },
  'POST 1.0/order/pickuppoints/suggest': ({ environment, read }) => {
    const { query } = read(searchBody)
    const found = environment.catalogue.sample.places.filter(({ suggestFirstRow }) =>
      includesWords(suggestFirstRow, query),
    )
    return query.trim() === '' ? [] : found.slice(0, SUGGESTIONS)
  },
  'GET 1.0/shops/coordinates': ({ environment, headers }) => {
    const changed = new Date(environment.opened).toUTCString()
    const known = Date.parse(headers.get('If-Modified-Since') ?? '')
    return known >= Date.parse(changed)
      ? new Response(null, { status: 304, headers: { 'Last-Modified': changed } })
      : Response.json(groupCoordinates(environment.catalogue.sample), { headers: { 'Last-Modified': changed } })
  },
  'GET 1.0/shops': ({ environment }) => ({ items: environment.catalogue.sample.shops }),
  'GET 1.0/shops/:shopId': ({ environment, session, param }) => {
    const shop = environment.catalogue.sample.shops.find(({ id }) => id === param('shopId'))
    if (!shop) {
      throw notFound('Pobočka neexistuje.')
    }
    session.shopId = shop.id
    return shop
  },
  'POST 1.1/order/send': (call) => placeOrder(call, call.read(sendOrderBody)),
} satisfies Endpoints
