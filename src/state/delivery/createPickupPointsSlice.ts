import { getRecords } from '@/api/getRecords'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import type { PagerInfo } from '@/api/paging'
import { REQUEST_API } from '@/api/REQUEST_API'
import type {
  Coordinates,
  PickupPoint,
  PickupPointSuggestion,
  PickupPointsFilter,
  PickupPointsPage,
} from '@/api/records/delivery'
import { log } from '@/core/log'
import { type ActionResult, FailEmptyResult } from '@/core/results'
import type { SliceBuilder } from '../store/SliceBuilder'
import { toActionResult } from '../store/toActionResult'
import { createRefresh } from '../store/trackNewest'
import {
  createPickupPointSearchHistorySlice,
  type PickupPointSearchHistory,
} from './createPickupPointSearchHistorySlice'

export type PickupPointsSlice = {
  pickupPoints: {
    /** The pages loaded so far, in the server's order. */
    data?: PickupPoint[]
    filtersData?: PickupPointsFilter[]
    pager?: PagerInfo
    /** The position around which the points lie. */
    coords?: Coordinates
    /** Network codes; nothing is chosen while absent. */
    selectedFilters?: string[]
    isValidating: boolean
    history: PickupPointSearchHistory
    selectFilters: (networks: string[]) => void
    querySuggestions: (query: string) => Promise<PickupPointSuggestion[]>
    getInfo: (id: string) => PickupPoint | undefined
    select: (id: string) => void
    refresh: (coords?: Coordinates) => Promise<ActionResult>
    loadData: (page: number) => Promise<ActionResult>
    loadMore: () => Promise<ActionResult>
  }
}

const PAGE_SIZE = 20

export const createPickupPointsSlice: SliceBuilder<PickupPointsSlice> = (set, get, store) => {
  const refresh = createRefresh((isValidating) =>
    set((state) => {
      state.pickupPoints.isValidating = isValidating
    }),
  )

  /** After a failed refresh the loaded pages lie around another place, or are of other networks, than asked for. */
  let isOutdated = false

  const storePage = (answer: PickupPointsPage, page: number) => {
    const items = getRecords(answer.items)
    isOutdated = false
    // Taken outside the change, which would watch each of thousands of points.
    const earlier = (page > 1 && get().pickupPoints.data) || []
    set((state) => {
      const { pickupPoints } = state
      pickupPoints.data = [...earlier, ...items]
      pickupPoints.filtersData = getRecords(answer.filter)
      pickupPoints.pager = answer.pager

      // A chosen point that is merely on no loaded page stays chosen: only the check of the store itself clears it.
      if (state.selectedDelivery?.kind === 'pickupPoint') {
        const selectedId = state.selectedDelivery.data.id
        const fresh = items.find(({ id }) => id === selectedId)
        if (fresh) {
          state.selectedDelivery = { kind: 'pickupPoint', data: fresh }
        }
      }
    })
  }

  const getInfo = (id: string) => get().pickupPoints.data?.find((point) => point.id === id)

  const loadData = (page: number) => {
    const { coords, selectedFilters } = get().pickupPoints
    const definition = {
      ...REQUEST_API.PICKUP_POINTS({ page, pageSize: PAGE_SIZE }),
      data: { selectedFilters, ...(coords && { coordinates: coords }) },
    }
    const loading = refresh(
      () => get().makeRequest(definition),
      (answer) => storePage(answer, page),
    )
    return toActionResult(loading, (failure) =>
      getRequestErrorMessage(failure, 'Nepodařilo se získat pobočky pro osobní odběr'),
    )
  }

  return {
    pickupPoints: {
      data: undefined,
      filtersData: undefined,
      pager: undefined,
      coords: undefined,
      selectedFilters: undefined,
      isValidating: false,
      history: createPickupPointSearchHistorySlice(set, get, store),
      selectFilters: (networks) =>
        set((state) => {
          state.pickupPoints.selectedFilters = networks
        }),
      querySuggestions: async (query) => {
        try {
          return (await get().makeRequest({ ...REQUEST_API.PICKUP_POINTS_SUGGESTION(), data: { query } })) ?? []
        } catch (failure) {
          void log.error('Could not return pickup point address suggestions due to error', failure)
          return []
        }
      },
      getInfo,
      select: (id) => {
        const point = getInfo(id)
        if (!point) {
          void log.error(`Could not select pick point with id ${id} as it could not be found in pickup points data`)
        } else if (point.unavailable || point.temporarilyClosed) {
          void log.error(`Could not select pickup point ${id} because it is not available right now`)
        } else {
          set((state) => {
            state.selectedDelivery = { kind: 'pickupPoint', data: point }
          })
        }
      },
      refresh: (coords) => {
        if (coords) {
          set((state) => {
            state.pickupPoints.coords = coords
          })
        }
        isOutdated = true
        return loadData(1)
      },
      loadData,
      loadMore: async () => {
        const { pager, isValidating } = get().pickupPoints
        // While another page is on its way, the stored pager does not say yet what follows.
        if (isValidating || !pager || pager.page >= pager.pagesTotal) {
          return { ...FailEmptyResult, error: 'Could not load more pickup points' }
        }
        return loadData(isOutdated ? 1 : pager.page + 1)
      },
    },
  }
}
