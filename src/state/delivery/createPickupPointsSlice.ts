import { getRecords } from '@/api/getRecords'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { noteTold } from '@/api/lastTold'
import type { PagerInfo } from '@/api/paging'
import { REQUEST_API } from '@/api/REQUEST_API'
import type {
  Coordinates,
  PickupPoint,
  PickupPointsBody,
  PickupPointsFilter,
  PickupPointsPage,
} from '@/api/records/delivery'
import { log } from '@/core/log'
import { type ActionResult, FailEmptyResult } from '@/core/results'
import type { SliceBuilder, StoreState } from '../store/SliceBuilder'
import { toActionResult } from '../store/toActionResult'
import { createRefresh } from '../store/trackNewest'
import { readList } from './readList'

type PickupPointSearchHistory = {
  /** The newest search comes last. */
  searches: string[]
  saveSearch: (text: string) => void
}

const createPickupPointSearchHistorySlice: SliceBuilder<PickupPointSearchHistory> = (set) => ({
  searches: [],
  saveSearch: (text) =>
    set(({ pickupPoints: { history } }) => {
      const search = text.trim()
      history.searches = [...history.searches.filter((saved) => saved !== search), search]
    }),
})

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
    getInfo: (id: string) => PickupPoint | undefined
    select: (id: string) => void
    refresh: (coords?: Coordinates) => Promise<ActionResult>
    /** Renews the chosen point, even when the loaded list lies around another place. */
    refreshSelected: () => Promise<ActionResult>
    loadData: (page: number) => Promise<ActionResult>
    loadMore: () => Promise<ActionResult>
  }
}

const PAGE_SIZE = 20

const getError = (failure: unknown) => getRequestErrorMessage(failure, 'Nepodařilo se získat pobočky pro osobní odběr')

/** A chosen point that is on no loaded page stays chosen: only `validateSelectedDelivery` clears it. */
const renewSelected = (state: Pick<StoreState, 'selectedDelivery'>, points: PickupPoint[]) => {
  const { selectedDelivery: selected } = state
  const fresh = selected?.kind === 'pickupPoint' && points.find(({ id }) => id === selected.data.id)
  if (fresh) {
    state.selectedDelivery = { kind: 'pickupPoint', data: fresh }
  }
}

export const createPickupPointsSlice: SliceBuilder<PickupPointsSlice> = (set, get, store) => {
  const refresh = createRefresh((isValidating) =>
    set((state) => {
      state.pickupPoints.isValidating = isValidating
    }),
  )

  /**
   * True from a refresh until an answer comes, so also after a failed one: the loaded pages can lie around another place, or
   * be of other networks, than asked for.
   */
  let isOutdated = false

  const storePage = (answer: PickupPointsPage, page: number) => {
    const items = readList(answer.items)
    noteTold('pickup points')
    for (const { id } of items) noteTold(`pickup point ${id}`)
    isOutdated = false
    // Read outside of `set`, which would watch each of thousands of points.
    const earlier = (page > 1 && get().pickupPoints.data) || []
    set((state) => {
      const { pickupPoints } = state
      pickupPoints.data = [...earlier, ...items]
      pickupPoints.filtersData = getRecords(answer.filter)
      pickupPoints.pager = answer.pager

      renewSelected(state, items)
    })
  }

  const ask = (body: PickupPointsBody, page = 1) =>
    get().makeRequest({ ...REQUEST_API.PICKUP_POINTS({ page, pageSize: PAGE_SIZE }), data: body })

  const readSelected = async () => {
    const { selectedDelivery: selected } = get()
    if (selected?.kind === 'pickupPoint') {
      const { type, coordinates } = selected.data
      const answer = await ask({ selectedFilters: [type], coordinates })
      const items = readList(answer?.items)
      noteTold(`pickup point ${selected.data.id}`)
      set((state) => renewSelected(state, items))
    }
  }

  const getInfo = (id: string) => get().pickupPoints.data?.find((point) => point.id === id)

  const loadData = (page: number) => {
    const { coords, selectedFilters } = get().pickupPoints
    const loading = refresh(
      () => ask({ selectedFilters, ...(coords && { coordinates: coords }) }, page),
      (answer) => storePage(answer, page),
    )
    return toActionResult(loading, getError)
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
      refreshSelected: () => toActionResult(readSelected(), getError),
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
