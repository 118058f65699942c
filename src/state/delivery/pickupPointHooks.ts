import { useStore } from '../store/useStore'

export const usePickupPointsData = () => useStore((state) => state.pickupPoints.data)
export const usePickupPointsIsValidating = () => useStore((state) => state.pickupPoints.isValidating)
export const usePickupPointsSelectedFilters = () => useStore((state) => state.pickupPoints.selectedFilters)
export const usePickupPointsSelectFilters = () => useStore((state) => state.pickupPoints.selectFilters)
export const usePickupPointsSelect = () => useStore((state) => state.pickupPoints.select)
export const usePickupPointsRefresh = () => useStore((state) => state.pickupPoints.refresh)
export const usePickupPointsFiltersData = () => useStore((state) => state.pickupPoints.filtersData)
export const usePickupPointsPager = () => useStore((state) => state.pickupPoints.pager)
export const usePickupPointsLoadMore = () => useStore((state) => state.pickupPoints.loadMore)
export const usePickupPointInfo = (id: string) => useStore((state) => state.pickupPoints.getInfo(id))

export const usePickupPointsSearchHistory = () => useStore((state) => state.pickupPoints.history.searches)
export const useSavePickupPointsSearchToHistory = () => useStore((state) => state.pickupPoints.history.saveSearch)

export const usePickupPointsCoordsData = () => useStore((state) => state.pickupPointsCoords.data)
export const useRefreshPickupPointsCoords = () => useStore((state) => state.pickupPointsCoords.refresh)
export const useCleanPickupPointsCoordsData = () => useStore((state) => state.pickupPointsCoords.clean)
