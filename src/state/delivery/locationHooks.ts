import { useStore } from '../store/useStore'

export const useCurrentLocation = () => useStore((state) => state.location.user.current)
export const useChangeCurrentLocation = () => useStore((state) => state.location.user.change)
export const useCurrentGeoLocation = () => useStore((state) => state.location.geo.current)
export const useChangeCurrentGeoLocation = () => useStore((state) => state.location.geo.change)
