import type { Coordinates } from '@/api/records/delivery'
import type { SliceBuilder } from '../store/SliceBuilder'

export type MapRegion = Coordinates & {
  latitudeDelta: number
  longitudeDelta: number
}

export type LocationSlice = {
  location: {
    /** The region that the customer looks at on the map. */
    user: { current: MapRegion; change: (region: MapRegion) => void }
    /** The last known position of the device. */
    geo: { current: Coordinates; change: (position: Coordinates) => void }
  }
}

export const DEFAULT_PRAGUE_LOCATION: Coordinates = { latitude: 50.0755, longitude: 14.4378 }

export const DEFAULT_PRAGUE_REGION: MapRegion = {
  ...DEFAULT_PRAGUE_LOCATION,
  latitudeDelta: 0.08799603891762331,
  longitudeDelta: 0.18697023235051802,
}

export const createLocationSlice: SliceBuilder<LocationSlice> = (set) => ({
  location: {
    user: {
      current: DEFAULT_PRAGUE_REGION,
      change: (region) =>
        set((state) => {
          state.location.user.current = region
        }),
    },
    geo: {
      current: DEFAULT_PRAGUE_LOCATION,
      change: (position) =>
        set((state) => {
          state.location.geo.current = position
        }),
    },
  },
})
