import { getData, UNREADABLE_ANSWER } from '@/api/client'
import { getRecords } from '@/api/getRecords'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import { RequestFailure } from '@/api/RequestFailure'
import type { PickupPointsCoordinates } from '@/api/records/delivery'
import { type ActionResult, FailEmptyResult, SuccessEmptyResult } from '@/core/results'
import { getShopTime } from '@/core/shopTime'
import type { SliceBuilder } from '../store/SliceBuilder'
import { trackNewest } from '../store/trackNewest'

export type PickupPointsCoordsSlice = {
  pickupPointsCoords: {
    /** Positions of all points by network. */
    data?: PickupPointsCoordinates
    /** The server's time of the last change, as an HTTP date. */
    lastUpdatedAt?: string
    refresh: () => Promise<ActionResult>
    clean: () => void
  }
}

/** The shop's own stores and its franchise stores are one network to the customer. */
const OWN_NETWORK = 'RYX'
const OWN_STORES = ['RYX_STORE', 'FRANCHISE']

export const filterCoordsData = (answer: PickupPointsCoordinates) => {
  const networks: PickupPointsCoordinates = {}
  for (const [kind, points] of Object.entries(answer)) {
    const network = OWN_STORES.includes(kind) ? OWN_NETWORK : kind
    networks[network] = [...(networks[network] ?? []), ...getRecords(points)]
  }
  return networks
}

export const createPickupPointsCoordsSlice: SliceBuilder<PickupPointsCoordsSlice> = (set, get) => {
  const startRefresh = trackNewest()

  const store = (data?: PickupPointsCoordinates, lastUpdatedAt?: string) =>
    set(({ pickupPointsCoords }) => {
      pickupPointsCoords.data = data
      pickupPointsCoords.lastUpdatedAt = lastUpdatedAt
    })

  return {
    pickupPointsCoords: {
      data: undefined,
      lastUpdatedAt: undefined,
      refresh: async () => {
        const isNewest = startRefresh()
        const { data: known, lastUpdatedAt } = get().pickupPointsCoords
        const askedAt = new Date(getShopTime()).toUTCString()
        try {
          const response = await get().getResponse({
            ...REQUEST_API.PICKUP_POINTS_COORDS(),
            ...(known && lastUpdatedAt && { headers: { 'if-modified-since': lastUpdatedAt } }),
          })
          const data = filterCoordsData(getData(response) ?? {})
          if (Object.keys(data).length === 0) {
            throw new Error(UNREADABLE_ANSWER)
          }
          if (isNewest()) {
            store(data, response.headers['last-modified'] ?? askedAt)
          }
          return SuccessEmptyResult
        } catch (failure) {
          if (failure instanceof RequestFailure && failure.response?.status === 304) {
            return SuccessEmptyResult
          }
          return { ...FailEmptyResult, error: getRequestErrorMessage(failure) }
        }
      },
      clean: () => {
        // Begins a question that nobody asks, so that an answer on its way is no longer the newest and is not stored.
        startRefresh()
        store()
      },
    },
  }
}
